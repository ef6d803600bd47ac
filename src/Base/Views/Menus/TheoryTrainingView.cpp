#include "TheoryTrainingView.h"

#include "ApplicationFeatureContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "SessionData.h"
#include "SettingContainer.h"

using namespace Enum;

TheoryTrainingView::TheoryTrainingView(QQuickItem *parent) : MenuBase(parent)
{
    if (SessionData::edition().progressByForcedExam)
        SessionData::settings().setStudentBasicStarted(true);
}

QStringList TheoryTrainingView::buildMenuItemList()
{
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    QStringList commands;
    const auto add = [&commands](const QString &command, bool isOffered) {
        if (isOffered)
            commands += command;
    };
    if (SessionData::edition().trainsByQuestionnaire) {
        add(COMMAND_PracticeByTopics, features.topicQuestionnaires());
        add(COMMAND_PracticeByQuestionnaire, features.practiceQuestionnaires());
        add(COMMAND_ExamSimulation, features.examSimulation());
        return commands;
    }
    const bool hasAll = features.applicationType() == APPLICATIONTYPE_Ascent;
    const bool hasTopics = hasAll && features.topicQuestionnaires();
    const bool hasFlashCards = hasAll && features.flashCards();
    add(COMMAND_PracticeByKnowledge, features.practiceQuestionnaires());
    if (SessionData::edition().flashCardsFirst)
        add(COMMAND_FlashCard, hasFlashCards);
    else
        add(COMMAND_PracticeByTopics, hasTopics);
    add(COMMAND_ExamSimulation, features.examSimulation());
    if (SessionData::edition().flashCardsFirst)
        add(COMMAND_PracticeByTopics, hasTopics);
    else
        add(COMMAND_FlashCard, hasFlashCards);
    add(difficultQuestionsCommand(), hasAll && features.difficultQuestions());
    add(COMMAND_ShowQuestion, hasAll && features.showQuestion && SessionData::edition().questionSearch);
    return commands;
}

#include "moc_TheoryTrainingView.cpp"
