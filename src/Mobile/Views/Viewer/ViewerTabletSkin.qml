import QtQuick
import Varn.Components
import App.Bars
import App.Viewer

/// The frame of all tablet screens: the bars above and below the screen, or the three as one card.
Skin {
    id: skin
    property Viewer hostComponent
    property alias backgroundImage: backgroundImage
    property alias contentArea: contentArea
    property alias dashboardArea: dashboardArea
    property alias scaleArea: scaleArea

    /// What only some devices have.
    property var furtherFactories: ({})
    readonly property var factories: Object.assign({
        fctDashboard: ["Dashboard", 0, 0],
        fctProductSelectionView: ["ProductSelectionView", 20, 20],
        fctLoginView: ["LoginView", 0, 0],
        fctLoginMidwayView: ["LoginMidwayView", 0, 0],
        fctLoginDemoView: ["LoginDemoView", 0, 0],
        fctPasswordLostView: ["PasswordLostView", 0, 0],
        fctFacebookConnectView: ["FacebookConnectView", 0, 0],
        fctAGBView: ["AGBView", 0, 0],
        fctDataPrivacyView: ["DataPrivacyView", 0, 0],
        fctQMVUpgradeView: ["QMVUpgradeView", 0, 0],
        fctNVQMVUpgradeView: ["NVQMVUpgradeView", 0, 0],
        fctStartScreenView: ["StartScreenView", 20, 20],
        fctCalendarStartScreenView: ["CalendarStartScreenView", 20, 20],
        fctTheoryTrainingView: ["TheoryTrainingView", 20, 20],
        fctQuestionView: ["QuestionView", 20, 0],
        fctExamSimulationView: ["ExamSimulationView", 0, 0],
        fctExamSimulationViewRUZ: ["ExamSimulationViewRUZ", 0, 0],
        fctExamSimulationResultView: ["ExamSimulationResultView", 20, 20],
        fctStatusView: ["StatusView", 20, 20],
        fctEvalAwardView: ["EvalAwardView", 0, 20],
        fctTheoryLessonSelectionView: ["TheoryLessonSelectionView", 20, 20],
        fctFinalStepView: ["FinalStepView", 20, 20],
        fctInteractiveMenuView: ["InteractiveMenuView", 20, 20],
        fctPracticalModuleView: ["PracticalModuleView", 20, 20],
        fctPerceptionQuestionView: ["PerceptionQuestionView", 20, 20],
        fctPracticalPackageView: ["PracticalPackageView", 20, 20],
        fctAdditionalTrainingView: ["AdditionalTrainingView", 20, 20],
        fctPracticeByTopicView: ["PracticeByTopicView", 20, 20],
        fctPracticeByQuestionnaireView: ["PracticeByQuestionnaireView", 20, 20],
        fctAudioBookView: ["AudioBookView", 20, 20],
        fctVideoListView: ["VideoListView", 20, 20],
        fctQuestionSearchView: ["QuestionSearchView", 20, 20],
        fctVotingView: ["ClientVotingView", 20, 20, { scale: 0.8 }],
        fctMediaItemCacheView: ["MediaItemCacheView", 0, 0],
        fctEvalQuestionView: ["EvalQuestionView", 20, 20],
        fctBlendedLearningView: ["BlendedLearningView", 20, 20],
        fctEbookLearningView: ["EbookLearningView", 20, 20],
        fctBGQ_StartScreenView: ["BGQ_StartScreenView", 20, 20],
        fctBGQ_AdditionalTrainingView: ["BGQ_AdditionalTrainingView", 20, 20],
        fctBGQ_ExamSimulationView: ["ExamSimulationView", 0, 0, { skinClass: "bGQ_ExamSimulationViewSkin" }],
        fctBGQ_ExamSimulationResultView: ["BGQ_ExamSimulationResultView", 0, 20],
        fctBKF_StartScreenView: ["BKF_StartScreenView", 20, 20],
        fctBKF_AdditionalTrainingView: ["BKF_AdditionalTrainingView", 20, 20],
        fctSyncBookPageSelectionView: ["SyncBookPageSelectionView", 0, 0],
        fctNewsView: ["NewsView", 0, 0]
    }, furtherFactories)

    skinStates: "normal login:smallStates agb:smallStates dashboard fullscreen"
    implicitHeight: 600
    implicitWidth: 1064
    LayoutMirroring.childrenInherit: true
    LayoutMirroring.enabled: Texts.rightToLeft

    Rectangle {
        anchors.fill: parent
        color: Qt.tint("white", Qt.alpha(Theme.color.themeBackgroundFill, 0.2))
    }
    FailsafeImage {
        id: backgroundImage
        anchors.fill: parent
        crop: true
    }
    Item {
        id: scaleArea
        readonly property real sides: skin.on.smallStates ? 154 : 0
        /// What an upright window leaves free above and below the card, each.
        readonly property real spare: skin.on.smallStates ? Math.max(0, (height - 750) / 2) : 0

        transformOrigin: Item.TopLeft

        Item {
            anchors.fill: parent
            enabled: !skin.on.dashboard

            DropShadow {
                anchors.bottom: skin.on.login ? menuBar.bottom : contentArea.bottom
                anchors.left: headerBar.left
                anchors.right: headerBar.right
                anchors.top: headerBar.top
                blur: 28
                distance: 10
                radius: Guide.cardCorner
                strength: 0.3
                visible: skin.on.smallStates

                Rectangle {
                    anchors.fill: parent
                    color: Theme.color.tileHeaderBackgroundFill
                    radius: parent.radius
                }
            }
            HeaderBar {
                id: headerBar
                anchors.left: parent.left
                anchors.leftMargin: scaleArea.sides
                anchors.right: parent.right
                anchors.rightMargin: scaleArea.sides
                anchors.top: parent.top
                anchors.topMargin: skin.on.smallStates ? 84 + scaleArea.spare : 0
                cornerRadius: skin.on.smallStates ? Guide.cardCorner : 0
                shown: !skin.on.fullscreen
            }
            Item {
                id: contentArea
                anchors.bottom: parent.bottom
                anchors.bottomMargin: (skin.on.login ? 120 : skin.on.agb ? 70 : skin.on.fullscreen ? 0 : Guide.menuBarHeight)
                                      + scaleArea.spare
                anchors.left: parent.left
                anchors.leftMargin: scaleArea.sides
                anchors.right: parent.right
                anchors.rightMargin: scaleArea.sides
                anchors.top: parent.top
                anchors.topMargin: skin.on.smallStates ? 148 + scaleArea.spare : skin.on.fullscreen ? 0 : Guide.headerHeight
                z: 1 // lists may open over the bar below
            }
            ApplicationMenuBar {
                id: menuBar
                anchors.bottom: parent.bottom
                anchors.bottomMargin: skin.on.smallStates ? 70 + scaleArea.spare : 0
                anchors.left: parent.left
                anchors.leftMargin: scaleArea.sides
                anchors.right: parent.right
                anchors.rightMargin: scaleArea.sides
                cornerRadius: skin.on.smallStates ? Guide.cardCorner : 0
                shown: !skin.on.fullscreen && !skin.on.agb
            }
        }
        DashboardPlace {
            id: dashboardArea
            anchors.fill: parent
            open: skin.on.dashboard
        }
    }
}
