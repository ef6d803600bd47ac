import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Buttons
import App.Design
import App.PracticalModules
import App.RightOfWay
import App.Trainers

/// A row of tabs, and the chosen trainer below it.
Skin {
    id: skin
    property InteractiveMenuView hostComponent
    property alias btn360Videos: btn360Videos
    property alias btnBreakingDistance: btnBreakingDistance
    property alias btnPerceptionQuestions: btnPerceptionQuestions
    property alias btnPracticalModules: btnPracticalModules
    property alias btnPracticalPackages: btnPracticalPackages
    property alias btnRightOfWaySituation: btnRightOfWaySituation
    property alias contentArea: contentArea
    property alias drBreakingDistance: drBreakingDistance
    property alias drPerceptionQuestions: drPerceptionQuestions
    property alias drPracticalModules: drPracticalModules
    property alias drPracticalPackages: drPracticalPackages
    property alias drRightOfWaySituation: drRightOfWaySituation
    property alias fct360Videos: fct360Videos
    property alias fctBreakingDistance: fctBreakingDistance
    property alias fctPerceptionQuestionsMenu: fctPerceptionQuestionsMenu
    property alias fctPracticalModulesMenu: fctPracticalModulesMenu
    property alias fctPracticalPackagesMenu: fctPracticalPackagesMenu
    property alias fctRightOfWaySituation: fctRightOfWaySituation

    component TrainerTab: AreaTabButton {
        Layout.fillHeight: true
        Layout.fillWidth: true
        Layout.preferredWidth: implicitWidth
        borderWeight: Guide.focusLine
        labelFontsize: Guide.phone ? Guide.captionText : Guide.bodyText
        maxDisplayedLines: Guide.phone ? 2 : 1
        padding: Guide.phone ? 6 : 5
    }
    component Divider: VDividingRule {
        Layout.fillHeight: true
        Layout.bottomMargin: Guide.space3
        Layout.topMargin: Guide.space3
    }

    // Who has chosen a trainer goes on from its tab.
    beginning: [btnPracticalPackages, btnPerceptionQuestions, btnBreakingDistance, btnRightOfWaySituation,
        btnPracticalModules, btn360Videos].find(tab => tab.selected) ?? null
    implicitHeight: 446
    implicitWidth: 1024

    Card {
        anchors.fill: parent
        flat: Guide.phone
    }
    IconPlate {
        id: iconBackground
        anchors.left: parent.left
        anchors.leftMargin: contentArea.anchors.leftMargin
        anchors.top: parent.top
        anchors.topMargin: anchors.leftMargin
        iconSource: "iconPraxisTraining"
        width: Guide.phone ? 72 : 44
    }
    Rectangle {
        anchors.bottom: iconBackground.bottom
        anchors.left: iconBackground.right
        anchors.leftMargin: Guide.space3
        anchors.right: contentArea.right
        anchors.top: iconBackground.top
        color: Theme.color.toolButtonBackgroundFill
        radius: Guide.controlCorner

        RowLayout {
            anchors.fill: parent
            spacing: 0

            TrainerTab {
                id: btnPracticalPackages
                label: Texts.get("InteractiveElementMenu.PracticalPackages")
            }
            Divider { id: drPracticalPackages }
            TrainerTab {
                id: btnPerceptionQuestions
                label: Texts.get("InteractiveElementMenu.PerceptionQuestions")
            }
            Divider { id: drPerceptionQuestions }
            TrainerTab {
                id: btnBreakingDistance
                label: Texts.get("InteractiveElementMenu.BreakingDistance")
            }
            Divider { id: drBreakingDistance }
            TrainerTab {
                id: btnRightOfWaySituation
                label: Texts.get("InteractiveElementMenu.RightOfWaySituations")
            }
            Divider { id: drRightOfWaySituation }
            TrainerTab {
                id: btnPracticalModules
                label: Texts.get("InteractiveElementMenu.PracticalModules")
            }
            Divider { id: drPracticalModules }
            TrainerTab {
                id: btn360Videos
                label: Texts.get("InteractiveElementMenu.360Videos")
            }
        }
    }
    Item {
        id: contentArea
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.phone ? Guide.margin : Guide.cardPadding
        anchors.right: parent.right
        anchors.top: iconBackground.bottom
        anchors.topMargin: Guide.space3

        Column {
            visible: skin.hostComponent.offersRoadlens
            width: parent.width

            EmptyNotice {
                info: Texts.get("Info.Roadlens")
                title: Texts.get("State.Roadlens")
                width: parent.width
            }
            ContinueDefaultButton {
                anchors.left: parent.left
                anchors.leftMargin: Guide.cardPadding
                iconSource: "iconForward"
                label: Texts.get("Roadlens.Start")
                width: Guide.phone ? 480 : 360
                onClicked: skin.hostComponent.startRoadlens()
            }
        }
    }

    Component {
        id: fctPracticalPackagesMenu
        PracticalPackageMenu { anchors.fill: parent }
    }
    Component {
        id: fctPerceptionQuestionsMenu
        PerceptionQuestionMenu { anchors.fill: parent }
    }
    Component {
        id: fctBreakingDistance
        BreakingDistanceModule {
            height: parent ? parent.height / scale : 0
            scale: Guide.phone ? 1.2 : 1
            transformOrigin: Item.TopLeft
            width: parent ? parent.width / scale : 0
        }
    }
    Component {
        id: fctRightOfWaySituation
        RightOfWaySituationModule {
            height: parent ? parent.height / scale : 0
            scale: Guide.phone ? 1.2 : 1
            transformOrigin: Item.TopLeft
            width: parent ? parent.width / scale : 0
        }
    }
    Component {
        id: fctPracticalModulesMenu
        PracticalModuleMenu { anchors.fill: parent }
    }
    Component {
        id: fct360Videos
        Interactive360VideosMenu { anchors.fill: parent }
    }
}
