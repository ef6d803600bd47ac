#include <QMap>
#include <QTest>

#include "AirDataCache.h"
#include "Enum.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "PracticeQuestionContainer.h"
#include "PracticeSession.h"
#include "SessionData.h"
#include "TestStorage.h"

#include <algorithm>
#include <csignal>
#include <random>

#include <sys/wait.h>
#include <unistd.h>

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

/// Answers one question after the other and reports each step once it is stored.
void practise(int report)
{
    PracticeQuestionContainer &practice = SessionData::practiceQuestions();
    QList<int> ids(QuestionCount);
    std::iota(ids.begin(), ids.end(), int(PracticeSession::FirstSimple));
    practice.initialize(Enum::PRACTICE_FlashCard);
    practice.startPractice(ids, false);
    for (int step = 0;; ++step) {
        const QString ticks[]{u""_s, u"1"_s, u"2"_s, u"12"_s, u"3"_s, u"13"_s, u"23"_s, u"123"_s};
        PracticeSession::answer(practice.currentQuestion()->currentVariant(), ticks[answerAt(step)]);
        if (step % AnswersPerRecord == AnswersPerRecord - 1)
            practice.updateStatusContainer(false);
        practice.setCurrentIndex((step + 1) % QuestionCount);
        if (write(report, &step, sizeof step) != sizeof step)
            _exit(1);
    }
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
        std::mt19937 random(20260513);
        int reportedInAll = 0;
        for (int kill = 0; kill < 200; ++kill) {
            const TestStorage storage;
            int reports[2];
            QCOMPARE(pipe(reports), 0);
            const pid_t child = fork();
            if (child == 0)
                practise(reports[1]);
            close(reports[1]);

            int reported = -1;
            // Now and then the record is handed over in between.
            const int wanted = int(random() % (2 * AnswersPerRecord));
            while (reported < wanted)
                QCOMPARE(read(reports[0], &reported, sizeof reported), ssize_t(sizeof reported));
            usleep(random() % 2000);
            ::kill(child, SIGKILL);
            int status = 0;
            waitpid(child, &status, 0);
            QVERIFY(WIFSIGNALED(status));
            while (read(reports[0], &reported, sizeof reported) == sizeof reported) {
            }
            close(reports[0]);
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
