import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Bars
import App.Buttons
import App.Design
import App.Register

/// What all skins of the wizard have in common: a header with the way back and the way that there is to go, the step
/// of the moment below it, and the buttons over its lower edge.
Item {
    id: frame
    /// The button of the way back.
    default property alias back: backArea.data
    required property Skin skin
    required property RegisterBox box
    property alias btnStart: start
    property alias closeButton: close
    property alias grpRegInfo: info
    property alias lblRegInfo: info
    property alias registerAGB: terms
    property alias registerBGQClassSelect: courses
    property alias registerBKFClassSelect: furtherCourses
    property alias registerClassSelect: classes
    property alias registerDataPrivacy: privacy
    property alias registerLanguageSelect: languages
    property alias registerNextBtn: next
    property alias registerResult: result
    property alias registerUserData: userData
    property bool showsCloseButton: true

    readonly property real margin: Guide.phone ? Guide.margin : Guide.space6

    anchors.fill: parent
    implicitHeight: Guide.phone ? 640 : 448
    implicitWidth: Guide.phone ? 960 : 757

    Card {
        anchors.fill: parent
        flat: Guide.phone
        raised: true
    }
    Item {
        id: steps
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: header.bottom

        RegisterUserData {
            id: userData
            anchors.fill: parent
            shown: frame.skin.on.RegStage2
        }
        RegisterLanguageSelect {
            id: languages
            anchors.fill: parent
            shown: frame.skin.on.RegStage3
        }
        RegisterClassSelect {
            id: classes
            anchors.fill: parent
            shown: frame.skin.on.RegStage4
        }
        RegisterBGQClassSelect {
            id: courses
            anchors.fill: parent
            shown: frame.skin.on.RegStage5
        }
        RegisterBKFClassSelect {
            id: furtherCourses
            anchors.fill: parent
            shown: frame.skin.on.RegStage6
        }
        RegisterAGB {
            id: terms
            anchors.fill: parent
            shown: frame.skin.on.RegStage7
        }
        RegisterDataPrivacy {
            id: privacy
            anchors.fill: parent
            shown: frame.skin.on.RegStage8
        }
        RegisterResult {
            id: result
            anchors.fill: parent
            shown: frame.skin.on.RegStage9
        }
    }
    ValidationNotificationBar {
        id: info
        anchors.bottom: parent.bottom
        anchors.bottomMargin: frame.margin
        anchors.left: parent.left
        anchors.leftMargin: frame.margin
        anchors.right: next.left
        anchors.rightMargin: Guide.space4
        height: Math.max(implicitHeight, next.height)
    }
    ContinueDefaultButton {
        id: next
        anchors.bottom: parent.bottom
        anchors.bottomMargin: frame.margin
        anchors.right: parent.right
        anchors.rightMargin: frame.margin
        label: Texts.get("Command.Forward")
        // Consent has a button of its own.
        shown: !(frame.skin.on.RegStage7 || frame.skin.on.RegStage8 || frame.skin.on.RegStage9)
        width: Math.max(implicitWidth, Guide.phone ? 284 : 224)
    }
    ContinueDefaultButton {
        id: start
        anchors.bottom: next.bottom
        anchors.right: next.right
        label: Texts.get("MainMenu.StartGuided")
        shown: frame.skin.on.RegStage9
        width: Guide.phone ? 532 : 374
    }
    // The keyboard comes to the way on first.
    FillRectangle {
        id: header
        anchors.left: parent.left
        anchors.right: parent.right
        anchors.top: parent.top
        fill: Theme.color.buttonBarBackgroundFill
        height: Guide.headerHeight
        radius: Guide.phone ? 0 : Guide.cardCorner

        Rectangle {
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.right: parent.right
            color: Theme.color.buttonBarBackgroundFill
            height: parent.height / 2
        }
        RowLayout {
            anchors.bottom: line.top
            anchors.left: parent.left
            anchors.leftMargin: Guide.margin
            anchors.right: parent.right
            anchors.rightMargin: Guide.phone ? Guide.space2 : Guide.space3
            anchors.top: parent.top
            spacing: 0

            SWFSymbol {
                id: smallLogo
                Layout.preferredHeight: Guide.phone ? 48 : 40
                Layout.preferredWidth: Guide.phone ? 48 : 40
                source: frame.box.smallLogo
                visible: !frame.box.showBackButton
            }
            Item {
                id: backArea
                Layout.preferredHeight: childrenRect.height
                Layout.preferredWidth: childrenRect.width
                visible: frame.box.showBackButton
            }
            HeaderDivider {}
            Label {
                Layout.fillWidth: true
                color: Theme.color.tileHeaderFontColor
                elide: Text.ElideRight
                font.bold: true
                font.pixelSize: Guide.headingText
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Guide.labelText
                text: Texts.get(frame.skin.on.RegStage9 ? "CreateAccount.Welcome" : "State.Register")
            }
            WaySteps {
                Layout.rightMargin: Guide.space4
                count: frame.box.hasChoices ? 4 : 3
                current: frame.skin.on.RegStage8 ? count : frame.skin.on.RegStage7 ? count - 1
                       : frame.skin.on.RegStage2 ? 1 : 2
                visible: !frame.skin.on.RegStage9
            }
            IconButton {
                id: close
                accessibleName: Texts.get("Command.Close")
                iconSource: "iconClosePic"
                shown: frame.showsCloseButton
            }
        }
        Rectangle {
            id: line
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.right: parent.right
            color: Theme.color.themeBackgroundFill
            height: Guide.phone ? 4 : 3
        }
    }
}
