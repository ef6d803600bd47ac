/*
 * Checks how questions are weighted by past answers and how an exam is composed from an exam
 * model. The weight test works on a single record. The composing test loads catalogue, usage
 * records and models into SessionData, and then reads the chosen ids back from the exam. The
 * numbers are picked so that only one set of questions can come out, whatever order they are drawn
 * in.
 */
#include <QTest>

#include "Enum.h"
#include "ExamModelContainer.h"
#include "ExamSimulationCompilation.h"
#include "FlashCard.h"
#include "PracticeSession.h"
#include "QuestionCacheContainer.h"
#include "QuestionSelector.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

namespace {

const ExamModelContainer &models()
{
    return SessionData::examModelContainer();
}

/// Questions 1 to 12: the odd ones of class 4 with three answers, the even ones of class 1 with two.
void loadCatalogue()
{
    QByteArray questions;
    for (int id = 1; id <= 12; ++id) {
        const bool isOdd = id % 2;
        questions += "<Q QuestionId='" + QByteArray::number(id) + "' Type='1' AnswerCount='" +
                     (isOdd ? "3" : "2") + "' LicenseClasses='" + (isOdd ? "4" : "1") +
                     "' MultipleChoiceAnswers='1'/>";
    }
    SessionData::getQuestionsByProductId(Enum::PRODUCT_GEARLING)
        .loadFromXML(TestXml("<QuestionList>" + questions + "</QuestionList>"));
}

QList<qint64> chosen(const ExamSimulationCompilation &exam)
{
    // Only the first class is read, so the exam must have one. The ids keep the order of the exam,
    // which lets the caller tell its parts apart.
    QList<qint64> ids;
    for (const ExamClassQuestion &question : exam.examClassList().front()->questionList())
        ids.append(question.questionId);
    return ids;
}

} // namespace

class TestExamModelContainer : public QObject
{
    Q_OBJECT

private slots:
    void weights_data()
    {
        QTest::addColumn<int>("wrong");
        QTest::addColumn<int>("correct");
        QTest::addColumn<double>("weight");
        // The weights stay between 1 and 100: 1 wrong to 3 right gives the lowest, as does a
        // question never answered, and 60 wrong to 1 right stops at 100.
        QTest::newRow("seldom wrong") << 1 << 3 << 1.0;
        QTest::newRow("often wrong") << 5 << 1 << 10.0;
        QTest::newRow("much too often wrong") << 60 << 1 << 100.0;
        // Without any right answer, 3 wrong ones already give 93, far more than the 10 for 5 wrong
        // and 1 right.
        QTest::newRow("never right") << 3 << 0 << 93.0;
        QTest::newRow("so often never right") << 20 << 0 << 100.0;
        QTest::newRow("never wrong") << 0 << 0 << 1.0;
    }

    void weights()
    {
        QFETCH(int, wrong);
        QFETCH(int, correct);
        FlashCardQuestion record(1);
        record.setWrong(quint32(wrong));
        record.setCorrect(quint32(correct));
        QTEST(QuestionSelector::weight(record), "weight");
    }

    void composesExams()
    {
        const PracticeSession session(Enum::ApplicationKey_BDLZ);
        loadCatalogue();
        // 1 and 3 were in an exam before, so they come last.
        SessionData::getFlashCardByProductId(1).loadFromXML(
            TestXml("<L><Q QuestionId='1' Usage='4' Wrong='50'/><Q QuestionId='3' Usage='4'/><Q "
                    "QuestionId='5'/></L>"));
        // The first part of model 7 takes any 4 questions with three answers. The second takes one
        // of 3 and 2, but 2 has another class and only two answers, so 3 is the only choice.
        SessionData::examModelContainer().loadFromXML(TestXml(
            "<L><M ExamModelId='7' Name='Car' IsShortExam='1' Time='20' MaxErrorCount='4' LicenseClasses='4'>"
            "<P QuestionCount='4' AnswerCount='3'/>"
            "<P QuestionCount='1' AnswerCount='3'><A QuestionId='3'/><A QuestionId='2'/></P></M>"
            "<M ExamModelId='8' LicenseClasses='4'><P QuestionCount='7'/></M></L>"));
        QVERIFY(models().isLoaded());
        // The model is loaded with IsShortExam='1', yet it must not count as a short exam in this
        // session.
        QVERIFY(!models().getExamModel(7)->isShortExam);
        QVERIFY(!models().getExamModel(9));

        const auto exam = models().createExam(7);
        QList<qint64> ids = chosen(*exam);
        // The parts keep their order, so the question of the second part comes last.
        QCOMPARE(ids.takeLast(), 3);
        std::ranges::sort(ids);
        // Of the six questions of class 4, the second part needs 3, and 1 has been used before.
        // That leaves exactly these four; the 50 wrong answers of question 1 do not outweigh its
        // usage.
        QCOMPARE(ids, QList<qint64>({5, 7, 9, 11}));
        QCOMPARE(exam->examSimulationId().size(), 36);
        QCOMPARE(exam->examModelId(), 7.0);
        const ExamClass &examClass = *exam->examClassList().front();
        // The class takes its label from the model's Name and its wrong value from MaxErrorCount.
        QCOMPARE(examClass.label(), u"Car"_s);
        QCOMPARE(examClass.wrongValue(), 4.0);

        // There are only six questions of the class.
        QVERIFY(!models().createExam(8));
        // An unknown model gives a null exam, just like one that cannot be filled.
        QVERIFY(!models().createExam(9));
    }
};

QTEST_GUILESS_MAIN(TestExamModelContainer)
#include "tst_ExamModelContainer.moc"
