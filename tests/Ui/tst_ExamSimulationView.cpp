#include <QAccessible>
#include <QSignalSpy>
#include <QTest>

#include "Base/TestXml.h"
#include "BaseEdition.h"
#include "DeviceCapabilities.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "ExamClass.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "ExamSimulationHeaderBar.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "GetText.h"
#include "Guide.h"
#include "IQuestion.h"
#include "LearningService.h"
#include "MultipleChoiceAnswer.h"
#include "NumericQuestionVariant.h"
#include "PopUpStack.h"
#include "PracticeData.h"
#include "PracticeDataContainer.h"
#include "QuestionCacheContainer.h"
#include "RequestManager.h"
#include "ScreenReader.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "ShareBox.h"
#include "Skin.h"
#include "SocialManager.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "TextField.h"
#include "UiTest.h"
#include "VariationBar.h"
#include "Viewer.h"

#include <algorithm>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

ExamSimulationContainer &run()
{
    return SessionData::examSimulation();
}

FlashCard &cards()
{
    return SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
}

/// What the start screen tells of the exams and the questions.
QStringList learningState()
{
    const ExamSimulationStatistic &exams = SessionData::examSimulationStatistic();
    QStringList state{QString::number(exams.countExam()), QString::number(exams.countPassedExam()),
                      QString::number(exams.status()), QString::number(cards().difficultCount())};
    for (const auto &question : SessionData::getQuestionsByProductId(Enum::PRODUCT_TARNWICK).questionList()) {
        const auto card = cards().getQuestion(question->questionId());
        state += QString::number(card->box()) + (card->isLastAnswerCorrect() ? u'+' : u'-');
    }
    return state;
}

/// A student who takes an exam.
class Exam : public UiTest
{
public:
    explicit Exam(bool phone = false, bool isBaseEdition = false) : UiTest(phone)
    {
        if (isBaseEdition)
            wearBaseEdition(*this, phone);
        DeviceCapabilities::device.hasTouchscreen = true;
        showScreen(Enum::STATE_StartScreen);
        showScreen(Enum::STATE_ExamSimulation);
        settle();
    }
    ~Exam()
    {
        DeviceCapabilities::device.hasTouchscreen = false;
        ElapsedClock::setClock({});
    }

    /// Another exam, in place of the one that the service has composed.
    void begin(const QByteArray &questions)
    {
        const auto exam = std::make_shared<ExamSimulationCompilation>(
            1,
            TestXml("<Exam ExamSimulationId='chosen'><C LicenseClassKey='G'>" + questions + "</C></Exam>"));
        run().initialize(Enum::PRACTICE_ExamSimulation);
        run().startExam(SessionData::practiceData().startExamData(Enum::PRACTICE_ExamSimulation, exam),
                        {.switchTo = true});
        settle();
    }
    QString skinState()
    {
        frame();
        const QQuickItem *item = part<QQuickItem>("btnNext");
        while (item && !qobject_cast<const Skin *>(item))
            item = item->parentItem();
        return item ? static_cast<const Skin *>(item)->currentState() : QString();
    }
    /// Pictures that do not come keep no exam waiting.
    void settle()
    {
        QTRY_VERIFY((finishImages(), frame(),
                     part<PushButton>("btnNext") && !popUps().isPopUpVisible() && !isCovered()));
    }
    void waitForState(const QString &state)
    {
        QTRY_COMPARE_WITH_TIMEOUT((frame(), StatusManager::instance().currentState()), state, 10000);
        frame();
    }
    void tapPart(const char *name)
    {
        QTRY_VERIFY((frame(), !isCovered()));
        picture(); // has everything in its place
        auto *item = part<QQuickItem>(name);
        QVERIFY2(item, name);
        tap(item);
    }

    void answer(bool rightly)
    {
        const auto question = run().currentQuestion();
        IQuestionVariant *variant = question->currentVariant();
        if (variant->showVideo()) {
            variant->setVideoStarted(5);
            frame();
            tapPart("btnShowQuestion");
        }
        if (question->type() == Enum::QUESTIONTYPE_Numeric) {
            const auto *numbers = static_cast<const NumericQuestionVariant *>(variant);
            type("tiNumericAnswer1", rightly ? numbers->correctAnswer1() : 1);
            if (numbers->answerCount() > 1)
                type("tiNumericAnswer2", numbers->correctAnswer2());
            return;
        }
        // On phones they may have to be scrolled to, hence no taps.
        QList<MultipleChoiceAnswer *> right, wrong;
        for (const char *name : {"mcAnswer1", "mcAnswer2", "mcAnswer3", "mcAnswer4"}) {
            if (auto *answer = part<MultipleChoiceAnswer>(name))
                (answer->correctAnswer() ? right : wrong) += answer;
        }
        if (!rightly)
            return (wrong.isEmpty() ? right : wrong).first()->click();
        for (MultipleChoiceAnswer *answer : std::as_const(right))
            answer->click();
    }
    void logInAgain()
    {
        StatusManager::instance().returnToLogin();
        RequestManager::instance().performLogin(LearningService::DemoLogin, LearningService::DemoLogin,
                                                false);
        waitForState(Enum::STATE_StartScreen);
    }

    void finishImages()
    {
        while (!images().queue.isEmpty())
            images().finishNext(false);
    }
    QStringList typed()
    {
        return {part<TextField>("tiNumericAnswer1")->text(), part<TextField>("tiNumericAnswer2")->text()};
    }
    void type(const char *input, double number)
    {
        tapPart(input);
        auto *field = part<TextField>(input);
        field->insertText(QString::number(number));
        if (Guide::instance().isPhone())
            field->pressEnter();
        frame();
    }
};

/// A platform with the social network.
class SharedResults : public SocialManager
{
public:
    SharedResults() { StatusManager::instance().setSocial(*this); }
    ~SharedResults()
    {
        static SocialManager none;
        StatusManager::instance().setSocial(none);
    }
    bool isFacebookSupported() const override { return true; }
    void showFacebookShareDialog(const QString &url) override { shared += url; }

    QStringList shared;
};

} // namespace

class TestExamSimulationView : public QObject
{
    Q_OBJECT

private:
    /// The partner's students can tell their friends, where there is a way to.
    static void sharesASuccess(Exam &t)
    {
        setEdition(Enum::ApplicationKey_HJMV);
        const auto isOffered = [&t] {
            t.show("ExamSimulationResultView {}");
            t.frame();
            return t.popUps().isPopUpVisible();
        };
        SessionData::settings().set(u"URI.Share"_s, u"https://school.example/{0}?language={1}"_s);
        QVERIFY(!isOffered());
        SharedResults network;
        QVERIFY(isOffered());
        const QPointer<ShareBox> box = t.popUps().findChild<ShareBox *>();
        t.tapPart("btnFacebookShare");
        QCOMPARE(network.shared, {u"https://school.example/Facebook.Exam?language=EN"_s});
        QTRY_VERIFY((t.frame(), !box));
        QVERIFY(isOffered());
        t.tapPart("btnCancel");
        QTRY_VERIFY((t.frame(), !t.popUps().isPopUpVisible()));
        QCOMPARE(network.shared.size(), 1);
    }

private slots:
    void takesAnExam_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<int>("wrongCount");
        QTest::addColumn<QString>("result");
        QTest::newRow("passed on a tablet") << false << 1 << u"passed"_s;
        QTest::newRow("failed on a phone") << true << 30 << u"notPassed"_s;
    }
    void takesAnExam()
    {
        QFETCH(bool, phone);
        QFETCH(int, wrongCount);
        Exam t(phone);
        const int examCount = SessionData::examSimulationStatistic().countExam();
        const QList<qint64> marked = cards().getDifficultQuestionList();
        const QSet<qint64> difficult(marked.begin(), marked.end());
        QVERIFY(!difficult.isEmpty());
        QCOMPARE(run().countMarked(), 0);
        for (int i = 0; i < run().count(); ++i) {
            QVERIFY(!t.part<TouchButton>("btnFinish"));
            t.answer(i >= wrongCount);
            t.tapPart("btnNext");
        }
        QCOMPARE(run().countAnswered(), run().count());
        t.tapPart("btnFinish");
        t.tapPart("btnYes");
        t.waitForState(Enum::STATE_ExamSimulationResult);
        QTEST(static_cast<Skin *>(t.part<QQuickItem>("lblResult")->parentItem())->currentState(), "result");
        QCOMPARE(SessionData::examSimulationStatistic().countExam(), examCount + 1);
        // Who takes the exam for many classes scrolls them above the button.
        const QQuickItem *list = t.part<QQuickItem>("cntClassResults")->parentItem()->parentItem();
        const auto *button = t.part<QQuickItem>("btnShowQuestions");
        QVERIFY(list->mapToScene({0, list->height()}).y() <= button->mapToScene({}).y());

        t.tapPart("btnShowQuestions");
        t.settle();
        QVERIFY(!t.part<TouchButton>("btnFinish"));
        QVERIFY(run().currentQuestion()->currentVariant()->answered());
        t.tapPart("btnCancel");
        t.waitForState(Enum::STATE_ExamSimulationResult);

        const QList<qint64> stillMarked = cards().getDifficultQuestionList();
        QCOMPARE(QSet<qint64>(stillMarked.begin(), stillMarked.end()), difficult);
        QVERIFY(StatusManager::instance().back());
        t.waitForState(Enum::STATE_StartScreen);
        const QStringList state = learningState();
        t.logInAgain();
        QCOMPARE(learningState(), state);
    }

    void takesAnExamInTheBaseEdition_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void takesAnExamInTheBaseEdition()
    {
        QFETCH(bool, phone);
        Exam t(phone, true);
        const int examCount = SessionData::examSimulationStatistic().countExam();
        for (int i = 0; i < run().count(); ++i) {
            t.answer(true);
            t.tapPart("btnNext");
        }
        QCOMPARE(run().countCorrectAnswered(), run().count());
        QVERIFY(!t.part<QQuickItem>("cntRemainingTasks"));
        t.tapPart("btnReference");
        QVERIFY(t.popUps().isPopUpVisible());
        t.tapPart("btnOk");
        t.settle();
        t.tapPart("btnFinish");
        t.tapPart("btnYes");
        t.waitForState(Enum::STATE_ExamSimulationResult);
        QCOMPARE(SessionData::examSimulationStatistic().countExam(), examCount + 1);

        t.tapPart("btnShowQuestions");
        t.settle();
        QVERIFY(!t.part<PushButton>("btnReference"));
        t.tapPart("btnFinish");
        t.waitForState(Enum::STATE_ExamSimulationResult);

        sharesASuccess(t);
    }

    /// As the numbers below it do.
    void countsTheQuestionsOfEachClass()
    {
        Exam t(false, true);
        QSignalSpy said(&ScreenReader::instance(), &ScreenReader::said);
        QAccessible::setActive(true);
        run().setCurrentExamClass(run().examClassList().last());
        t.settle();
        QVERIFY(run().currentIndex() > 0);
        QCOMPARE(t.part<QQuickItem>("lblTask")->property("text").toString(), u"Question 1"_s);
        QTRY_VERIFY((t.frame(), !said.isEmpty()));
        QVERIFY(said.first().first().toString().startsWith("Question 1. "_L1));
    }

    /// As in the row of its class, a question without an answer costs its points in the sum.
    void sumsUpWhatTheClassesCount()
    {
        Exam t(false, true);
        t.begin("<Q QuestionId='1102'/>");
        run().finishExamSimulation();
        t.waitForState(Enum::STATE_ExamSimulationResult);
        QCOMPARE(t.part<QQuickItem>("lblSummaryErrorPointsValue")->property("text").toString(), u"4"_s);
    }

    /// An exam leaves the place of a missing picture empty. Who looks through it reads that there is none.
    void tellsOfMissingPicturesAfterwards()
    {
        Exam t;
        DeviceCapabilities::device.hasTouchscreen = false;
        t.begin("<Q QuestionId='2104'/>");
        QVERIFY(!t.part<VariationBar>("variationOverlay"));
        run().finishExamSimulation();
        t.waitForState(Enum::STATE_ExamSimulationResult);
        t.tapPart("btnShowQuestions");
        t.settle();
        QCOMPARE(t.part<VariationBar>("variationOverlay")->skin()->currentState(), u"noImageInfo"_s);
    }

    /// On a slow line the student may tap the notice away that counts the pictures.
    void opensAgainAfterItsNoticeWasClosed_data()
    {
        QTest::addColumn<QString>("button");
        QTest::addColumn<int>("question");
        QTest::newRow("next part") << u"btnContinue"_s << 1105;
        QTest::newRow("review") << u"btnShowQuestions"_s << 1102;
    }
    void opensAgainAfterItsNoticeWasClosed()
    {
        QFETCH(QString, button);
        QFETCH(int, question);
        Exam t;
        const auto questions = [](std::initializer_list<int> ids) {
            QByteArray list;
            for (const int id : ids)
                list += "<Q QuestionId='" + QByteArray::number(id) + "'/>";
            return list;
        };
        const auto parts = std::make_shared<ExamSimulationCompilation>(
            1, TestXml("<Exam ExamSimulationId='parts'><C LicenseClassKey='G'>" +
                       questions({1102, 1103, 1104, 1106}) +
                       "</C><C LicenseClassKey='B' LicenseClass='2' ExamSimulationPartIndex='1'>" +
                       questions({1105, 1107, 1108, 1101}) + "</C></Exam>"));
        run().initialize(Enum::PRACTICE_ExamSimulation);
        run().startExam(SessionData::practiceData().startExamData(Enum::PRACTICE_ExamSimulation, parts),
                        {.switchTo = true});
        t.settle();
        run().finishExamSimulation();
        t.waitForState(Enum::STATE_ExamSimulationResult);

        t.tapPart(button.toLatin1());
        QTRY_VERIFY((t.frame(), t.popUps().isPopUpVisible()));
        t.popUps().closeTopMostPopUp();
        QTRY_VERIFY((t.frame(), !t.popUps().isPopUpVisible()));
        QVERIFY(StatusManager::instance().back());
        QCOMPARE(t.messages(), {getText(u"Question.AbortMultipartExam"_s)});
        t.tapPart("btnNo");
        QTRY_VERIFY((t.frame(), !t.popUps().isPopUpVisible()));

        t.tapPart(button.toLatin1());
        ElapsedClock::setClock([later = ElapsedClock::now() + 10min] { return later; });
        t.settle();
        QCOMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_ExamSimulation));
        QCOMPARE(run().currentQuestion()->questionId(), question);
        QCOMPARE(run().remainingTime(), run().timeLimit());
    }

    /// The question whether to finish counts the answer in sight, and so does the screen behind it.
    void countsTheAnswerInSight()
    {
        Exam t(false, true);
        const auto remaining = [&t] {
            return t.part<QQuickItem>("lblRemainingTasks")->property("text").toString();
        };
        const int count = run().count();
        QCOMPARE(remaining(), getText(u"RORU.WarningTasks"_s, count));
        t.answer(true);
        t.tapPart("btnFinish");
        t.tapPart("btnNo");
        QCOMPARE(remaining(), getText(u"RORU.WarningTasks"_s, count - 1));
    }

    /// What was still asked about the exam has no use any more, and must not touch the result.
    void endsWhenTheTimeIsUp_data()
    {
        QTest::addColumn<QString>("command");
        QTest::newRow("finish") << u"btnFinish"_s;
        QTest::newRow("cancel") << u"btnCancel"_s;
    }
    void endsWhenTheTimeIsUp()
    {
        QFETCH(QString, command);
        Exam t;
        const int examCount = SessionData::examSimulationStatistic().countExam();
        t.answer(true);
        t.tapPart("btnPrev"); // to the last one
        t.answer(true);
        t.tapPart("btnNext");
        t.tapPart(command.toLatin1());
        QVERIFY(t.part<TouchButton>("btnYes"));
        ElapsedClock::setClock([late = ElapsedClock::now() + 2h] { return late; });
        t.waitForState(Enum::STATE_ExamSimulationResult);
        QTRY_VERIFY((t.frame(), !t.part<TouchButton>("btnYes")));
        t.tapPart("btnOk");
        QVERIFY(!t.popUps().isPopUpVisible());
        QCOMPARE(SessionData::examSimulationStatistic().countExam(), examCount + 1);
        const QStringList state = learningState();
        t.logInAgain();
        QCOMPARE(learningState(), state);
    }

    void asksNothingAboutAFilmAfterTheEnd()
    {
        Exam t;
        t.begin("<Q QuestionId='1102'/>");
        run().currentQuestion()->currentVariant()->setVideoStarted(1);
        t.frame();
        t.tapPart("btnShowQuestion");
        QVERIFY(t.part<TouchButton>("btnYes"));
        ElapsedClock::setClock([late = ElapsedClock::now() + 2h] { return late; });
        t.waitForState(Enum::STATE_ExamSimulationResult);
        QTRY_VERIFY((t.frame(), !t.part<TouchButton>("btnYes")));
    }

    /// The pictures of the review may never come.
    void opensNoReviewAfterTheStudentHasLeft()
    {
        Exam t;
        t.answer(true);
        t.tapPart("btnPrev");
        t.tapPart("btnNext");
        t.tapPart("btnFinish");
        t.tapPart("btnYes");
        t.waitForState(Enum::STATE_ExamSimulationResult);
        t.tapPart("btnShowQuestions");
        QVERIFY(t.popUps().isPopUpVisible());
        QVERIFY(StatusManager::instance().back());
        t.waitForState(Enum::STATE_StartScreen);
        t.waitUntilUncovered();
        t.finishImages();
        t.frame();
        QCOMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_StartScreen));
    }

    void goesOnAfterTheAppWasLeft()
    {
        Exam t;
        for (int i = 0; i < 3; ++i) {
            t.answer(true);
            t.tapPart("btnNext");
        }
        const qint64 next = run().currentQuestion()->questionId();
        const QStringList state = learningState();
        t.logInAgain();
        QCOMPARE(learningState(), state);
        QTRY_VERIFY((t.frame(), t.part<TouchButton>("btnYes")));
        t.tapPart("btnYes");
        t.settle();
        QCOMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_ExamSimulation));
        QCOMPARE(run().countAnswered(), 3);
        QCOMPARE(run().currentQuestion()->questionId(), next);
    }

    void keepsTheAnswerWhenTheStudentJumps()
    {
        Exam t;
        const auto first = run().currentQuestion();
        t.answer(true);
        QVERIFY(!first->currentVariant()->answered());
        t.tap(t.find(u"Question 12"_s));
        QCOMPARE(run().currentIndex(), 11);
        QVERIFY(first->currentVariant()->correct());
    }

    void keepsTheAnswerWhenThePhoneTurnsToAnotherApp()
    {
        Exam t;
        t.answer(true);
        QCOMPARE(run().currentExamData()->getAnsweredQuestionCount(false), 0);
        emit qGuiApp->applicationStateChanged(Qt::ApplicationSuspended);
        QCOMPARE(run().currentExamData()->getAnsweredQuestionCount(false), 1);
    }

    /// Nobody warns an app before its end.
    void keepsTheAnswerOnTheScreen()
    {
        Exam t;
        t.begin("<Q QuestionId='2101'/>");
        const auto countKept = [] { return run().currentExamData()->getAnsweredQuestionCount(false); };
        t.answer(true);
        t.tapPart("btnMark");
        QCOMPARE(countKept(), 1);
        // Who deletes it has given none.
        auto *input = t.part<TextField>("tiNumericAnswer1");
        input->setText({});
        QTRY_COMPARE(countKept(), 0);
        input->insertText(u"15"_s);
        QTRY_COMPARE(countKept(), 1);
    }

    void oneOfTwoNumbersIsThereAgain_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void oneOfTwoNumbersIsThereAgain()
    {
        QFETCH(bool, phone);
        Exam t(phone);
        const QByteArray questions("<Q QuestionId='2103'/><Q QuestionId='1106'/>");
        t.begin(questions);
        t.type("tiNumericAnswer1", 18);
        ElapsedClock::setClock([later = ElapsedClock::now() + 1min] { return later; });
        run().move(true);
        QCOMPARE(run().countAnswered(), 0);
        run().move(false);
        QCOMPARE(t.typed(), (QStringList{u"18"_s, QString()}));

        // The app has ended in the exam, and goes on with its record.
        const auto exam = run().currentExamData();
        run().initialize(Enum::PRACTICE_ExamSimulation);
        run().startExam(exam, {.switchTo = true});
        t.settle();
        QCOMPARE(t.typed(), (QStringList{u"18"_s, QString()}));
        t.type("tiNumericAnswer2", 36);
        run().move(true);
        QCOMPARE(run().countCorrectAnswered(), 1);
        run().move(false);
        t.part<TextField>("tiNumericAnswer2")->setText({});
        run().move(true);
        QCOMPARE(run().countAnswered(), 0);
        run().move(false);
        QCOMPARE(t.typed(), (QStringList{u"18"_s, QString()}));

        t.begin(questions);
        QCOMPARE(t.typed(), (QStringList{QString(), QString()}));
    }

    /// Whatever the mouse does meanwhile.
    void theNumberGoesOn_data()
    {
        QTest::addColumn<QByteArrayList>("taps");
        QTest::newRow("mark") << QByteArrayList{"btnMark"};
        QTest::newRow("cancel, no") << QByteArrayList{"btnCancel", "btnNo"};
    }
    void theNumberGoesOn()
    {
        QFETCH(QByteArrayList, taps);
        Exam t;
        t.begin("<Q QuestionId='2103'/>");
        auto *screen = t.part<QQuickItem>("btnNext");
        while (!qobject_cast<Viewer *>(screen))
            screen = screen->parentItem();
        t.popUps().setScreen(screen);
        t.type("tiNumericAnswer1", 1);
        for (const QByteArray &button : taps)
            t.tapPart(button);
        QTRY_VERIFY((t.frame(), !t.popUps().isPopUpVisible()));
        QTest::keyClick(&t.window(), Qt::Key_8);
        QCOMPARE(t.typed(), (QStringList{u"18"_s, QString()}));
    }

    void theKeyBesideAFieldEmptiesThatOne()
    {
        Exam t;
        t.begin("<Q QuestionId='2103'/>");
        t.type("tiNumericAnswer1", 18);
        t.type("tiNumericAnswer2", 36);
        t.tapPart("btnNumericDeleteAll");
        QCOMPARE(t.typed(), (QStringList{QString(), u"36"_s}));
    }

    void aClassSeesWhatWasRight_data()
    {
        QTest::addColumn<bool>("isBaseEdition");
        QTest::newRow("this edition") << false;
        QTest::newRow("the base edition") << true;
    }
    void aClassSeesWhatWasRight()
    {
        QFETCH(bool, isBaseEdition);
        Exam t(false, isBaseEdition);
        SessionData::config().set(u"presentationSystemMode"_s, u"1"_s);
        t.begin("<Q QuestionId='2201'/><Q QuestionId='2101'/>");
        const QStringList verdicts{u"MultipleChoiceAnsweredCorrect"_s, u"NumericAnsweredWrong"_s};
        for (int index = 0; index < verdicts.size(); ++index) {
            QCOMPARE(run().currentIndex(), index);
            t.answer(index == 0);
            t.tapPart("btnNext");
            QCOMPARE(t.skinState(), verdicts.at(index));
            t.tapPart("btnNext");
        }
        QCOMPARE(t.skinState(), verdicts.first());
    }

    void namesTheClassOfTheQuestionInSight()
    {
        Exam t;
        QCOMPARE(run().currentExamClass()->isBasicKnowledge(), true);
        QVERIFY(!t.part<QQuickItem>("lblClassInfo"));
        t.tapPart("btnPrev");
        QVERIFY(!run().currentExamClass()->isBasicKnowledge());
        QCOMPARE(t.part<QQuickItem>("lblClassInfo")->property("text").toString(), u"B"_s);
    }
};

QTEST_MAIN(TestExamSimulationView)
#include "tst_ExamSimulationView.moc"
