#include <QTest>

#include "Base/TestXml.h"
#include "BaseEdition.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "ExamSimulationView.h"
#include "IQuestion.h"
#include "IScreenServices.h"
#include "OpenQuestionVariant.h"
#include "PopUpStack.h"
#include "PracticeData.h"
#include "PracticeDataContainer.h"
#include "QuestionCacheContainer.h"
#include "QuestionTextContainer.h"
#include "SelfAssessmentControl.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

ExamSimulationContainer &run()
{
    return SessionData::examSimulation();
}

/// The questions of the exam, by id.
enum Id : qint64 { Single = 9001, Multiple, TwoPoints, SevenPoints, Unanswered };

OpenQuestionVariant *openAnswer(Id question)
{
    return qobject_cast<OpenQuestionVariant *>(
        SessionData::getQuestionsByProductId(Enum::PRODUCT_BGQ).getQuestion(question)->currentVariant());
}

/// A professional driver who takes an exam of two choice questions and three open ones.
class DriverExam : public UiTest
{
public:
    explicit DriverExam(bool phone = false) : UiTest(phone)
    {
        wearBaseEdition(*this, phone);
        showScreen(Enum::STATE_StartScreen);
        QByteArray texts;
        for (int id = Single; id <= Unanswered; ++id)
            texts += "<T QuestionId='" + QByteArray::number(id) +
                     "' QuestionText='Wie?' Answer1='Eins' Answer2='Zwei' Answer3='Drei'/>";
        SessionData::getQuestionTextsByProductId(Enum::PRODUCT_BGQ)
            .loadFromXML(TestXml("<L LanguageKey='DE'>" + texts + "</L>"));
        SessionData::getQuestionsByProductId(Enum::PRODUCT_BGQ)
            .loadFromXML(TestXml(
                "<L><Q QuestionId='9001' Type='0' WrongValue='3' AnswerCount='3' SingleChoiceAnswers='1'/>"
                "<Q QuestionId='9002' Type='1' WrongValue='4' AnswerCount='3' MultipleChoiceAnswers='3'/>"
                "<Q QuestionId='9003' Type='3' WrongValue='2'/><Q QuestionId='9004' Type='3' WrongValue='7'/>"
                "<Q QuestionId='9005' Type='3' WrongValue='5'/></L>"));
    }

    ~DriverExam() { ElapsedClock::setClock({}); }

    /// Begins the exam, or with a review mode looks at its answers.
    void start(double reviewMode = qQNaN())
    {
        if (qIsNaN(reviewMode)) {
            StatusManager::instance().goToState(Enum::STATE_bGQ_StartScreen);
            const auto exam = std::make_shared<ExamSimulationCompilation>(
                Enum::PRODUCT_BGQ,
                TestXml(
                    "<Exam ExamSimulationId='driver' TimeLimit='90' PointLimit='10' Label='Goods transport'>"
                    "<C LicenseClass='1' LicenseClassKey='Goods'><Q QuestionId='9001'/><Q QuestionId='9002'/>"
                    "<Q QuestionId='9003'/><Q QuestionId='9004'/><Q QuestionId='9005'/></C></Exam>"));
            record = SessionData::practiceData().startExamData(Enum::PRACTICE_ExamSimulation, exam);
            run().initialize(Enum::PRACTICE_ExamSimulation);
        } else {
            record->startReview();
            run().initialize(Enum::PRACTICE_bGQ_ExamSimulationReview);
            run().setReviewMode(reviewMode);
        }
        run().startbGQExam(record, {.switchTo = !qIsNaN(reviewMode)});
        QTRY_VERIFY((finishImages(), frame(), run().currentQuestion() && !isCovered()));
    }

    /// What the device would find after the app has ended now.
    QString storedAnswer(Id question) const
    {
        const PracticeDataQuestion *entry = std::as_const(*record).getQuestion(question);
        return entry && !entry->variantList().empty() ? entry->variantList().front().openAnswer() : QString();
    }
    void tapPart(const char *name)
    {
        QTRY_VERIFY((frame(), !isCovered()));
        picture(); // has everything in its place
        auto *item = part<QQuickItem>(name);
        QVERIFY2(item, name);
        tap(item);
    }
    void waitForState(const QString &state)
    {
        QTRY_COMPARE_WITH_TIMEOUT((finishImages(), frame(), StatusManager::instance().currentState()), state,
                                  10000);
        QTRY_VERIFY((finishImages(), frame(), !popUps().isPopUpVisible() && !isCovered()));
    }
    ExamSimulationView *screen()
    {
        QQuickItem *item = part<QQuickItem>("btnNext");
        while (item && !qobject_cast<ExamSimulationView *>(item))
            item = item->parentItem();
        return static_cast<ExamSimulationView *>(item);
    }
    QString skinState()
    {
        frame();
        const ExamSimulationView *view = screen();
        return view ? view->skin()->currentState() : QString();
    }

    std::shared_ptr<PracticeData> record;

private:
    /// Pictures that do not come keep no exam waiting.
    void finishImages()
    {
        while (!images().queue.isEmpty())
            images().finishNext(false);
    }
};

} // namespace

/// The exam simulation of professional drivers.
class TestDriverExam : public QObject
{
    Q_OBJECT

private slots:
    /// Who only looks at the answers has rated nothing, and can still do so.
    void storesThePointsOfTheStudent_data()
    {
        QTest::addColumn<int>("reviewMode");
        QTest::newRow("rating") << int(Enum::REVIEW_Rating);
        QTest::newRow("looking") << int(Enum::REVIEW_All);
    }
    void storesThePointsOfTheStudent()
    {
        QFETCH(int, reviewMode);
        DriverExam t;
        t.start();
        openAnswer(TwoPoints)->saveAnswer(u"So"_s);
        openAnswer(SevenPoints)->saveAnswer(u"So"_s);
        run().updateStatusContainer();
        t.show<SelfAssessmentControl>("SelfAssessmentControl {}");
        t.start(reviewMode);

        const auto shown = [&t] {
            QString points;
            for (const char *name :
                 {"btnPoints0", "btnPoints1", "btnPoints2", "btnPoints3", "btnPoints4", "btnPoints5"}) {
                if (const auto *button = t.part<SelfAssessmentButton>(name))
                    points += button->label() + (button->selected() ? u"!"_s : QString());
            }
            return points;
        };
        run().setCurrentIndex(2);
        t.frame();
        QCOMPARE(shown(), u"012"_s);
        t.tap(t.part<SelfAssessmentButton>("btnPoints1"));
        t.tap(t.part<SelfAssessmentButton>("btnPoints2"));
        QCOMPARE(shown(), u"012!"_s);
        // At once: the app may end now.
        const PracticeDataQuestion *entry = std::as_const(*t.record).getQuestion(TwoPoints);
        QCOMPARE(entry->studentRating(), 2.0);

        run().setCurrentIndex(3);
        t.frame();
        QCOMPARE(shown(), u"012345"_s);
        run().setCurrentIndex(2);
        t.frame();
        QCOMPARE(shown(), u"012!"_s);
        QVERIFY(!openAnswer(SevenPoints)->hasStudentRating());
        t.tap(t.part<PushButton>("btnInfo"));
        QVERIFY(t.popUps().isPopUpVisible());
    }

    void keepsLongAnswersWhole_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void keepsLongAnswersWhole()
    {
        QFETCH(bool, phone);
        DriverExam t(phone);
        t.start();
        QCOMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_bGQ_ExamSimulation));
        // Any number of answers can be right.
        for (const char *name : {"scAnswer1", "scAnswer2"})
            t.tapPart(name);
        t.tapPart("btnNext");
        QVERIFY(SessionData::getQuestionsByProductId(Enum::PRODUCT_BGQ)
                    .getQuestion(Single)
                    ->currentVariant()
                    ->answered());
        t.tapPart("btnNext");

        const QString text = u"First the load.\n\nThen the straps:\n- front\n- back"_s;
        t.part<TextArea>("txtTask")->insertText(text);
        // Without leaving the question: the app may end now.
        QTRY_COMPARE(t.storedAnswer(TwoPoints), text);
        QTRY_VERIFY((t.frame(), t.spoken().contains(u"2/5"_s)));
        t.part<TextArea>("txtTask")->insertText(u"!"_s);
        t.tapPart("btnNext");
        QCOMPARE(t.part<TextArea>("txtTask")->text(), QString());
        t.tapPart("btnPrev");
        QCOMPARE(t.part<TextArea>("txtTask")->text(), text + u'!');
        // Who deletes an answer has given none.
        t.part<TextArea>("txtTask")->setText(QString());
        QTRY_COMPARE(t.storedAnswer(TwoPoints), QString());
        t.tapPart("btnNext");
        t.tapPart("btnPrev");
        QCOMPARE(t.part<TextArea>("txtTask")->text(), QString());
        QCOMPARE(run().countAnswered(), 1);
        t.part<TextArea>("txtTask")->setText(text + u'!');
        t.tapPart("btnNext");
        t.tapPart("btnPrev");
        QVERIFY(!t.part<QQuickItem>("txtSolution"));
        QVERIFY2(t.spoken().contains(u"2/5"_s), qPrintable(t.spoken().join(u'|')));

        t.part<TextArea>("txtTask")->moveCaretToEnd();
        t.part<TextArea>("txtTask")->insertText(u"?"_s);
        auto *input = t.part<TextArea>("txtTask");
        input->forceActiveFocus();
        QInputMethodEvent composing(u" Done"_s, {});
        QCoreApplication::sendEvent(qGuiApp->focusObject(), &composing);
        ElapsedClock::setClock([late = ElapsedClock::now() + 2h] { return late; });
        t.frame();
        QCOMPARE(t.storedAnswer(TwoPoints), text + u"!? Done"_s);
    }

    void handsInRatesAndLooksBack_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void handsInRatesAndLooksBack()
    {
        QFETCH(bool, phone);
        DriverExam t(phone);
        t.start();
        const QString text = u"First the load.\n\nThen the straps."_s;
        for (const int index : {2, 3}) {
            run().setCurrentIndex(index);
            t.frame();
            t.part<TextArea>("txtTask")->insertText(text);
            run().saveCurrentAnswer();
        }
        t.tapPart("btnFinish");
        t.tapPart("btnYes");
        t.waitForState(Enum::STATE_ExamSimulationResult);

        t.tapPart("btnSelfRating");
        t.waitForState(Enum::STATE_bGQ_ExamSimulation);
        for (const char *points : {"btnPoints2", "btnPoints5"}) {
            QCOMPARE(t.skinState(), u"OpenSelfRating"_s);
            QCOMPARE(t.part<TextArea>("txtTask")->text(), text);
            t.tapPart(points);
            t.tapPart("btnNext");
        }
        t.waitForState(Enum::STATE_ExamSimulationResult);

        t.tapPart("btnShowExam");
        t.waitForState(Enum::STATE_bGQ_ExamSimulation);
        for (int i = 0; i < run().count(); ++i)
            t.tapPart("btnNext");
        t.waitForState(Enum::STATE_ExamSimulationResult);
        const auto rating = [&t](Id question) {
            return std::as_const(*t.record).getQuestion(question)->studentRating();
        };
        QCOMPARE(rating(TwoPoints), 2.0);
        QCOMPARE(rating(SevenPoints), 5.0);
        QCOMPARE(t.storedAnswer(SevenPoints), text);
    }

    void closesThePictureWhenTheTimeIsUp()
    {
        DriverExam t;
        t.start();
        IScreenServices::instance().showPopUp(
            u"QuestionImagePopUpElement"_s,
            {{u"questions"_s, QVariant::fromValue<IQuestionContainer *>(&run())}});
        QVERIFY(t.popUps().isPopUpVisible());
        ElapsedClock::setClock([late = ElapsedClock::now() + 2h] { return late; });
        QTRY_COMPARE((t.frame(), StatusManager::instance().currentState()),
                     QString(Enum::STATE_ExamSimulationResult));
        t.tapPart("btnOk");
        t.waitForState(Enum::STATE_ExamSimulationResult);
    }

    void writesAboveTheKeysOnTheScreen()
    {
        DriverExam t;
        t.start();
        run().setCurrentIndex(2);
        t.frame();
        const auto *input = t.part<TextArea>("txtTask");
        const auto bottom = [input] { return input->mapRectToScene(input->boundingRect()).bottom(); };
        t.tapPart("btnOpenQuestionKeyboard");
        QTRY_VERIFY((t.frame(), bottom() < 360));
        QVERIFY(input->height() > 100);
        const auto *next = t.part<PushButton>("btnNext");
        QVERIFY(next->mapRectToScene(next->boundingRect()).bottom() < 360);
        t.tapPart("btnOpenQuestionKeyboard");
        QTRY_VERIFY((t.frame(), bottom() > 380));
    }

    void writesAboveTheKeyboardOfThePhone()
    {
        DriverExam t(true);
        t.start();
        run().setCurrentIndex(2);
        t.frame();
        auto *input = t.part<TextArea>("txtTask");
        input->forceActiveFocus();
        const auto bottom = [input] { return input->mapRectToScene(input->boundingRect()).bottom(); };
        QTRY_VERIFY((t.frame(), bottom() > 500));
        t.screen()->skin()->setProperty("keyboardTop", 320);
        QTRY_VERIFY((t.frame(), bottom() < 320));
        QVERIFY(input->height() > 100);
    }

    void showsEachQuestionAsItStands_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<int>("reviewMode");
        QTest::addColumn<QString>("open");
        for (const bool phone : {false, true}) {
            QTest::addRow("rating, phone: %d", phone)
                << phone << int(Enum::REVIEW_Rating) << u"OpenSelfRating"_s;
            QTest::addRow("looking, phone: %d", phone)
                << phone << int(Enum::REVIEW_All) << u"OpenSelfRated"_s;
        }
    }
    void showsEachQuestionAsItStands()
    {
        QFETCH(bool, phone);
        QFETCH(int, reviewMode);
        DriverExam t(phone);
        t.start();
        QCOMPARE(t.skinState(), u"SingleChoice"_s);
        openAnswer(TwoPoints)->saveAnswer(u"So"_s);
        run().setCurrentIndex(2);
        QCOMPARE(t.skinState(), u"Open"_s);
        run().updateStatusContainer();
        t.start(reviewMode);
        const QStringList states{u"SingleChoiceAnswered"_s, u"SingleChoiceAnswered"_s, u""_s,
                                 u"OpenAnswered"_s};
        for (int i = 0; i < states.size(); ++i) {
            run().setCurrentIndex(i);
            if (i == 2)
                QTEST(t.skinState(), "open");
            else
                QCOMPARE(t.skinState(), states.at(i));
        }
    }
};

QTEST_MAIN(TestDriverExam)
#include "tst_DriverExam.moc"
