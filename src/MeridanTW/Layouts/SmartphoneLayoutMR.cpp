#include "SmartphoneLayoutMR.h"

void SmartphoneLayoutMR::updateControlSkins()
{
    SmartphoneLayout::updateControlSkins();
    updateSkinClasses("RegisterUserData RegisterLanguageSelect ValidationNotificationBar "
                      "ExamSimulationHeaderBar FeedbackTextInput ExamSimulationClassResult FlashCardStatus "
                      "ApplicationMenuBar TheoryStatistic EbookStatistic ExamState",
                      "SmartphoneSkinMR");
    updateSkinClass("LanguageButton", "LanguageButtonSkinMR");
    updateSkinClass("RegisterBoxMR", "RegisterBoxSmartphoneSkinMR");
    updateSkinClass("QuestionToolBar", "QuestionToolBarSkinMR");
    updateSkinClass("QuestionToolBarSmartphone", "QuestionToolBarSmartphoneSkinMR");
}

void SmartphoneLayoutMR::updateViewSkins()
{
    SmartphoneLayout::updateViewSkins();
    updateSkinClasses("LoginView QuestionView ExamSimulationView ExamSimulationResultView LoginDemoView "
                      "EbookLearningView",
                      "SmartphoneSkinMR");
}
