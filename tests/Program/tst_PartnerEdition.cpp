/*
 * Runs the program with the application key of one edition and checks its texts, a complete exam
 * and a log-off in the middle of an exam. initTestCase starts the program and logs in; the tests
 * then share that program and call logIn again whenever they have logged off. beginExam leads from
 * the training screen to the first question, and answerRightly deals with whichever kind of
 * question is current. The exam statistic carries over from test to test, so their order matters.
 */
#include <QTest>

#include "Base/TestXml.h"
#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "ExamSimulationContainer.h"
#include "ExamSimulationStatistic.h"
#include "IQuestion.h"
#include "MCQuestionVariant.h"
#include "MultipleChoiceAnswer.h"
#include "NumericQuestionVariant.h"
#include "PopUpStack.h"
#include "QuestionView.h"
#include "ResponseHandlers.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "TextField.h"

using namespace Qt::StringLiterals;

namespace {

StringTableContainer &texts()
{
    return SessionData::stringTable();
}

ExamSimulationContainer &exam()
{
    return SessionData::examSimulation();
}

} // namespace

/// The whole program as the partner's students have it, on a phone.
class tst_PartnerEdition : public QObject
{
    Q_OBJECT

    static constexpr int Long = RunningProgram::Long;

    // Expects the program to be on its way to the log-in screen. Every step waits for its state,
    // as the next tap needs the new screen.
    void logIn()
    {
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
        m_program.logIn(u"partner"_s, u"partner"_s);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_MediaItemCache, Long);
        QVERIFY(m_program.tap(u"MediaItemCache.Skip"_s));
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);
        // The tests look for English words, so the language is set again after each log-in,
        // whatever an earlier test has chosen.
        texts().setActiveLanguageKey(u"EN"_s);
    }

    // Null while no part of that name and type is on the screen, which is why callers wait for it
    // before they use it.
    template <typename T>
    T *part(const char *name)
    {
        return ComponentTest::part<T>(m_program.window(), name);
    }

    void beginExam()
    {
        StatusManager::instance().goToState(Enum::STATE_TheoryTraining);
        QVERIFY(m_program.tap(u"BasicMenu.TestSimulation"_s));
        QVERIFY(m_program.tapNamed(u"Full exam B"_s));
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_ExamSimulationRUZ, Long);
        // A tap would not reach the question while something lies over it, so the helper returns
        // only when the way is free.
        QTRY_VERIFY_WITH_TIMEOUT(!PopUpStack::instance().isPopUpVisible() && !m_program.isCovered(), Long);
    }

    /// The exam asks questions of all kinds.
    void answerRightly()
    {
        IQuestionVariant *variant = exam().currentQuestion()->currentVariant();
        if (variant->showVideo()) {
            // Sets the number of starts to its maximum instead of playing the video, and then
            // opens the question itself.
            variant->setVideoStarted(QuestionView::MaxVideoStarts);
            QVERIFY(m_program.tap(u"Question.ShowQuestion"_s));
        }
        if (const auto *numbers = qobject_cast<NumericQuestionVariant *>(variant)) {
            // Numeric questions have up to two inputs here; the arrays hold no more.
            const double right[]{numbers->correctAnswer1(), numbers->correctAnswer2()};
            const char *inputs[]{"tiNumericAnswer1", "tiNumericAnswer2"};
            for (int i = 0; i < numbers->answerCount(); ++i) {
                QTRY_VERIFY_WITH_TIMEOUT(part<TextField>(inputs[i]), Long);
                // QString::number writes a point and drops needless zeros: 7.5 becomes "7.5" and
                // 50.0 becomes "50".
                part<TextField>(inputs[i])->setText(QString::number(right[i]));
            }
            return;
        }
        // What is not numeric has to be a choice question, because the result of the cast is used
        // without a check.
        const auto *choice = qobject_cast<MCQuestionVariant *>(variant);
        const QByteArray kind =
            exam().currentQuestion()->type() == Enum::QUESTIONTYPE_SingleChoice ? "sc" : "mc";
        for (int i = 0; i < choice->answerCount(); ++i) {
            // Names count from 1 and bits from 0: the second answer of a multiple choice question
            // is "mcAnswer2" and belongs to bit 1.
            const QByteArray name = kind + "Answer" + QByteArray::number(i + 1);
            QTRY_VERIFY_WITH_TIMEOUT(part<MultipleChoiceAnswer>(name), Long);
            // The shift binds tighter than the &. With a mask of 5, binary 101, the first and
            // third answers are clicked.
            if (choice->correctAnswer() & 1 << i)
                part<MultipleChoiceAnswer>(name)->click();
        }
    }

private slots:
    void initTestCase()
    {
        // The key has to be there before start(), so that the program comes up as this edition.
        SessionData::config().loadFromApplicationParameters(
            {{u"applicationKey"_s, Enum::ApplicationKey_BDLZ}});
        m_program.start();
        logIn();
    }

    /// The edition has words of its own, and takes newer ones from the service.
    void readsTheTextsOfTheEdition()
    {
        QCOMPARE(texts().getText(u"General.Class"_s), u"Category"_s);
        QCOMPARE(texts().getTextByLanguage(u"General.Class"_s, u"IT"_s), u"Categoria"_s);
        // Hands the parser a table as the service would send it, with one changed text.
        ResponseHandlers::parseEntry(
            Enum::RESPONSETYPE_StringTable,
            TestXml("<StringTable LanguageKey='EN' QMV='12' Revision='2'>"
                    "<StringTableText Key='General.Class'>Licence</StringTableText></StringTable>"));
        StatusManager::instance().returnToLogin();
        logIn();
        QCOMPARE(texts().getText(u"General.Class"_s), u"Licence"_s);
        // A text that the newer table does not mention keeps its former words.
        QCOMPARE(texts().getText(u"ExamResult.Class"_s), u"Category"_s);
    }

    void passesAnExamInTwoLanguages()
    {
        // The reference stays in use across the log-off below, so it shows what the same container
        // holds afterwards.
        const auto &results = SessionData::examSimulationStatistic();
        beginExam();
        const int count = exam().count();
        QCOMPARE(count, 30);
        for (int i = 0; i < count; ++i) {
            QCOMPARE(exam().currentIndex(), i);
            answerRightly();
            // With 30 questions this is index 15, so the label must read "Domanda 16". The
            // question is answered before the switch, and countAnswered() at the end shows that
            // the answer has survived it.
            if (i == count / 2) {
                QVERIFY(m_program.tapNamed(u"English"_s));
                QVERIFY(m_program.tapNamed(u"Italiano"_s));
                QTRY_COMPARE(part<QQuickItem>("lblPosition")->property("text").toString(),
                             u"Domanda %1"_s.arg(i + 1));
            }
            QVERIFY(m_program.tap(u"Command.Next"_s));
        }
        QCOMPARE(exam().countAnswered(), count);
        QVERIFY(m_program.tap(u"RORU.Finish"_s));
        QVERIFY(m_program.tap(u"MessageBox.Yes"_s));
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_ExamSimulationResult, Long);
        QCOMPARE(results.countPassedExam(), 1);

        // The service comes to the same result.
        QTRY_VERIFY_WITH_TIMEOUT(!m_program.isCovered(), Long);
        StatusManager::instance().returnToLogin();
        logIn();
        // Still one: the exam counted before the log-off must not be added a second time by the
        // log-in.
        QCOMPARE(results.countExam(), 1);
        QCOMPARE(results.countPassedExam(), 1);
    }

    /// The account may have ended elsewhere, whatever the student is doing.
    void outlivesALogOffInTheExam()
    {
        // Earlier tests may have left exams in the statistic, so the number is compared with this
        // one and not with 0.
        const int before = SessionData::examSimulationStatistic().countExam();
        beginExam();
        answerRightly();
        QVERIFY(m_program.tap(u"Command.Next"_s));
        answerRightly();
        QVERIFY(m_program.tapNamed(u"English"_s));
        // The list of languages is open and the second answer is not confirmed yet when the
        // log-off comes.
        QVERIFY(part<QQuickItem>("grpLanguages"));
        StatusManager::instance().returnToLogin();
        // Checked without waiting, since the exam has to end within the call.
        QVERIFY(!exam().running());
        logIn();
        QCOMPARE(SessionData::examSimulationStatistic().countExam(), before);

        // The choice of the exam goes with its student, too.
        StatusManager::instance().goToState(Enum::STATE_TheoryTraining);
        QVERIFY(m_program.tap(u"BasicMenu.TestSimulation"_s));
        QTRY_VERIFY_WITH_TIMEOUT(PopUpStack::instance().isPopUpVisible(), Long);
        StatusManager::instance().returnToLogin();
        logIn();
        QVERIFY(!PopUpStack::instance().isPopUpVisible());

        beginExam();
        // Nothing of the interrupted exam may turn up in the new one.
        QCOMPARE(exam().countAnswered(), 0);
        QVERIFY(m_program.tap(u"RORU.Finish"_s));
        QVERIFY(m_program.tap(u"MessageBox.Yes"_s));
        // An exam finished without any answer leads back to the training screen, not to a result.
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_TheoryTraining, Long);
    }

private:
    RunningProgram m_program;
};

QTEST_MAIN(tst_PartnerEdition)
#include "tst_PartnerEdition.moc"
