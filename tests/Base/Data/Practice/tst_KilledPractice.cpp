#include <QMap>
#include <QTest>

#include "AirDataCache.h"
#include "Enum.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "KilledProcess.h"
#include "PracticeQuestionContainer.h"
#include "PracticeSession.h"
#include "SessionData.h"
#include "TestStorage.h"

#include <algorithm>
#include <numeric>

using namespace Qt::StringLiterals;

namespace {

constexpr int QuestionCount = PracticeSession::LastSimple - PracticeSession::FirstSimple + 1;
/// So often the record is handed over and the next one begins.
constexpr int AnswersPerRecord = 60;

int questionAt(int step)
{
    return PracticeSession::FirstSimple + step % QuestionCount;
}

/// The ticked answers, from 1 to 7.
int answerAt(int step)
{
    return 1 + step % 7;
}

/// Answers a question and goes on to the next one, which stores the answer.
bool takeStep(int step)
{
    PracticeQuestionContainer &practice = SessionData::practiceQuestions();
    if (step == 0) {
        QList<qint64> ids(QuestionCount);
        std::iota(ids.begin(), ids.end(), int(PracticeSession::FirstSimple));
        practice.initialize(Enum::PRACTICE_FlashCard);
        practice.startPractice(ids);
    }
    const QString ticks[]{u""_s, u"1"_s, u"2"_s, u"12"_s, u"3"_s, u"13"_s, u"23"_s, u"123"_s};
    PracticeSession::answer(practice.currentQuestion()->currentVariant(), ticks[answerAt(step)]);
    if (step % AnswersPerRecord == AnswersPerRecord - 1)
        practice.updateStatusContainer();
    practice.setCurrentIndex((step + 1) % QuestionCount);
    return true;
}

/// What the device holds, by question.
QMap<int, int> storedAnswers()
{
    QMap<int, int> answers;
    IDataCache::instance().loadPracticeData([&answers](const pugi::xml_node &element) {
        const auto run = PracticeData::fromXML(element);
        for (const PracticeDataQuestion &question : run->questionList()) {
            if (question.isAnswered())
                answers[question.questionId()] =
                    int(question.getVariant(question.latestVariantId())->multipleChoiceAnswer());
        }
        return true;
    });
    return answers;
}

} // namespace

class TestKilledPractice : public QObject
{
    Q_OBJECT

private slots:
    void losesNoAnswerThatWasStored()
    {
        // In this edition a practice stays one record until it ends.
        const PracticeSession session(Enum::ApplicationKey_ZUKT);
        IDataCache::setFactory([] { return std::make_unique<AirDataCache>(); });
        IDataCache::reset();
        KilledProcess process;
        int reportedInAll = 0;
        for (int kill = 0; kill < 200; ++kill) {
            const TestStorage storage;
            // Now and then the record is handed over in between.
            const int reported =
                process.run(0, int(process.random() % (2 * AnswersPerRecord)), 2000, takeStep);
            reportedInAll += reported + 1;

            const QMap<int, int> answers = storedAnswers();
            // The answer after the last reported one may have been stored just before the end.
            const int next = reported + 1;
            for (int step = std::max(0, next - QuestionCount); step <= reported; ++step) {
                const int found = answers.value(questionAt(step));
                QVERIFY2(found == answerAt(step) ||
                             (questionAt(next) == questionAt(step) && found == answerAt(next)),
                         qPrintable(u"Kill %1, answer %2 of %3: %4 instead of %5"_s.arg(kill)
                                        .arg(step)
                                        .arg(reported)
                                        .arg(found)
                                        .arg(answerAt(step))));
            }
        }
        QVERIFY(reportedInAll > 5000);
    }
};

QTEST_GUILESS_MAIN(TestKilledPractice)
#include "tst_KilledPractice.moc"
