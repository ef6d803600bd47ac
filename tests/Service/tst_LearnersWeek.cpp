#include <QSignalSpy>
#include <QTemporaryDir>
#include <QTest>

#include "AirDataCache.h"
#include "DateUtil.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "ExamSimulationStatistic.h"
#include "FlashCard.h"
#include "GuidedLearnPath.h"
#include "HttpServiceDataProvider.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "LearningService.h"
#include "PracticeDataContainer.h"
#include "QuestionCacheContainer.h"
#include "RecordingScreen.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Student.h"
#include "TestApplication.h"
#include "TestEdition.h"
#include "TestStorage.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

PracticeDataContainer &store()
{
    return SessionData::practiceData();
}

/// What the statistics show, one line for each figure.
QString learningState()
{
    const FlashCard &cards = SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
    const TopicTreeContainer &topics = SessionData::getTopicTreeByProductId(Enum::PRODUCT_TARNWICK);
    const ExamSimulationStatistic &exams = SessionData::examSimulationStatistic();
    const GuidedLearnPath &path = SessionData::guidedLearnPath();
    QStringList lines;
    const auto add = [&lines](const char *name, double value) {
        lines.append(u"%1: %2"_s.arg(QLatin1String(name)).arg(value));
    };
    add("cards right", cards.correctCount());
    add("cards wrong", cards.wrongCount());
    add("cards difficult", cards.difficultCount());
    add("cards status", cards.status());
    add("topics right", topics.correctCount());
    add("topics wrong", topics.wrongCount());
    add("exams", exams.countExam());
    add("exams passed", exams.countPassedExam());
    add("exams status", exams.status());
    add("step", path.stepIndex());
    add("practice time", SessionData::student().practiceTime().total());
    return lines.join(u'\n');
}

} // namespace

/// A learner's week, played without a window against the local learning service.
class tst_LearnersWeek : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase();
    void whatTheAppShowsIsWhatTheServiceKnows_data();
    void whatTheAppShowsIsWhatTheServiceKnows();

private:
    void logIn();
    void practise(int kind, const QList<int> &questionIds, double practiceId = qQNaN());
    void startExam();
    void finishExam(bool rightly);
    void upload();

    std::chrono::milliseconds m_thinkingTime{0};
    TestApplication m_application;
    TestStorage m_storage;
    RecordingScreen m_screen;
    QTemporaryDir m_folder;
    std::unique_ptr<LearningService> m_service;
};

void tst_LearnersWeek::initTestCase()
{
    IDataCache::setFactory([] { return std::make_unique<AirDataCache>(); });
    SessionData::registerEventListener();
    DateUtil::setClock([this] { return QDateTime::currentDateTime().addMSecs(m_thinkingTime.count()); });
}

void tst_LearnersWeek::logIn()
{
    // As in a new process: nothing is in memory, but what was stored is there.
    SessionData::reset(true);
    IDataCache::instance().setLoadedQMVIdentifier({});
    StatusManager::instance().clearStates();
    StatusManager::instance().goToState(Enum::STATE_StartScreen);
    RequestManager::instance().initialize(&StatusManager::instance());
    RequestManager::instance().setDataProvider(
        new HttpServiceDataProvider(QUrl(m_service->descriptionAddress()), 5s));
    RequestManager::instance().dataProvider()->initialize(LearningService::NewLogin,
                                                          LearningService::NewLogin, false, u"ONLINE"_s);
    QSignalSpy done(RequestManager::instance().loadCommonData(false), &Request::done);
    QTRY_COMPARE(done.size(), 1);
    QVERIFY(SessionData::isLoaded());
    IDataCache::instance().loadPracticeData(
        [](const pugi::xml_node &run) { return store().addPendingPracticeData(PracticeData::fromXML(run)); });
    upload();
}

void tst_LearnersWeek::upload()
{
    int confirmed = 0;
    store().submit([&confirmed](bool isConfirmed) { confirmed += isConfirmed ? 1 : 100; });
    QTRY_COMPARE(confirmed, 1);
    QTest::qWait(50); // for all deferred counting
}

/// Every third answer is wrong, every fourth question is marked.
void tst_LearnersWeek::practise(int kind, const QList<int> &questionIds, double practiceId)
{
    PracticeQuestionContainer &practice = SessionData::practiceQuestions();
    practice.initialize(kind, practiceId);
    practice.startPractice(questionIds, false);
    QCOMPARE(practice.count(), questionIds.size());
    for (int i = 0; i < practice.count(); ++i) {
        practice.setCurrentIndex(i);
        if (i % 4 == 0)
            practice.mark();
        m_thinkingTime += 7s;
        practice.autoAnswer(i % 3 != 0, 1);
    }
    practice.updateStatusContainer(false);
    StatusManager::instance().returnToPrevState();
}

void tst_LearnersWeek::startExam()
{
    Request *request = RequestManager::instance().loadExamSimulations(1);
    std::shared_ptr<ExamSimulationCompilation> compilation;
    connect(request, &Request::done, this, [&compilation, request] {
        compilation = std::make_shared<ExamSimulationCompilation>(
            Enum::PRODUCT_TARNWICK, request->element(u"OfflineExamSimulationList"_s).first_child());
    });
    QTRY_VERIFY(compilation);

    ExamSimulationContainer &exam = SessionData::examSimulation();
    exam.initialize(Enum::PRACTICE_ExamSimulation);
    exam.startExam(store().startExamData(Enum::PRACTICE_ExamSimulation, compilation), false);
    QCOMPARE(exam.count(), compilation->questionCount());
}

void tst_LearnersWeek::finishExam(bool rightly)
{
    ExamSimulationContainer &exam = SessionData::examSimulation();
    exam.autoAnswer(rightly, exam.count());
    exam.finishExamSimulation();
    QTRY_COMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_ExamSimulationResult));
    QCOMPARE(store().examData()->buildExamResult()->result(),
             int(rightly ? Enum::EXAMRESULT_Passed : Enum::EXAMRESULT_NotPassed));
    StatusManager::instance().returnToPrevState();
}

void tst_LearnersWeek::whatTheAppShowsIsWhatTheServiceKnows_data()
{
    QTest::addColumn<QString>("edition");
    QTest::newRow("base edition") << QString();
    QTest::newRow("this edition") << QString(Enum::ApplicationKey_ZUKT);
}

void tst_LearnersWeek::whatTheAppShowsIsWhatTheServiceKnows()
{
    QFETCH(QString, edition);
    setEdition(edition);
    const QTemporaryDir folder;
    m_service = std::make_unique<LearningService>(folder.path());
    QVERIFY(m_service->start());
    logIn();
    QString shown = learningState();
    const auto expectNews = [&shown] {
        QTest::qWait(50);
        const QString before = std::exchange(shown, learningState());
        QVERIFY2(shown != before, qPrintable(shown));
    };
    const auto &topics = SessionData::getTopicTreeByProductId(Enum::PRODUCT_TARNWICK);
    QList<int> topicQuestions;
    const auto topic = topics.topicTree().first()->subTopics().isEmpty()
                           ? topics.topicTree().first()
                           : topics.topicTree().first()->subTopics().first();
    for (const QuestionStatus &question : topic->questions())
        topicQuestions.append(question.id());

    // Monday: a practice that shows at once and stays so when the service has it.
    practise(Enum::PRACTICE_Topic, topicQuestions, topic->topicId());
    expectNews();
    upload();
    QCOMPARE(learningState(), shown);

    // Tuesday, in an edition that can do without the network
    const bool hasOfflineMode = edition.isEmpty();
    StatusManager::instance().setOfflineMode(hasOfflineMode);
    practise(Enum::PRACTICE_FlashCard, topicQuestions);
    practise(Enum::PRACTICE_FlashCard, topicQuestions);
    expectNews();
    StatusManager::instance().setOfflineMode(false);

    // Wednesday: the app starts anew and finds what was not sent.
    logIn();
    QCOMPARE(learningState(), shown);

    // Thursday and Friday: exams, which have questions of their own in this edition
    if (hasOfflineMode)
        return;
    startExam();
    finishExam(true);
    expectNews();
    startExam();
    finishExam(false);
    expectNews();
    QCOMPARE(SessionData::examSimulationStatistic().countExam(), 2);
    QCOMPARE(SessionData::examSimulationStatistic().countPassedExam(), 1);
    logIn();
    QCOMPARE(learningState(), shown);

    // Saturday: the app ends in the middle of an exam, which the service offers to go on with.
    startExam();
    ExamSimulationContainer &exam = SessionData::examSimulation();
    exam.autoAnswer(true, 5);
    logIn();
    logIn();
    QCOMPARE(learningState(), shown);
    QSignalSpy loaded(
        RequestManager::instance().loadExamSimulation(SessionData::student().openExamSimulation()),
        &Request::done);
    QTRY_COMPARE(loaded.size(), 1);
    const auto record = store().examData();
    exam.initialize(record->practiceType());
    exam.startExam(record, false);
    QCOMPARE(exam.countCorrectAnswered(), 5);
    finishExam(true);
    expectNews();
    logIn();
    QCOMPARE(learningState(), shown);
    QCOMPARE(SessionData::examSimulationStatistic().countPassedExam(), 2);
}

QTEST_GUILESS_MAIN(tst_LearnersWeek)
#include "tst_LearnersWeek.moc"
