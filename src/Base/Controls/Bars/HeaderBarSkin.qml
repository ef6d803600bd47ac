import QtQuick
import QtQuick.Layouts
import Varn.Components
import App.Bars
import App.Buttons
import App.QuestionBars
import App.Statistics

/// One row on a light ground, closed by a green line. The one part that may fill the row keeps the ways back at its
/// start and everything else at its end.
Skin {
    id: skin
    property HeaderBar hostComponent
    property alias additionalStateDisplay: additionalStateDisplay
    property alias backButton: backButton
    property alias breadcrumb: breadcrumb
    property alias breadcrumbApplicationLabel: breadcrumbApplicationLabel
    property alias breadcrumbStateLabel: breadcrumbStateLabel
    property alias calendarButton: calendarButton
    property alias calendarButtonDivider: calendarButtonDivider
    property alias contentArea: contentArea
    property alias currentStateDisplay: currentStateDisplay
    property alias currentStateLabel: currentStateLabel
    property alias documentsButton: documentsButton
    property alias drivingLessonDropdownBtn: drivingLessonDropdownBtn
    property alias drivingLessonDropdownGroup: drivingLessonDropdownGroup
    property alias evalStatus: evalStatus
    property alias fullscreenButton: fullscreenButton
    property alias fullscreenButtonDivider: fullscreenButtonDivider
    property alias generalExitButton: generalExitButton
    property alias guidedStatus: guidedStatus
    property alias guidedStatusSubtitle: guidedStatusSubtitle
    property alias guidedStatusTitle: guidedStatusTitle
    property alias homeButton: homeButton
    property alias homeButtonDivider: homeButtonDivider
    property alias lastTallySync: lastTallySync
    property alias logoDivider: logoDivider
    property alias managementSingleButtonDivider: managementSingleButtonDivider
    property alias midwayDivider: midwayDivider
    property alias newsFilterButton: newsFilterButton
    property alias newsFilterButtonDivider: newsFilterButtonDivider
    property alias noTallyFeedbackInfoGroup: noTallyFeedbackInfoGroup
    property alias offlineModeButton: offlineModeButton
    property alias offlineModeButtonDivider: offlineModeButtonDivider
    property alias onlineSystemButton: onlineSystemButton
    property alias powerOffButton: powerOffButton
    property alias powerOffButtonDivider: powerOffButtonDivider
    property alias praxisToggleButton: praxisToggleButton
    property alias pretestSystemButton: pretestSystemButton
    property alias printButton: printButton
    property alias printButtonDivider: printButtonDivider
    property alias productLabel: productLabel
    property alias profileButton: profileButton
    property alias profileButtonDivider: profileButtonDivider
    property alias questionInfo: questionInfo
    property alias questionInfoDivider: questionInfoDivider
    property alias sidemenuButton: sidemenuButton
    property alias sidemenuButtonDivider: sidemenuButtonDivider
    property alias smallLogo: smallLogo
    property alias spacer: spacer
    property alias statisticButton: statisticButton
    property alias switchCalendarButton: switchCalendarButton
    property alias switchCalendarButtonDivider: switchCalendarButtonDivider
    property alias theoryLessonButton: theoryLessonButton
    property alias theoryLessonButtonDivider: theoryLessonButtonDivider
    property alias theoryToggleButton: theoryToggleButton

    implicitHeight: Guide.headerHeight
    implicitWidth: 640

    // The icons at the end of the row stand close together.
    component IconDivider: HeaderDivider { Layout.rightMargin: 0 }
    /// Gives way where the row is full.
    component SchoolButton: ExtendedIconButton {
        Layout.fillWidth: true
        Layout.maximumWidth: implicitWidth
        opacity: dimmed ? 0.7 : 1
        skinClass: "HeaderBarStartButtonSkin"
    }
    component Title: Label {
        color: Theme.color.tileHeaderFontColor
        elide: Text.ElideRight
        font.bold: true
        font.pixelSize: Guide.headingText
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Guide.labelText
    }
    component Subtitle: Label {
        color: Theme.color.tileFontColor
        elide: Text.ElideRight
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.color.buttonBarBackgroundFill
        radius: skin.hostComponent.cornerRadius
    }
    Rectangle {
        anchors.fill: parent
        anchors.topMargin: parent.height / 2
        color: Theme.color.buttonBarBackgroundFill
    }
    RowLayout {
        id: contentArea
        anchors.bottom: closingLine.top
        anchors.left: parent.left
        anchors.leftMargin: Guide.margin
        anchors.right: parent.right
        anchors.rightMargin: Guide.phone ? 0 : Guide.space2
        anchors.top: parent.top
        spacing: 0

        IconButton {
            id: homeButton
            accessibleName: Texts.get("State.ProductSelection")
            skinClass: "HeaderBarHomeButtonSkin"
        }
        HeaderDivider { id: homeButtonDivider }
        Item {
            id: smallLogo
            Layout.rightMargin: backButton.visible ? Guide.space3 : 0
            implicitHeight: Guide.phone ? 48 : 40
            implicitWidth: implicitHeight

            SWFSymbol {
                anchors.fill: parent
                source: skin.hostComponent.smallProductLogo
            }
        }
        BackButton {
            id: backButton
            Layout.leftMargin: smallLogo.visible ? Guide.space3 : 0
        }
        HeaderDivider {
            id: logoDivider
            // The logo and the name beside it belong together.
            readonly property bool joins: productLabel.visible && !backButton.visible

            Layout.leftMargin: joins ? 0 : Guide.space3
            Layout.rightMargin: joins ? Guide.space2 : Guide.space3
            // Nor does it part anything from an empty row.
            opacity: joins || (spacer.visible && !productLabel.visible) ? 0 : 1
        }
        Label {
            id: productLabel
            color: Theme.color.themeFontColor
            font.bold: true
            font.pixelSize: Guide.titleText
            text: skin.hostComponent.productName
        }
        Item {
            id: spacer
            Layout.fillWidth: true
        }
        IconDivider { id: managementSingleButtonDivider }
        SchoolButton {
            id: calendarButton
            iconSource: "iconCalendar"
            // The date of an exam can be read all the same.
            opacity: !dimmed ? 1 : showWarning ? 0.7 : 0.4
        }
        IconDivider {
            id: calendarButtonDivider
            Layout.leftMargin: 0
        }
        SchoolButton {
            id: theoryLessonButton
            iconSource: "iconTheoryCourse"
        }
        IconDivider {
            id: theoryLessonButtonDivider
            Layout.leftMargin: 0
        }
        SchoolButton {
            id: documentsButton
            iconSource: "iconDocuments"
        }
        ManagementConnectionFeedback { id: noTallyFeedbackInfoGroup }
        Item {
            id: drivingLessonDropdownGroup
            Layout.fillHeight: true
            Layout.fillWidth: true

            ExtendedIconButton {
                id: drivingLessonDropdownBtn
                anchors.left: parent.left
                anchors.verticalCenter: parent.verticalCenter
                height: Guide.target
                iconSource: "iconStudent"
                skinClass: "HeaderBarDropdownButtonSkin"
                width: Math.min(parent.width, 560)
            }
        }
        Item {
            id: currentStateDisplay
            Layout.fillHeight: true
            Layout.fillWidth: true

            Title {
                id: currentStateLabel
                anchors.fill: parent
            }
        }
        ApplicationMenuButton { id: onlineSystemButton }
        HeaderDivider { id: midwayDivider }
        ApplicationMenuButton { id: pretestSystemButton }
        Item {
            id: breadcrumb
            /// What the title leaves to the screen before.
            readonly property real rest: width - breadcrumbMask.width - breadcrumbStateLabel.implicitWidth - 2 * Guide.space1
            /// On phones the title stands alone where both would be cut.
            readonly property bool isTight: Guide.phone && rest < breadcrumbApplicationLabel.implicitWidth

            Layout.fillHeight: true
            Layout.fillWidth: true

            Subtitle {
                id: breadcrumbApplicationLabel
                anchors.left: parent.left
                anchors.verticalCenter: parent.verticalCenter
                visible: !breadcrumb.isTight
                width: Math.min(implicitWidth, Math.max(parent.width / 2, breadcrumb.rest))
            }
            SWFSymbol {
                id: breadcrumbMask
                anchors.left: breadcrumbApplicationLabel.right
                anchors.leftMargin: Guide.space1
                anchors.verticalCenter: parent.verticalCenter
                fill: Theme.color.tileFontColor
                height: Guide.markIcon
                source: "symbolBreadcrumb"
                visible: !breadcrumb.isTight
            }
            Title {
                id: breadcrumbStateLabel
                anchors.left: breadcrumb.isTight ? parent.left : breadcrumbMask.right
                anchors.leftMargin: breadcrumb.isTight ? 0 : Guide.space1
                anchors.right: parent.right
                anchors.verticalCenter: parent.verticalCenter
            }
        }
        Subtitle {
            id: lastTallySync
            Layout.leftMargin: Guide.space3
            Layout.rightMargin: Guide.space3
            font.pixelSize: Guide.labelText
        }
        Item {
            id: guidedStatus
            Layout.fillHeight: true
            Layout.fillWidth: true

            Title {
                id: guidedStatusTitle
                anchors.left: parent.left
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, parent.width * 2 / 3)
            }
            Subtitle {
                id: guidedStatusSubtitle
                anchors.left: guidedStatusTitle.right
                anchors.leftMargin: Guide.space3
                anchors.right: parent.right
                anchors.verticalCenter: parent.verticalCenter
            }
        }
        Item {
            id: additionalStateDisplay
            Layout.fillHeight: true
            Layout.fillWidth: true

            Title {
                id: additionalStateLabel
                anchors.left: parent.left
                anchors.right: toggleGroup.left
                anchors.rightMargin: Guide.space3
                anchors.verticalCenter: parent.verticalCenter
                text: currentStateLabel.text
                // On phones the chosen tab says it.
                visible: !Guide.phone
            }
            Row {
                id: toggleGroup
                anchors.right: parent.right
                anchors.rightMargin: Guide.space3
                anchors.verticalCenter: parent.verticalCenter
                spacing: Guide.targetGap

                ExtendedIconButton {
                    id: theoryToggleButton
                    iconSource: "iconToggleTheoryTraining"
                    label: Texts.get("State.AdditionalTraining")
                    skinClass: "HeaderBarToggleButtonSkin"
                }
                ExtendedIconButton {
                    id: praxisToggleButton
                    iconSource: "iconTogglePraxisTraining"
                    label: Texts.get("State.Praxis")
                    skinClass: "HeaderBarToggleButtonSkin"
                }
            }
        }
        EvalStatistic {
            id: evalStatus
            Layout.leftMargin: Guide.space3
            Layout.preferredHeight: Guide.phone ? 52 : 44
            Layout.preferredWidth: Guide.phone ? 240 : 220
            borderWeight: 2
        }
        HeaderDivider {
            id: questionInfoDivider
            opacity: 0
        }
        QuestionInfoBar { id: questionInfo }
        IconDivider { id: offlineModeButtonDivider }
        OfflineModeButton {
            id: offlineModeButton
            accessibleName: Texts.get("OfflineMode.GoOffline.Title")
        }
        IconDivider { id: switchCalendarButtonDivider }
        IconButton {
            id: switchCalendarButton
            skinClass: "HeaderBarButtonSkin"
        }
        IconDivider { id: powerOffButtonDivider }
        PrintButton {
            id: printButton
            accessibleName: Texts.get("Access.Print")
            iconSource: "iconPrint"
            skinClass: "HeaderBarButtonSkin"
        }
        IconDivider {
            id: printButtonDivider
            Layout.leftMargin: 0
        }
        IconButton {
            id: newsFilterButton
            accessibleName: Texts.get("Access.Filter")
            iconSource: "iconFilter"
            skinClass: "HeaderBarButtonSkin"
        }
        IconDivider {
            id: newsFilterButtonDivider
            Layout.leftMargin: 0
        }
        IconButton {
            id: fullscreenButton
            accessibleName: Texts.get("Access.Fullscreen")
            iconSource: skin.hostComponent.isFullscreen ? "iconWindow" : "iconFullscreen"
            skinClass: "HeaderBarButtonSkin"
        }
        IconDivider {
            id: fullscreenButtonDivider
            Layout.leftMargin: 0
        }
        IconButton {
            id: profileButton
            accessibleName: statisticButton.accessibleName
            iconSource: "iconProgress"
            skinClass: "HeaderBarButtonSkin"
        }
        IconDivider {
            id: profileButtonDivider
            Layout.leftMargin: 0
            Layout.preferredWidth: 0
            opacity: 0
        }
        IconButton {
            id: powerOffButton
            accessibleName: Texts.get("TopMenu.LogOff")
            iconSource: "iconPower"
            skinClass: "HeaderBarButtonSkin"
        }
        IconButton {
            id: generalExitButton
            accessibleName: Texts.get("Command.Back")
            iconSource: "iconClose"
            skinClass: "HeaderBarButtonSkin"
        }
        IconDivider { id: sidemenuButtonDivider }
        DashboardRightButton {
            id: statisticButton
            accessibleName: Texts.get("Question.CurrentLearningState")
        }
        IconButton {
            id: sidemenuButton
            accessibleName: Texts.get("Access.Menu")
            iconSource: "iconSidemenu"
            skinClass: "MailNotificationSidemenuButtonSkin"
        }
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
