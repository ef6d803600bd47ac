#include <QTest>

#include "Enum.h"
#include "GuidedLearnPath.h"
#include "PracticeSession.h"
#include "SessionData.h"

namespace {

GuidedLearnPath &path()
{
    return SessionData::guidedLearnPath();
}

std::shared_ptr<PracticeData> makeRun(const QByteArray &step, const QByteArray &questions,
                                      const QByteArray &attributes = {})
{
    return PracticeData::fromXML(
        TestXml("<Questions ProductId='1' PracticeType='5' Timestamp='5' LearnPathStepId='1" + step +
                "' LearnPathStepIndex='" + step + "' " + attributes + ">" + questions + "</Questions>"));
}

} // namespace

class TestGuidedLearnPath : public QObject
{
    Q_OBJECT

private slots:
    void position_data()
    {
        QTest::addColumn<QByteArray>("current");
        QTest::addColumn<int>("stepIndex");
        QTest::addColumn<int>("niveauIndex");
        QTest::addColumn<double>("stepId");
        QTest::newRow("first") << QByteArray("") << 0 << 0 << 10.0;
        QTest::newRow("below the first") << QByteArray("CurrentStepIndex='-3'") << 0 << 0 << 10.0;
        QTest::newRow("numbered within its level") << QByteArray("CurrentStepIndex='1'") << 3 << 1 << 11.0;
        QTest::newRow("behind the last") << QByteArray("CurrentStepIndex='9'") << 9 << 3 << -1.0;
    }

    void position()
    {
        const PracticeSession session;
        QFETCH(QByteArray, current);
        path().loadDataFromXML(TestXml("<P " + current +
                                       "><S LearnPathStepId='10'/><S LearnPathStepId='11'"
                                       " LearnPathStepIndex='1' LearnPathNiveauIndex='1'/></P>"));
        QTEST(path().stepIndex(), "stepIndex");
        QTEST(path().niveauIndex(), "niveauIndex");
        QTEST(path().stepId(), "stepId");
    }

    /// Older runs that still wait must not change the questions of the present step.
    void aRunChangesTheStepThatItNames()
    {
        const PracticeSession session;
        path().loadDataFromXML(
            TestXml("<P CurrentStepIndex='1'><S LearnPathStepId='10'/><S LearnPathStepId='11'"
                    " LearnPathStepIndex='1'><Question QuestionId='10' TimeUsed='5'/>"
                    "<Question QuestionId='11'/></S><S LearnPathStepId='12'/></P>"));
        path().applyPracticeData(*makeRun("0", "<Question QuestionId='12'/>", "NewQuestionList='true'"));
        QCOMPARE(path().currentStep()->questionList().size(), 2);

        path().applyPracticeData(
            *makeRun("1", "<Question QuestionId='10' TimeUsed='3'><V IsLatestAnswered='1'"
                          " MultipleChoiceAnswer='1'/></Question><Question QuestionId='999'/>"));
        QCOMPARE(path().currentStep()->questionList().size(), 1);
        QVERIFY(path().getQuestion(10)->isCorrect());
        QCOMPARE(path().getQuestion(10)->timeUsed(), 8u);

        path().applyPracticeData(*makeRun("2", "<Question QuestionId='12'/>"));
        QCOMPARE(path().stepId(), 12.0);
        QVERIFY(path().getQuestion(12));
    }
};

QTEST_GUILESS_MAIN(TestGuidedLearnPath)
#include "tst_GuidedLearnPath.moc"
