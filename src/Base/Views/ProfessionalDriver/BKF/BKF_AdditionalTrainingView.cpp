#include "BKF_AdditionalTrainingView.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "Enum.h"
#include "FlashCard.h"

using namespace Enum;

BKF_AdditionalTrainingView::BKF_AdditionalTrainingView(QQuickItem *parent) : MenuBase(PRODUCT_BKF, parent) {}

QStringList BKF_AdditionalTrainingView::buildMenuItemList()
{
    if (!features().isLoaded())
        return {};
    QStringList commands{COMMAND_BKF_SingleChoiceTrainer, COMMAND_BKF_OpenQuestionsTrainer};
    // Without it no practice lets students mark a question.
    if (features().difficultQuestions())
        commands += flashCard().difficultCount() > 0 ? COMMAND_BKF_DifficultQuestions
                                                     : COMMAND_BKF_NoDifficultQuestions;
    commands += COMMAND_BKF_ShowQuestion;
    return commands;
}

#include "moc_BKF_AdditionalTrainingView.cpp"
