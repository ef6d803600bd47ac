#include <QTest>

#include "ElapsedClock.h"
#include "Enum.h"
#include "ExamClass.h"
#include "ExamSimulationContainer.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "IndexBar.h"
#include "PopUpStack.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

ExamSimulationContainer &exam()
{
    return SessionData::examSimulation();
}

class Exam : public UiTest
{
public:
    explicit Exam(bool phone = false) : UiTest(phone)
    {
        showScreen(Enum::STATE_StartScreen);
        showScreen(Enum::STATE_ExamSimulation);
        QTRY_VERIFY((finishImages(), frame(),
                     StatusManager::instance().currentState() == Enum::STATE_ExamSimulation &&
                         !popUps().isPopUpVisible() && !isCovered()));
    }
    ~Exam() { ElapsedClock::setClock({}); }

private:
    void finishImages()
    {
        while (!images().queue.isEmpty())
            images().finishNext(false);
    }
};

} // namespace

/// What stands around the questions of an exam in the base edition.
class TestExamBars : public QObject
{
    Q_OBJECT

private slots:
    void leadsToQuestionsAndClasses_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void leadsToQuestionsAndClasses()
    {
        QFETCH(bool, phone);
        Exam t(phone);
        auto *bar = t.show<IndexBar>("IndexBar { y: 400 }");
        QCOMPARE(IndexBar::instance(), bar);
        bar->setQuestions(&exam());
        t.frame();
        if (phone) {
            t.tap(t.find(u"All questions"_s));
            QVERIFY(bar->expanded());
            QTRY_COMPARE(t.part<QQuickItem>("clip")->height(), 290);
        }
        t.picture();
        exam().currentQuestion()->currentVariant()->answerWrong();
        t.tap(t.find(u"Question 3"_s));
        QCOMPARE(exam().currentIndex(), 2);
        // An exam tells only that there is an answer.
        QVERIFY(t.find(u"Question 1, Answered"_s));
        exam().mark();

        const auto basic = exam().currentQuestionList().size();
        t.tap(t.find(u"B"_s));
        QCOMPARE(exam().currentExamClass()->label(), u"B"_s);
        QCOMPARE(exam().currentIndex(), basic);
        t.frame();
        QVERIFY(!t.find(u"Question %1"_s.arg(exam().currentQuestionList().size() + 1)));
        t.picture();
        t.tap(t.find(u"Question 2"_s));
        QCOMPARE(exam().currentIndex(), basic + 1);

        t.show("Item {}");
        QVERIFY(!IndexBar::instance());
    }

    void tellsTheTimeAndEndsTheExam()
    {
        Exam t;
        t.show("InfoBar {}");
        t.frame();
        const QStringList texts = t.spoken();
        for (const char *text : {"Basic knowledge", "Question 1"})
            QVERIFY2(texts.contains(QString::fromLatin1(text)), qPrintable(texts.join(u'|')));
        QVERIFY(texts.last().endsWith(u" min left"_s));
        ElapsedClock::setClock([late = ElapsedClock::now() + 1h] { return late; });
        t.frame();
        QTRY_COMPARE_WITH_TIMEOUT((t.frame(), StatusManager::instance().currentState()),
                                  QString(Enum::STATE_ExamSimulationResult), 10000);
    }
};

QTEST_MAIN(TestExamBars)
#include "tst_ExamBars.moc"
