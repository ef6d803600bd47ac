#include "Symbols.h"

#include "Enum.h"

#include <QHash>

using namespace Qt::StringLiterals;

QString Symbols::getTileIcon(const QString &command)
{
    using namespace Enum;
    static const QHash<QString, QString> icons{
        {COMMAND_GuidedTraining, u"iconGuidedLearnpath"_s},
        {COMMAND_TheoryTraining, u"iconTheoryTraining"_s},
        {COMMAND_PraxisTraining, u"iconPraxisTraining"_s},
        {COMMAND_Roadlens, u"iconRoadlens"_s},
        {COMMAND_AdditionalTraining, u"iconAdditionalTraining"_s},
        {COMMAND_bGQ_AdditionalTraining, u"iconAdditionalTraining"_s},
        {COMMAND_BKF_AdditionalTraining, u"iconAdditionalTraining"_s},
        {COMMAND_bGQ_ChangedQuestionsTrainer, u"iconAdditionalTraining"_s},
        {COMMAND_Calendar, u"iconCalendarTile"_s},
        {COMMAND_PracticeByKnowledge, u"iconPracticeByKnowledge"_s},
        {COMMAND_PracticeByQuestionnaire, u"iconPracticeByKnowledge"_s},
        {COMMAND_PracticeByTopics, u"iconPracticeByTopic"_s},
        {COMMAND_bGQ_PracticeByTopics, u"iconPracticeByTopic"_s},
        {COMMAND_BKF_PracticeByTopics, u"iconPracticeByTopic"_s},
        {COMMAND_DifficultQuestions, u"iconDifficultQuestions"_s},
        {COMMAND_NoDifficultQuestions, u"iconDifficultQuestions"_s},
        {COMMAND_ExamSimulation, u"iconExamSimulation"_s},
        {COMMAND_bGQ_ExamSimulation, u"iconExamSimulation"_s},
        {COMMAND_BKF_ExamSimulation, u"iconExamSimulation"_s},
        {COMMAND_FlashCard, u"iconFlashCard"_s},
        {COMMAND_ShowQuestion, u"iconLargeQuestionSearch"_s},
        {COMMAND_bGQ_ShowQuestion, u"iconLargeQuestionSearch"_s},
        {COMMAND_BKF_ShowQuestion, u"iconLargeQuestionSearch"_s},
        {COMMAND_Eval, u"iconEval"_s},
        {COMMAND_bGQ_SingleChoiceTrainer, u"brindlecheckSingleChoiceTrainer"_s},
        {COMMAND_bGQ_MultipleChoiceTrainer, u"brindlecheckSingleChoiceTrainer"_s},
        {COMMAND_BKF_SingleChoiceTrainer, u"brindlecheckSingleChoiceTrainer"_s},
        {COMMAND_bGQ_OpenQuestionsTrainer, u"brindlecheckOpenQuestionTrainer"_s},
        {COMMAND_BKF_OpenQuestionsTrainer, u"brindlecheckOpenQuestionTrainer"_s},
        {COMMAND_bGQ_DifficultQuestions, u"brindlecheckMarkedQuestions"_s},
        {COMMAND_bGQ_NoDifficultQuestions, u"brindlecheckMarkedQuestions"_s},
        {COMMAND_BKF_DifficultQuestions, u"brindlecheckMarkedQuestions"_s},
        {COMMAND_BKF_NoDifficultQuestions, u"brindlecheckMarkedQuestions"_s},
        {COMMAND_EbookTraining, u"iconBook"_s},
    };
    return icons.value(command);
}

QString Symbols::getTinyTileIcon(const QString &command)
{
    using namespace Enum;
    static const QHash<QString, QString> icons{
        {COMMAND_Ebook, u"iconEbook"_s},
        {COMMAND_AudioBook, u"iconAudioBook"_s},
        {COMMAND_VideoList, u"iconVideoList"_s},
        {COMMAND_ShowQuestion, u"iconQuestionSearch"_s},
    };
    return icons.value(command);
}

QString Symbols::getProductIcon(const QString &command)
{
    using namespace Enum;
    static const QHash<QString, QString> icons{
        {COMMAND_Tarnwick, u"productIconTarnwick"_s},
        {COMMAND_TarnwickCalendar, u"productIconTarnwickCalendar"_s},
        {COMMAND_BrindleCheck, u"productIconBrindleCheck"_s},
        {COMMAND_FurtherTraining, u"productIconFurtherTraining"_s},
        {COMMAND_ProfessionalDriverNews, u"productIconProfessionalDriverNews"_s},
        {COMMAND_Roadlens, u"productIconRoadlens"_s},
    };
    return icons.value(command);
}

QString Symbols::currentIcon(const QString &state, int area)
{
    using namespace Enum;
    static const QHash<QString, QString> icons{
        {STATE_FlashCard, u"iconFlashCard"_s},
        {STATE_ExamSimulationResult, u"iconExamSimulation"_s},
        {STATE_QuestionSearch, u"iconQuestionSearch"_s},
        {STATE_PracticeByKnowledge, u"iconPracticeByKnowledge"_s},
        {STATE_PracticeByQuestionnaire, u"iconPracticeByKnowledge"_s},
        {STATE_PracticeByTopics, u"iconPracticeByTopic"_s},
        {STATE_bGQ_PracticeByTopics, u"iconPracticeByTopic"_s},
        {STATE_BKF_PracticeByTopics, u"iconPracticeByTopic"_s},
        {STATE_EvalStatus, u"iconEval"_s},
        {STATE_EvalAward, u"iconEval"_s},
        {STATE_FurtherTraining, u"iconFurtherTraining"_s},
        {STATE_bGQ_SingleChoiceTrainer, u"brindlecheckSingleChoiceTrainer"_s},
        {STATE_BKF_SingleChoiceTrainer, u"brindlecheckSingleChoiceTrainer"_s},
        {STATE_bGQ_OpenQuestionsTrainer, u"brindlecheckOpenQuestionTrainer"_s},
        {STATE_BKF_OpenQuestionsTrainer, u"brindlecheckOpenQuestionTrainer"_s},
        {STATE_bGQ_ChangedQuestionsTrainer, u"iconAdditionalTraining"_s},
    };
    static const QHash<int, QString> areas{{AREA_Main, u"iconGuidedLearnpath"_s},
                                           {AREA_Praxis, u"iconPraxisTraining"_s},
                                           {AREA_Additional, u"iconAdditionalTraining"_s}};
    return icons.value(state, areas.value(area));
}

QString Symbols::getFlag(const QString &key)
{
    static const QStringList keys{u"AR"_s, u"DE"_s, u"EN"_s, u"FR"_s, u"GR"_s, u"IT"_s, u"KR"_s,
                                  u"PL"_s, u"PO"_s, u"RM"_s, u"RU"_s, u"SP"_s, u"TU"_s};
    return keys.contains(key) ? u"flag"_s + key : QString();
}
