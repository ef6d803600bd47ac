#include "SmartphoneLayoutMR.h"

void SmartphoneLayoutMR::updateControlSkins()
{
    SmartphoneLayout::updateControlSkins();
    updateSkinClasses("RegisterUserData ExamSimulationHeaderBar FeedbackTextInput ExamSimulationClassResult "
                      "ApplicationMenuBar TheoryStatistic",
                      "SmartphoneSkinMR");
    updateSkinClass("LanguageButton", "LanguageButtonSkinMR");
    updateSkinClass("RegisterBoxMR", "RegisterBoxSkinMR");
    updateSkinClass("QuestionToolBar", "LearningAids");
    updateSkinClass("ValidationNotificationBar", "ValidationNotificationBarSkinMR");
    updateSkinClass("EbookStatistic", "EbookStatisticSkinMR");
    updateSkinClass("ExamState", "ExamStateSkinMR");
}

void SmartphoneLayoutMR::updateViewSkins()
{
    SmartphoneLayout::updateViewSkins();
    updateSkinClasses("LoginView QuestionView ExamSimulationView ExamSimulationResultView",
                      "SmartphoneSkinMR");
}
