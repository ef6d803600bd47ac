#include "bGQ_AdditionalTrainingView.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "Enum.h"
#include "FlashCard.h"
#include "Student.h"

using namespace Enum;

bGQ_AdditionalTrainingView::bGQ_AdditionalTrainingView(QQuickItem *parent) : MenuBase(PRODUCT_BGQ, parent) {}

QStringList bGQ_AdditionalTrainingView::buildMenuItemList()
{
    if (!features().isLoaded())
        return {};
    QStringList commands{COMMAND_bGQ_MultipleChoiceTrainer, COMMAND_bGQ_OpenQuestionsTrainer};
    if (student().nvqmv() >= features().changedQuestions())
        commands += COMMAND_bGQ_ChangedQuestionsTrainer;
    // Without it no practice lets students mark a question.
    if (features().difficultQuestions())
        commands += flashCard().difficultCount() > 0 ? COMMAND_bGQ_DifficultQuestions
                                                     : COMMAND_bGQ_NoDifficultQuestions;
    commands += COMMAND_bGQ_ShowQuestion;
    return commands;
}

#include "moc_bGQ_AdditionalTrainingView.cpp"
