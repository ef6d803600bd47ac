#include "SmartphoneLayout.h"

#include "DeviceCustomization.h"
#include "Edition.h"
#include "Enum.h"
#include "SessionData.h"
#include "SmartphoneAlertPopUpContainer.h"
#include "SmartphonePopUpContainer.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

DynamicTitleWindow *SmartphoneLayout::createAlert() const
{
    return new SmartphoneAlertPopUpContainer;
}

DynamicTitleWindow *SmartphoneLayout::createPopUp() const
{
    return new SmartphonePopUpContainer;
}

QString SmartphoneLayout::getTileRenderer(const QString &command) const
{
    const QString tile = ApplicationLayoutBase::getTileRenderer(command);
    const bool isInMenu = StatusManager::instance().currentState() == Enum::STATE_AdditionalTraining;
    // Some serve both forms.
    if ((tile == "SmallTile"_L1 && !isInMenu) || tile == "TrainingTile"_L1 || tile == "KnowledgeTile"_L1 ||
        tile.startsWith("Guided"_L1))
        return tile;
    const bool isWidened =
        tile == "MediumTile"_L1 && command != Enum::COMMAND_ShowQuestion && SessionData::edition().ownLook;
    if (tile == "BGQ_LargeTile"_L1 || isWidened)
        return u"LargeSmartphoneTile"_s;
    return tile.chopped(4) + u"SmartphoneTile"_s;
}

double SmartphoneLayout::stageHeight() const
{
    return ApplicationLayoutBase::stageHeight() - DeviceCustomization::stageHeightCorrection();
}

void SmartphoneLayout::updateSparkSkinsAndStyleDefinitions()
{
    ApplicationLayoutBase::updateSparkSkinsAndStyleDefinitions();
    updateSkinClass("SmoothVScrollBar", "MobileScrollers/VScrollBarSkin");
    updateSkinClass("TextField", "TWStageTextInputSkin");
    updateSkinClass("TextArea", "TWSparkStageTextAreaSkin");
    updateSkinClass("RadioButton", "RadioButtonSmartphoneSkin");
}

void SmartphoneLayout::updateControlSkins()
{
    ApplicationLayoutBase::updateControlSkins();
    updateSkinClasses(
        "ApplicationMenuBar ApplicationMenuButton AreaTabButton SmartQuestionHelpToolButton "
        "DashboardButton Mp3Player ScrollableRichText VideoPlayer VirtualKeyboardButton "
        "FeedbackTextInput QuestionTextInput CustomTextInput IndexBar ClassButton StateButton "
        "ExamSimulationHeaderBar SelfAssessmentControl ExamSimulationClassResult "
        "QuestionnaireFilter TopicFilter VariantFilter FlashCardFilterPopUpElement "
        "Interactive360VideosMenu PracticalModuleMenu PracticalModuleSpot PracticalPackageMenu "
        "NotificationBar ValidationNotificationBar "
        "BookPageSelectionPopUpElement Dashboard ExamState QuestionState PracticeTimeState "
        "ExamModelSelectionPopupElement InfoPage Hint2Page LegalPopUpElement "
        "LoadingSplashScreen "
        "MailBox NewMessage ShareBox NewsFilterBox NewsDetailBox "
        "SmartQuestionHelpInfoOverlay SmartQuestionHelpPopUpElement "
        "SmartQuestionSolutionInfoOverlay StatusGreenPopUpElement "
        "BlendedLearningCertificatePopUpElement SettingElement SettingBox "
        "VideoSelectionPopUpElement LanguageSelectPopUpElement VariationBar "
        "EvalStatus FlashCardStatus GuidedFinishStatus GuidedStepFinishStatus GuidedStepStatus "
        "KnowledgeStatus KnowledgeStatusEntry OpenFlashCardStatus PraxisStatistic TheoryStatistic "
        "TopicStatistic RegisterUserData RegisterLanguageSelect RegisterClassSelect "
        "RegisterBGQClassSelect RegisterBKFClassSelect RegisterAGB RegisterDataPrivacy "
        "RegisterResult",
        "SmartphoneSkin");
    updateSkinClass("HeaderButton", "HeaderButtonSkin");
    updateSkinClass("MultipleChoiceAnswer", "Buttons/MultipleChoiceAnswerSmartphoneSkin");
    updateSkinClass("FlashCardFilter", "FlashCardFilterSmarthphoneSkin");
    updateSkinClass("PerceptionQuestionMenu", "PerceptionQuestionsMenuSmartphoneSkin");
    updateSkinClass("SmartphonePopUpContainer", "SmartphonePopUpContainerSkin");
    updateSkinClass("QuestionIndexSmartphoneBar", "QuestionIndexSmartphoneBarSkin");
    updateSkinClass("QuestionToolBarSmartphone", "QuestionToolBarSmartphoneSkin");
    updateSkinClass("RegisterBox", "RegisterSmartphoneBoxSkin");
}

void SmartphoneLayout::updateViewSkins()
{
    ApplicationLayoutBase::updateViewSkins();
    updateSkinClasses(
        "QuestionSearchView VideoListView AudioBookView ExamSimulationView "
        "ExamSimulationResultView InteractiveMenuView PerceptionQuestionView PracticalModuleView "
        "PracticalPackageView CalendarView AdditionalTrainingView FinalStepView "
        "TheoryTrainingView AGBView EvalQuestionView LoginDemoView LoginView "
        "QMVUpgradeView DataPrivacyView PracticeByQuestionnaireView PracticeByTopicView "
        "StatusView QuestionView TheoryLessonSelectionView BlendedLearningView Viewer",
        "SmartphoneSkin");
    updateSkinClass("bGQ_ExamSimulationResultView", "bGQ_ExamSimulationResultSmartphoneViewSkin");
    updateSkinClass("bGQ_AdditionalTrainingView", "bGQ_AdditionalTrainingSmartphoneViewSkin");
    updateSkinClass("BKF_AdditionalTrainingView", "BKF_AdditionalTrainingSmartphoneViewSkin");
}
