#include "TabletLayoutMR.h"

void TabletLayoutMR::updateControlSkins()
{
    TabletLayout::updateControlSkins();
    updateSkinClasses(
        "MultipleChoiceAnswer FeedbackTextInput ExamSimulationHeaderBar ExamSimulationClassResult "
        "LanguageButton RegisterUserData QuestionToolBar ValidationNotificationBar "
        "FlashCardStatus TheoryStatistic ExamState EbookStatistic ApplicationMenuBar",
        "SkinMR");
    updateSkinClass("RegisterBoxMR", "RegisterBoxSkinMR");
}

void TabletLayoutMR::updateViewSkins()
{
    TabletLayout::updateViewSkins();
    updateSkinClasses("QuestionView ExamSimulationView ExamSimulationResultView LoginView LoginDemoView",
                      "SkinMR");
    updateSkinClass("PasswordLostView", "PasswordLostViewSmartphoneSkin");
}
