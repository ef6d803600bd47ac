#include "Screen.h"

#include "Enum.h"

#include <QHash>

using namespace Qt::StringLiterals;
using namespace Enum;

namespace {

const QHash<QString, Screen> &screens()
{
    static const QHash<QString, Screen> screens = [] {
        using enum Screen::Trait;
        constexpr int Same = Screen::Same;
        constexpr int MainUnlessSet = Screen::MainUnlessSet;
        constexpr int StartProduct = Screen::StartProduct;
        // The state, the area to which it belongs, its traits, its title and its product. `Same` leaves area
        // or product as the last screen had them, `MainUnlessSet` leaves an area that is set, and
        // `StartProduct` is the product with which the edition begins.
        const Screen table[] = {
            {STATE_ProductSelection, AREA_None, OwnTitle | NoDashboard | Offline, {}, StartProduct},
            {STATE_Login, AREA_None, Login, {}, StartProduct},
            {STATE_LoginMidway, AREA_None, Login, "State.Login"_L1},
            {STATE_PasswordLost, AREA_None, Login | OwnWayOut},
            {STATE_LoginDemo, AREA_None, Login | OwnWayOut, "State.Login"_L1},
            {STATE_AGB, AREA_None, Gate},
            {STATE_DataPrivacy, AREA_None, Gate},
            {STATE_QMVUpgrade, AREA_None, Gate},
            {STATE_NVQMVUpgrade, AREA_None, Gate, {}, PRODUCT_BGQ},
            {STATE_MediaItemCache, AREA_None, MediaGate},
            {STATE_StartScreen, AREA_None, Start | StartMenu | SchoolStart | Offline, {}, PRODUCT_TARNWICK},
            {STATE_CalendarStartScreen, AREA_None, Start | StartMenu | SchoolStart | NoDashboard,
             "State.StartScreen"_L1, PRODUCT_TARNWICK},
            {STATE_Register, AREA_None},
            {STATE_Statistic, AREA_None},
            {STATE_StatisticExamResult, AREA_None},
            {STATE_VotingWithBlendedLearning, AREA_None},
            {STATE_Calendar, AREA_None},
            {STATE_TheoryLesson, AREA_None, NamedByTheWay},
            {STATE_Documents, AREA_None, NamedByTheWay, "Command.Document.Folder"_L1},
            {STATE_UploadDocuments, AREA_None, NamedByTheWay},
            {STATE_ProfessionalDriverNews,
             AREA_None,
             Start | NoDashboard,
             {},
             PRODUCT_ProfessionalDriverNews},
            {STATE_FacebookConnect, AREA_None, Login},
            {STATE_ChangesInfo, AREA_None, Gate},
            {STATE_GuidedStatus, AREA_Main, Offline},
            {STATE_TheoryLessonSelection, AREA_Main},
            {STATE_FinalStep, AREA_Main, Offline},
            {STATE_TheoryTraining, AREA_Main, Offline},
            {STATE_PracticalModules, AREA_Praxis, Training, "State.Praxis"_L1},
            {STATE_PracticalModule, AREA_Praxis, Busy, "InteractiveElementMenu.PracticalModules"_L1},
            {STATE_PerceptionQuestions, AREA_Praxis, Training, "State.Praxis"_L1},
            {STATE_PerceptionQuestion, AREA_Praxis, Busy, "InteractiveElementMenu.PerceptionQuestions"_L1},
            {STATE_BreakingDistance, AREA_Praxis, {}, "InteractiveElementMenu.BreakingDistance"_L1},
            {STATE_RightOfWaySituation, AREA_Praxis, {}, "InteractiveElementMenu.RightOfWaySituations"_L1},
            {STATE_PracticalPackages, AREA_Praxis, Training, "State.Praxis"_L1},
            {STATE_PracticalPackage, AREA_Praxis, Busy, "InteractiveElementMenu.PracticalPackages"_L1},
            {STATE_360Videos, AREA_Praxis, {}, "State.Praxis"_L1},
            {STATE_Roadlens, AREA_Praxis, {}, "State.Praxis"_L1},
            {STATE_AdditionalTraining, AREA_Additional, Training | Offline},
            {STATE_bGQ_AdditionalTraining, AREA_Additional, Offline},
            {STATE_BKF_AdditionalTraining, AREA_Additional, Offline},
            {STATE_Question, MainUnlessSet, Practice | Busy | Offline},
            {STATE_ExamSimulation, MainUnlessSet, Exam | Offline},
            {STATE_ExamSimulationRUZ, MainUnlessSet, Exam | Offline},
            {STATE_ExamSimulationResult, MainUnlessSet, ExamResult | NamedByTheWay | Offline},
            {STATE_PracticeByKnowledge, MainUnlessSet, Offline, COMMAND_PracticeByKnowledge},
            {STATE_PracticeByTopics, MainUnlessSet, Offline | TopicChoice, COMMAND_PracticeByTopics},
            {STATE_PracticeByQuestionnaire, MainUnlessSet, Offline, COMMAND_PracticeByQuestionnaire},
            {STATE_FlashCard, MainUnlessSet, Offline | TopicFilter},
            {STATE_VariantTrainer, MainUnlessSet, Offline | Variants},
            {STATE_AnimationTrainer, MainUnlessSet, Offline | Films},
            {STATE_NumericTrainer, MainUnlessSet, Offline | Numbers},
            {STATE_RoadSignTrainer, MainUnlessSet, Offline | RoadSigns},
            {STATE_PictureTrainer, MainUnlessSet, Offline | Pictures},
            {STATE_ChangedQuestionTrainer, MainUnlessSet, Offline | Changes, COMMAND_ChangedQuestions},
            {STATE_QuestionSearch, Same, Offline},
            {STATE_QuestionView, Same, Practice | Offline, "General.Result"_L1},
            {STATE_SyncBookPageSelection, Same, {}, "Command.Ebook"_L1},
            {STATE_EbookSelection, Same},
            {STATE_Ebook, Same},
            {STATE_AudioBook, Same},
            {STATE_VideoList, Same},
            {STATE_EvalStatus, Same},
            {STATE_EvalQuestion, Same, Busy},
            {STATE_EvalAward, Same},
            {STATE_Questionnaire, Same},
            {STATE_EducationalBook, Same},
            {STATE_EbookChapterSelection, Same},
            {STATE_TheoryInstruction, Same},
            {STATE_FurtherTraining, AREA_ProfessionalDriver, Start | OwnTitle | NoDashboard,
             COMMAND_FurtherTraining, PRODUCT_EUBKF},
            {STATE_bGQ_StartScreen, AREA_ProfessionalDriver, Start | StartMenu | Offline,
             "State.StartScreen"_L1, PRODUCT_BGQ},
            {STATE_bGQ_PracticeByTopics, AREA_ProfessionalDriver, Offline | TopicChoice,
             COMMAND_bGQ_PracticeByTopics},
            {STATE_bGQ_SingleChoiceTrainer, AREA_ProfessionalDriver,
             Offline | TopicFilter | SingleChoice | MultipleChoice, COMMAND_bGQ_MultipleChoiceTrainer},
            {STATE_bGQ_OpenQuestionsTrainer, AREA_ProfessionalDriver, Offline | TopicFilter | OpenQuestions,
             COMMAND_bGQ_OpenQuestionsTrainer},
            {STATE_bGQ_ChangedQuestionsTrainer, AREA_ProfessionalDriver, Offline | Changes,
             COMMAND_bGQ_ChangedQuestionsTrainer},
            {STATE_bGQ_ExamSimulation, AREA_ProfessionalDriver, Exam | Offline},
            {STATE_BKF_StartScreen, AREA_ProfessionalDriver, Start | StartMenu | Offline,
             "State.StartScreen"_L1, PRODUCT_BKF},
            {STATE_BKF_PracticeByTopics, AREA_ProfessionalDriver, Offline | TopicChoice,
             COMMAND_BKF_PracticeByTopics},
            {STATE_BKF_SingleChoiceTrainer, AREA_ProfessionalDriver, Offline | TopicFilter | SingleChoice,
             COMMAND_BKF_SingleChoiceTrainer},
            {STATE_BKF_OpenQuestionsTrainer, AREA_ProfessionalDriver, Offline | TopicFilter | OpenQuestions,
             COMMAND_BKF_OpenQuestionsTrainer},
            {STATE_BKF_ExamSimulation, AREA_ProfessionalDriver, Exam | Offline},
            {STATE_EbookTraining, AREA_ProfessionalDriver},
        };
        QHash<QString, Screen> result;
        for (const Screen &screen : table)
            result.insert(screen.state, screen);
        return result;
    }();
    return screens;
}

} // namespace

const Screen *Screen::find(const QString &state)
{
    const auto found = screens().constFind(state);
    return found == screens().constEnd() ? nullptr : &*found;
}

bool Screen::is(const QString &state, Traits traits)
{
    const Screen *screen = find(state);
    return screen && screen->traits & traits;
}

QString Screen::titleKey(const QString &state)
{
    const Screen *screen = find(state);
    return screen && !screen->title.isNull() ? QString(screen->title) : "State."_L1 + state;
}
