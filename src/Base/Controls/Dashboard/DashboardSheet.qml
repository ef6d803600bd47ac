import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Buttons
import App.Dashboard
import App.Design
import App.Labels

/// The sheet with its header: who is learning, since when and where.
Skin {
    id: skin
    property alias breadcrumb: breadcrumb
    property alias btnClose: close
    property alias classGroup: classGroup
    property alias cntDrivingSchool: school
    property alias grpLogoClickArea: logo
    /// Buttons before the cross.
    property alias headerButtons: headerButtons.data
    property Dashboard hostComponent
    property alias lblApplication: application
    property alias lblClass: classCaption
    property alias lblDrivingSchool: schoolCaption
    property alias lblDrivingSchoolValue: schoolName
    property alias lblStartOfTraining: startCaption
    property alias lblStartOfTrainingValue: startDate
    property alias lblTitle: title
    /// The room for the blocks.
    property alias page: page
    property bool showsTabs: false
    /// The room for them.
    property alias tabRow: tabRow

    skinStates: "None Summit:flashCardStates,examStates,practiceTimeStates \
                 Ascent:flashCardStates,examStates,practiceTimeStates Swiftscan:examStates \
                 BrindleCheck_bGQ:flashCardStates"
    beginning: tabRow // the logo leads back
    implicitHeight: Guide.phone ? 640 : 600
    implicitWidth: Guide.phone ? 960 : 1064

    // Arabic letters bring more room along than the row has.
    component Caption: Label {
        Layout.preferredHeight: 28
        color: Theme.color.tileFontColor
        font.pixelSize: Guide.labelText
    }
    component Value: Label {
        Layout.preferredHeight: 28
        color: Theme.color.tileHeaderFontColor
        font.bold: true
        font.pixelSize: Guide.labelText
    }

    Rectangle {
        anchors.fill: parent
        color: Qt.tint("white", Qt.alpha(Theme.color.themeBackgroundFill, 0.2))
    }
    Rectangle {
        id: header
        anchors.left: parent.left
        anchors.right: parent.right
        color: Theme.color.buttonBarBackgroundFill
        height: Guide.headerHeight + (skin.showsTabs ? 120 : 34)

        RowLayout {
            id: titleRow
            anchors.left: parent.left
            anchors.leftMargin: Guide.margin
            anchors.right: parent.right
            anchors.rightMargin: Guide.phone ? 0 : Guide.space2
            height: Guide.headerHeight
            spacing: Guide.space3

            IconButton {
                id: logo
                Layout.preferredHeight: Guide.phone ? 48 : 40
                Layout.preferredWidth: Layout.preferredHeight
                accessibleName: Texts.get("Command.Back")
                graphicSource: skin.hostComponent.logo
                skinClass: "DashboardLogoSkin"
            }
            Label {
                id: application
                // Without a title it is the title.
                color: title.visible ? Theme.color.tileFontColor : Theme.color.tileHeaderFontColor
                font.bold: !title.visible
                font.pixelSize: title.visible ? Guide.bodyText : Guide.headingText
                // Phones have room for the title alone.
                visible: !Guide.phone || !title.visible
            }
            SWFSymbol {
                id: breadcrumb
                Layout.leftMargin: Guide.phone ? -Guide.space3 : 0
                Layout.preferredHeight: Guide.markIcon
                Layout.preferredWidth: Guide.phone ? 0 : Guide.markIcon
                fill: Theme.color.tileFontColor
                source: "symbolBreadcrumb"
            }
            Label {
                id: title
                Layout.fillWidth: true
                color: Theme.color.tileHeaderFontColor
                elide: Text.ElideRight
                font.bold: true
                font.pixelSize: Guide.headingText
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Guide.labelText
            }
            Item {
                Layout.fillWidth: true
                visible: !title.visible
            }
            RowLayout {
                id: headerButtons
                spacing: 0
            }
            IconButton {
                id: close
                accessibleName: Texts.get("Command.Close")
                iconSource: "iconClose"
                skinClass: "DashboardCloseButtonSkin"
            }
        }
        RowLayout {
            anchors.left: parent.left
            anchors.leftMargin: Guide.margin
            anchors.right: parent.right
            anchors.rightMargin: Guide.margin
            anchors.top: titleRow.bottom
            height: 28
            spacing: Guide.space7

            RowLayout {
                id: classGroup
                spacing: Guide.space2

                Caption { id: classCaption }
                Repeater {
                    model: skin.hostComponent.licenseClasses
                    ShrinkingLabel {
                        required property string modelData
                        Layout.maximumWidth: 80
                        Layout.minimumWidth: 28
                        bottomPadding: 5
                        font.bold: true
                        font.pixelSize: Guide.phone ? 22 : 18
                        horizontalAlignment: Text.AlignHCenter
                        leftPadding: 4
                        maxDisplayedLines: 1
                        rightPadding: 4
                        text: modelData
                        topPadding: 5
                    }
                }
            }
            RowLayout {
                spacing: Guide.space2

                Caption { id: startCaption }
                Value { id: startDate }
            }
            RowLayout {
                id: school
                Layout.fillWidth: true
                spacing: Guide.space2

                Caption {
                    id: schoolCaption
                    Layout.maximumWidth: 200
                    fontSizeMode: Text.HorizontalFit
                    minimumPixelSize: Guide.labelText / 2
                }
                Value {
                    id: schoolName
                    Layout.fillWidth: true
                    elide: Text.ElideRight
                }
            }
            Item {
                Layout.fillWidth: true
                visible: !school.visible
            }
        }
        Item {
            id: tabRow
            anchors.bottom: closingLine.top
            anchors.bottomMargin: Guide.space2
            anchors.left: parent.left
            anchors.leftMargin: Guide.margin
            anchors.right: parent.right
            anchors.rightMargin: Guide.margin
            height: 68
            visible: skin.showsTabs
        }
        Rectangle {
            id: closingLine
            anchors.bottom: parent.bottom
            anchors.left: parent.left
            anchors.right: parent.right
            color: Theme.color.themeBackgroundFill
            height: Guide.phone ? 4 : 3
        }
    }
    Item {
        id: page
        anchors.bottom: parent.bottom
        anchors.left: parent.left
        anchors.margins: Guide.space3
        anchors.leftMargin: Guide.margin
        anchors.right: parent.right
        anchors.rightMargin: Guide.margin
        anchors.top: header.bottom

        EmptyNotice {
            anchors.left: parent.left
            anchors.right: parent.right
            title: Texts.get("General.Empty")
            visible: skin.on.None
        }
    }
}
