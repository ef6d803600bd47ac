#include <QTest>

#include "Enum.h"
#include "PracticeQuestionContainer.h"
#include "ScreenTexts.h"
#include "TestEdition.h"

using namespace Qt::StringLiterals;

class TestScreenTexts : public QObject
{
    Q_OBJECT

private slots:
    void cleanup()
    {
        StatusManager::instance().clearStates();
        SessionData::practiceQuestions().cleanup();
        setEdition({});
    }

    void namesTheScreens_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<QStringList>("states");
        QTest::addColumn<int>("practice");
        QTest::addColumn<QString>("title");
        QTest::addColumn<QString>("back");
        const auto row = [](const char *name, const QString &edition, const QStringList &states, int practice,
                            const QString &title, const QString &back) {
            QTest::newRow(name) << edition << states << practice << title << back;
        };
        using namespace Enum;
        const QStringList question{STATE_StartScreen, STATE_PracticeByTopics, STATE_Question};
        row("its own name", {}, {STATE_StartScreen, STATE_TheoryTraining}, PRACTICE_Topic,
            u"[State.TheoryTraining]"_s, u"Tarnwick"_s);
        row("a command's name", {}, {STATE_TheoryTraining, STATE_PracticeByTopics}, PRACTICE_Topic,
            u"[Command.PracticeByTopics]"_s, u"[State.TheoryTraining]"_s);
        row("the way back to a trainer", {}, {STATE_RightOfWaySituation, STATE_VotingWithBlendedLearning},
            PRACTICE_Topic, u"[State.VotingWithBlendedLearning]"_s,
            u"[InteractiveElementMenu.RightOfWaySituations]"_s);
        row("a question is named after where it came from", {}, question, PRACTICE_Topic,
            u"[Command.PracticeByTopics]"_s, u"[State.TheoryTraining]"_s);
        row("a difficult question", {}, question, PRACTICE_DifficultQuestions,
            u"[BasicMenu.DifficultQuestion]"_s, u"[State.TheoryTraining]"_s);
        row("a question of the learning path", {}, {STATE_StartScreen, STATE_Question},
            PRACTICE_GuidedLearnPath, u"[State.LearnPath]"_s, u"Tarnwick"_s);
        row("the product in the student's language", u"ZUKT"_s, {STATE_StartScreen, STATE_TheoryTraining},
            PRACTICE_Topic, u"[State.TheoryTraining]"_s, u"[Command.Tarnwick]"_s);
        row("no way back in the partner edition", u"BDLZ"_s, {STATE_StartScreen, STATE_Documents},
            PRACTICE_Topic, u"[Command.Document.Folder]"_s, {});
    }
    void namesTheScreens()
    {
        QFETCH(QString, edition);
        QFETCH(QStringList, states);
        QFETCH(int, practice);
        setEdition(edition);
        for (const QString &state : states)
            StatusManager::instance().goToState(state);
        SessionData::practiceQuestions().initialize(practice);
        QTEST(ScreenTexts::currentStateName(), "title");
        QTEST(ScreenTexts::previousStateName(), "back");
    }
};

QTEST_GUILESS_MAIN(TestScreenTexts)
#include "tst_ScreenTexts.moc"
