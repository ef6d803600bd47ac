#include "TheoryTrainingView.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "SettingContainer.h"

using namespace Enum;

TheoryTrainingView::TheoryTrainingView(QQuickItem *parent) : MenuBase(parent)
{
    if (edition().progressByForcedExam)
        settings().setStudentBasicStarted(true);
}

QStringList TheoryTrainingView::commands()
{
    QStringList commands;
    const auto add = [&commands](const QString &command, bool isOffered) {
        if (isOffered)
            commands += command;
    };
    if (edition().trainsByQuestionnaire) {
        add(COMMAND_PracticeByTopics, features().topicQuestionnaires());
        add(COMMAND_PracticeByQuestionnaire, features().practiceQuestionnaires());
        add(COMMAND_ExamSimulation, features().examSimulation());
        return commands;
    }
    const bool hasAll = features().applicationType() == APPLICATIONTYPE_Ascent;
    const bool hasTopics = hasAll && features().topicQuestionnaires();
    const bool hasFlashCards = hasAll && features().flashCards();
    add(COMMAND_PracticeByKnowledge, features().practiceQuestionnaires());
    if (edition().flashCardsFirst)
        add(COMMAND_FlashCard, hasFlashCards);
    else
        add(COMMAND_PracticeByTopics, hasTopics);
    add(COMMAND_ExamSimulation, features().examSimulation());
    if (edition().flashCardsFirst)
        add(COMMAND_PracticeByTopics, hasTopics);
    else
        add(COMMAND_FlashCard, hasFlashCards);
    add(difficultQuestionsCommand(), hasAll && features().difficultQuestions());
    add(COMMAND_ShowQuestion, hasAll && features().showQuestion && edition().questionSearch);
    return commands;
}

#include "moc_TheoryTrainingView.cpp"
