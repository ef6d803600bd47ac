#include "TabletLayoutMR.h"

void TabletLayoutMR::updateControlSkins()
{
    TabletLayout::updateControlSkins();
    updateSkinClasses("FeedbackTextInput ExamSimulationClassResult LanguageButton RegisterUserData "
                      "ValidationNotificationBar TheoryStatistic ExamState EbookStatistic "
                      "ApplicationMenuBar",
                      "SkinMR");
    updateSkinClass("RegisterBoxMR", "RegisterBoxSkinMR");
    updateSkinClass("MultipleChoiceAnswer", "PlainAnswerSkin");
    updateSkinClass("ExamSimulationHeaderBar", "ExamHeader");
    updateSkinClass("QuestionToolBar", "LearningAids");
}

void TabletLayoutMR::updateViewSkins()
{
    TabletLayout::updateViewSkins();
    updateSkinClasses("ExamSimulationView ExamSimulationResultView LoginView", "SkinMR");
    updateSkinClass("QuestionView", "QuestionTabletScreen");
    updateSkinClass("LoginDemoView", "LoginDemoViewSmartphoneSkin");
}
