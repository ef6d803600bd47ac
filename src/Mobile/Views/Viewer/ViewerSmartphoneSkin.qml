import QtQuick
import Varn.Components
import App.Bars
import App.Viewer

/// The frame of all phone screens: the header above the screen, and a menu that slides in from the end side.
Skin {
    id: skin
    property Viewer hostComponent
    property alias contentArea: contentArea
    property alias dashboardArea: dashboardArea
    property alias scaleArea: scaleArea

    readonly property var factories: ({
        fctDashboard: ["DashboardSmartphone", 0, 0],
        fctProductSelectionView: ["ProductSelectionView", 12, 12],
        fctLoginView: ["LoginView", 0, 0],
        fctLoginMidwayView: ["LoginMidwayView", 0, 0],
        fctFacebookConnectView: ["FacebookConnectView", 0, 0],
        fctLoginDemoView: ["LoginDemoView", 0, 0],
        fctPasswordLostView: ["PasswordLostView", 0, 0],
        fctAGBView: ["AGBView", 0, 0],
        fctDataPrivacyView: ["DataPrivacyView", 0, 0],
        fctQMVUpgradeView: ["QMVUpgradeView", 0, 0],
        fctNVQMVUpgradeView: ["NVQMVUpgradeView", 0, 0],
        fctStartScreenView: ["StartScreenView", 12, 12],
        fctCalendarStartScreenView: ["CalendarStartScreenView", 12, 12],
        fctTheoryTrainingView: ["TheoryTrainingView", 12, 12],
        fctQuestionView: ["QuestionView", 0, 0],
        fctExamSimulationView: ["ExamSimulationView", 0, 0],
        fctExamSimulationViewRUZ: ["ExamSimulationViewRUZ", 0, 0],
        fctExamSimulationResultView: ["ExamSimulationResultView", 0, 0],
        fctStatusView: ["StatusView", 0, 0],
        fctEvalAwardView: ["EvalAwardView", 0, 0],
        fctTheoryLessonSelectionView: ["TheoryLessonSelectionView", 0, 0],
        fctFinalStepView: ["FinalStepView", 12, 12],
        fctInteractiveMenuView: ["InteractiveMenuView", 0, 0],
        fctPracticalModuleView: ["PracticalModuleView", 0, 0],
        fctPerceptionQuestionView: ["PerceptionQuestionView", 0, 0],
        fctPracticalPackageView: ["PracticalPackageView", 0, 0],
        fctAdditionalTrainingView: ["AdditionalTrainingView", 0, 0],
        fctPracticeByTopicView: ["PracticeByTopicView", 0, 0],
        fctPracticeByQuestionnaireView: ["PracticeByQuestionnaireView", 0, 0],
        fctAudioBookView: ["AudioBookView", 0, 0],
        fctVideoListView: ["VideoListView", 0, 0],
        fctQuestionSearchView: ["QuestionSearchView", 0, 0],
        fctVotingView: ["ClientVotingView", 0, 0],
        fctMediaItemCacheView: ["MediaItemCacheView", 0, 0],
        fctEvalQuestionView: ["EvalQuestionView", 0, 0],
        fctBlendedLearningView: ["BlendedLearningView", 0, 0],
        fctEbookLearningView: ["EbookLearningView", 0, 0],
        fctBGQ_StartScreenView: ["BGQ_StartScreenView", 12, 12],
        fctBGQ_AdditionalTrainingView: ["BGQ_AdditionalTrainingView", 12, 12],
        fctBGQ_ExamSimulationView: ["ExamSimulationView", 0, 0, { skinClass: "bGQ_ExamSimulationSmartphoneViewSkin" }],
        fctBGQ_ExamSimulationResultView: ["BGQ_ExamSimulationResultView", 0, 0],
        fctBKF_StartScreenView: ["BKF_StartScreenView", 12, 12],
        fctBKF_AdditionalTrainingView: ["BKF_AdditionalTrainingView", 12, 12],
        fctCalendarView: ["CalendarView", 0, 0],
        fctTheoryLessonView: ["TheoryLessonView", 0, 0],
        fctDocumentView: ["DocumentView", 0, 0],
        fctUploadDocumentView: ["UploadDocumentView", 0, 0],
        fctNewsView: ["NewsView", 0, 0]
    })
    /// How far the side menu has come in.
    property real sidemenuWidth: on.sidemenu ? Guide.sideMenuWidth : 0

    skinStates: "normal dashboard sidemenu fullscreen"
    implicitHeight: 640
    implicitWidth: 960
    LayoutMirroring.childrenInherit: true
    LayoutMirroring.enabled: Texts.rightToLeft

    Behavior on sidemenuWidth { NumberAnimation { duration: 240; easing.type: Easing.OutCubic } }

    Rectangle {
        anchors.fill: parent
        color: Qt.tint("white", Qt.alpha(Theme.color.themeBackgroundFill, 0.2))
    }
    Item {
        id: scaleArea
        transformOrigin: Item.TopLeft

        Item {
            id: viewerArea
            enabled: !skin.on.dashboard
            // The notch stays on its side in every language.
            height: parent.height - skin.hostComponent.viewerAreaBottom
            width: parent.width - skin.hostComponent.viewerAreaLeft - skin.hostComponent.viewerAreaRight
            x: skin.hostComponent.viewerAreaLeft

            HeaderBar {
                id: headerBar
                anchors.left: parent.left
                anchors.right: parent.right
                anchors.top: parent.top
                shown: !skin.on.fullscreen
                z: 1
            }
            Item {
                id: contentArea
                anchors.bottom: parent.bottom
                anchors.left: parent.left
                anchors.leftMargin: -skin.sidemenuWidth
                anchors.right: parent.right
                anchors.rightMargin: skin.sidemenuWidth
                anchors.top: parent.top
                anchors.topMargin: skin.on.fullscreen ? 0 : Guide.headerHeight
                enabled: !skin.on.sidemenu // for the keyboard and a second finger, too
            }
            OutsideArea {
                id: outsideSidemenuArea
                anchors.fill: contentArea
                visible: skin.on.sidemenu
                onPressed: skin.hostComponent.onOutsideSidemenuClick()
            }
            DropShadow {
                anchors.fill: sidemenu
                visible: sidemenu.visible
            }
            ApplicationMenuBar {
                id: sidemenu
                anchors.bottom: parent.bottom
                anchors.right: parent.right
                anchors.rightMargin: skin.sidemenuWidth - width
                anchors.top: headerBar.bottom
                visible: skin.sidemenuWidth > 0
            }
        }
        DashboardPlace {
            id: dashboardArea
            anchors.fill: viewerArea
            open: skin.on.dashboard
        }
    }
}
