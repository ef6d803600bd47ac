/*
 * Plays days of learning through the app's own containers against a local service, with a clock
 * that moves when the test moves it. One test keeps a Diary beside the app and compares the
 * figures shown with those worked out from the diary. The others compare the app's state before
 * and after a restart, when it is rebuilt from what the service holds. startApp() stands for a new
 * process: it clears the memory, loads from the service, picks up stored runs and sends them.
 * Storage, clock and random numbers start afresh for every row, so each run repeats exactly.
 */
#include <QSignalSpy>
#include <QTemporaryDir>
#include <QTest>

#include <cmath>
#include <optional>

#include "AirDataCache.h"
#include "AirMediaCache.h"
#include "BGQExamSimulationContainer.h"
#include "BGQExamSimulationStatistic.h"
#include "ConfigContainer.h"
#include "DateUtil.h"
#include "Edition.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "ExamModelContainer.h"
#include "ExamSimulationCacheContainer.h"
#include "ExamSimulationCompilation.h"
#include "ExamSimulationContainer.h"
#include "ExamSimulationStatistic.h"
#include "FileUtil.h"
#include "FlashCard.h"
#include "FrameClock.h"
#include "GuidedLearnPath.h"
#include "HttpServiceDataProvider.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "LearningService.h"
#include "MediaCacheContainer.h"
#include "PracticeByKnowledgeContainer.h"
#include "PracticeDataContainer.h"
#include "QuestionCacheContainer.h"
#include "RandomUtil.h"
#include "RecordingScreen.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "TestApplication.h"
#include "TestEdition.h"
#include "TestStorage.h"
#include "TheoryLessonContainer.h"
#include "Topic.h"
#include "TopicTreeContainer.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

PracticeDataContainer &store()
{
    return SessionData::practiceData();
}

FlashCard &flashCards()
{
    return SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
}

/// All that the app knows of the learner, to be compared with what the service makes of the same runs.
QStringList learningState()
{
    // What follows from the rest is counted later.
    [] { QTRY_VERIFY(FrameClock::instance().isIdle()); }();
    // The wait above sits in a lambda because its macro returns without a value, which this
    // function cannot do. If it fails, the lines are still collected, but the test counts as
    // failed.
    QStringList lines;
    const auto add = [&lines](const QString &place, std::initializer_list<double> figures) {
        QString line = place;
        // QString::number writes six significant digits, so sums that differ by a rounding error,
        // such as 0.1 + 0.2 and 0.3, give the same text.
        for (const double figure : figures)
            line += u' ' + QString::number(figure);
        lines.append(line);
    };
    const auto addAnswers = [&add](const QString &place, const QList<QuestionStatus> &questions) {
        for (const QuestionStatus &question : questions) {
            // Unanswered questions give no line. An answer known to one side alone therefore shows
            // as a shifted line or a different number of lines.
            if (question.isAnswered())
                add(place,
                    {double(question.id()), double(question.variantId()), double(question.isCorrect())});
        }
    };
    // A std::function, because the lambda has to call itself by name for the topics below. The
    // place is not extended on the way down, so the topic's id is what tells the lines apart.
    const std::function<void(const QString &, const QList<Topic *> &)> addTopics =
        [&](const QString &place, const QList<Topic *> &topics) {
            for (const Topic *topic : topics) {
                addAnswers(place + QString::number(topic->topicId()), topic->questions());
                addTopics(place, topic->subTopics());
            }
        };
    for (const int product : {Enum::PRODUCT_TARNWICK, Enum::PRODUCT_BGQ, Enum::PRODUCT_BKF}) {
        for (const FlashCardQuestion &card : SessionData::getFlashCardByProductId(product).questions()) {
            pugi::xml_document document;
            pugi::xml_node element = card.toXML(document);
            // The service counts these.
            element.remove_attribute("Correct");
            element.remove_attribute("Wrong");
            lines.append(u"card %1 "_s.arg(product) + Xml::toString(element));
        }
        addTopics(u"topic %1 "_s.arg(product), SessionData::getTopicTreeByProductId(product).topicTree());
    }
    addTopics(u"questionnaire "_s, SessionData::questionnaire().topicTree());
    const PracticeByKnowledgeContainer &fields = SessionData::practiceByKnowledge();
    for (const auto &field : fields.knowledgeStatusList() + QList{fields.basicKnowledgeStatus()}) {
        // The basic knowledge field may be null, as it is appended without a check.
        if (field)
            addAnswers(u"field "_s + field->key(), field->questionList());
    }
    const GuidedLearnPath &path = SessionData::guidedLearnPath();
    // Before the first run the app goes by the list that the service has made.
    if (SessionData::settings().studentGuidedStarted)
        add(u"path"_s,
            {double(path.stepIndex()), double(path.stepCorrectCount()), double(path.statusWrongCount())});
    const ExamSimulationStatistic &exams = SessionData::examSimulationStatistic();
    for (const ExamSimulationResult &exam : exams.resultList()) {
        add(u"exam %1 %2"_s.arg(exam.date, exam.time),
            {double(exam.result()), exam.wrongValueSum(), exam.totalWrongValueSum(),
             double(exam.correctCount()), double(exam.wrongCount()), double(exam.totalCount())});
        for (const ExamClassResult &result : exam.classResults)
            add(u"  "_s + result.licenseClassKey, {double(result.result), double(result.hardQuestionsRule)});
    }
    const BGQExamSimulationStatistic &driverExams = SessionData::bGQ_ExamSimulationStatistic();
    for (const BGQExamSimulationResult &exam : driverExams.resultList()) {
        add(u"driver's exam %1 %2"_s.arg(exam.date, exam.time),
            {double(exam.result()), exam.outcome(), exam.points(), exam.totalPoints(),
             double(exam.isCompleted), double(exam.singleChoiceWrongCount), double(exam.openAnsweredCount)});
    }
    const Student &student = SessionData::student();
    add(u"rest"_s, {student.practiceTime().total(), student.totalStatus(), exams.countRemainingMockExam(),
                    double(driverExams.countExam()), double(driverExams.countPassedExam())});
    return lines;
}

QString toLine(const char *name, double value)
{
    // Whole numbers arrive here as double from both sides, so 3 from the app and 3.0 from the
    // diary give the same line.
    return u"%1: %2"_s.arg(QLatin1String(name)).arg(value);
}

/// What the app shows, one line for each figure.
QString shownFigures()
{
    // The lines and their order must match those of Diary::figures(), since the two texts are
    // compared as a whole. A new figure has to be added in both places.
    const FlashCard &cards = flashCards();
    const TopicTreeContainer &topics = SessionData::getTopicTreeByProductId(Enum::PRODUCT_TARNWICK);
    const ExamSimulationStatistic &exams = SessionData::examSimulationStatistic();
    const GuidedLearnPath &path = SessionData::guidedLearnPath();
    const Student &student = SessionData::student();
    QStringList lines{
        toLine("cards right", cards.correctCount()),
        toLine("cards wrong", cards.wrongCount()),
        toLine("cards not answered", cards.unansweredCount()),
        toLine("cards often right", cards.multiCorrectCount()),
        toLine("cards marked", cards.difficultCount()),
        toLine("cards right %", cards.dashboardCorrectPercentage()),
        toLine("topics right", topics.correctCount()),
        toLine("topics wrong", topics.wrongCount()),
        toLine("step", path.stepIndex()),
        toLine("step right %", path.stepCorrectPercentage()),
        toLine("exams", exams.countExam()),
        toLine("exams passed", exams.countPassedExam()),
        toLine("seconds today", student.practiceTime().today()),
        toLine("seconds this week", student.practiceTime().week()),
        toLine("total status", student.totalStatus()),
        u"light: "_s + (student.statusGreen()    ? u"green"_s
                        : student.statusYellow() ? u"yellow"_s
                                                 : u"red"_s),
    };
    // A level without a forecast has an empty text after the colon, as in the diary.
    for (int level = 0; level < 3; ++level)
        lines.append(u"level %1 done: %2"_s.arg(level).arg(student.getForecastDateText(level)));
    return lines.join(u'\n');
}

/// What the learner did, written down beside the app, and the figures that follow from it.
class Diary
{
public:
    // The catalogue is held by reference and must exist for as long as the diary is used.
    explicit Diary(const ServiceCatalogue &catalogue) : m_catalogue(catalogue) {}

    void answer(qint64 questionId, int practiceKind, bool rightly, int seconds)
    {
        // There is no card for a question that only exams ask.
        if (m_catalogue.questionIds().contains(questionId)) {
            // The last answer decides whether a card is right. One wrong answer ends the row:
            // right, right, wrong, right leaves inARow at 1.
            Card &card = m_cards[questionId];
            card.right = rightly;
            card.inARow = rightly ? card.inARow + 1 : 0;
        }
        // Answers from flash cards and exams change the cards but not the topics.
        if (practiceKind == Enum::PRACTICE_Topic || practiceKind == Enum::PRACTICE_GuidedLearnPath)
            m_topicAnswers[questionId] = rightly;
        // A question leaves the step when it is answered rightly on the path itself. A right
        // answer in a topic or an exam does not shorten the step that is running.
        if (practiceKind == Enum::PRACTICE_GuidedLearnPath && rightly)
            m_openInStep.remove(questionId);
        // Time counts for every answer, also for questions without a card. The day is that of the
        // test's clock, which the caller has moved on before.
        m_seconds[DateUtil::now().date()] += seconds;
    }
    void mark(qint64 questionId, bool marked)
    {
        if (marked)
            m_marked.insert(questionId);
        else
            m_marked.remove(questionId);
    }
    /// Percent of the points that were reached.
    void takeExam(double percent, bool isPassed)
    {
        // The newest exam comes first, because figures() gives the most weight to index 0.
        m_exams.prepend(percent);
        m_passedExams += isPassed;
    }
    void beginStep(int step)
    {
        m_step = step;
        // What is right on the cards at this moment counts as done in the new step. The call must
        // therefore come before the first answer of the step is written down.
        m_openInStep = openQuestions(step);
    }

    QString figures() const
    {
        // Iterating a QMap yields its values, so the condition gets a card or a bool and not the
        // key.
        const auto count = [](const auto &map, auto accepts) {
            return int(std::count_if(map.begin(), map.end(), accepts));
        };
        const int total = int(m_catalogue.questionIds().size());
        const int right = count(m_cards, [](const Card &card) { return card.right; });
        const int topicsRight = count(m_topicAnswers, [](bool isRight) { return isRight; });
        const QDate today = DateUtil::now().date();
        double week = 0;
        // Goes back from today to Monday, which is day 1 in Qt. On a Wednesday, day 3, the last
        // day taken is today - 2; on a Sunday it is today - 6. Days without practice count as 0.
        for (QDate day = today; day >= today.addDays(1 - today.dayOfWeek()); day = day.addDays(-1))
            week += m_seconds.value(day);

        double exams = 0;
        // The weights run 15, 14, 13 and so on; fifteen of them add up to 120. Three exams with
        // 100 percent give (15 + 14 + 13) * 100 / 120 = 35. The formula holds for up to fifteen
        // exams.
        for (qsizetype i = 0; i < m_exams.size(); ++i)
            exams += m_exams.at(i) * double(15 - i) / 120;
        // The mean of cards and exams, rounded down: 100 percent of the cards and 35 from exams
        // give 67. All cards right without an exam give 50, which is just enough for yellow.
        const double status = std::floor((right * 100.0 / total + exams) / 2);

        // A divisor below, so the step must have questions. The step's percentage is cut off, that
        // of the cards is rounded: 3 open of 7 give 400 / 7 = 57.
        const int stepSize = int(m_catalogue.questionIdsOfStep(stepElement(m_step)).size());
        // Cards are wrong when answered but not right at last. Two right answers in a row make a
        // card "often right".
        QStringList lines{
            toLine("cards right", right),
            toLine("cards wrong", int(m_cards.size()) - right),
            toLine("cards not answered", total - int(m_cards.size())),
            toLine("cards often right", count(m_cards, [](const Card &card) { return card.inARow >= 2; })),
            toLine("cards marked", int(m_marked.size())),
            toLine("cards right %", qRound(right * 100.0 / total)),
            toLine("topics right", topicsRight),
            toLine("topics wrong", int(m_topicAnswers.size()) - topicsRight),
            toLine("step", m_step),
            toLine("step right %", (stepSize - int(m_openInStep.size())) * 100 / stepSize),
            toLine("exams", int(m_exams.size())),
            toLine("exams passed", m_passedExams),
            toLine("seconds today", m_seconds.value(today)),
            toLine("seconds this week", week),
            toLine("total status", status),
            u"light: "_s + (status > 49 ? u"yellow"_s : u"red"_s), // green takes ten exams
        };
        for (int level = 0; level < 3; ++level)
            lines.append(u"level %1 done: %2"_s.arg(level).arg(forecast(level)));
        return lines.join(u'\n');
    }

private:
    struct Card
    {
        bool right = false;
        int inARow = 0;
    };

    pugi::xml_node stepElement(int step) const
    {
        // Steps count from 0 in the order of the catalogue. The iterator is not checked, so the
        // step must exist; the forecast goes up to step 8.
        return *std::next(m_catalogue.element(u"OfflineLearnPath"_s).begin(), step);
    }
    QSet<qint64> openQuestions(int step) const
    {
        QSet<qint64> open;
        for (const qint64 id : m_catalogue.questionIdsOfStep(stepElement(step))) {
            // A question without a card gets the default card here, which is not right, so what
            // was never answered is open as well.
            if (!m_cards.value(id).right)
                open.insert(id);
        }
        return open;
    }
    /// When the rest of a level takes as long for each question as what is done.
    QString forecast(int level) const
    {
        // Each level takes three steps: level 1 has steps 3 to 5. Steps before the current one
        // count as done, and the current one goes by its own list of open questions instead of the
        // cards.
        qsizetype open = 0;
        for (int step = std::max(m_step, 3 * level); step < 3 * level + 3; ++step)
            open += step == m_step ? m_openInStep.size() : openQuestions(step).size();
        qsizetype all = 0;
        // A level includes the questions of the lower ones, as the weight may be anything up to
        // the level.
        for (const qint64 id : m_catalogue.questionIds())
            all += m_catalogue.question(id)->weight <= level;
        // Without practice there is no first day to count from, and with nothing done the division
        // below would be by zero. Both give an empty text.
        if (m_seconds.isEmpty() || open == all)
            return {};
        const QDateTime now = DateUtil::now();
        // The map is sorted by date, so its first key is the first day of practice. It counts from
        // midnight: from Monday 0:00 to Tuesday 18:00 are 1.75 days.
        const double practised = double(m_seconds.firstKey().startOfDay().msecsTo(now)) / 86400000;
        // With 30 of 90 questions open and 1.75 days of practice this is 30 / 60 * 1.75 = 0.875.
        // Adding 0.5 and rounding down makes it 1, so the date is tomorrow.
        const double days = std::floor(double(open) / double(all - open) * practised + 0.5);
        return SessionData::stringTable().getShortDateString(now.addDays(qint64(days)));
    }

    const ServiceCatalogue &m_catalogue;
    QMap<qint64, Card> m_cards;
    QMap<qint64, bool> m_topicAnswers;
    QSet<qint64> m_marked;
    QMap<QDate, int> m_seconds;
    QList<double> m_exams;
    int m_passedExams = 0;
    int m_step = 0;
    // Filled by beginStep() and then reduced by right answers on the path, so it can differ from
    // what openQuestions() gives for the same step.
    QSet<qint64> m_openInStep;
};

} // namespace

/// A learner's week, played without a window against the local learning service.
class tst_LearnersWeek : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase();
    void init();
    void everyFigureAgreesWithWhatWasDone_data();
    void everyFigureAgreesWithWhatWasDone();
    void theServiceComesToTheSameState_data();
    void theServiceComesToTheSameState();
    void anAnswerCountsOnceThoughItsConfirmationGetsLost();
    void anExamOnTwoDevicesIsFinishedOnce_data();
    void anExamOnTwoDevicesIsFinishedOnce();

private:
    // The clock moves by this much before an answer in work() and finishExam(), so practice times
    // can be compared exactly.
    static constexpr int ThinkingSeconds = 7;

    void startApp(const QString &login = LearningService::NewLogin);
    void startAppOffline();
    void nextDay();
    void upload();
    void loseConfirmation();
    void work(int wrongEvery);
    void leave();
    void practise(int kind, const QList<qint64> &questionIds, double practiceId = qQNaN());
    void takeExam(int wrongCount);
    void finishExam(int wrongCount);
    void chooseTheoryLessons();
    void learnAnything(int kind, bool isKilled);
    void answerAnything(PracticeQuestionContainer &practice);

    // The source of all choices in this test, apart from the app's own generator. One more draw
    // anywhere changes everything that follows in the row.
    QRandomGenerator m_random;
    // The time for the app and the diary alike. It stands still unless a test moves it.
    QDateTime m_now;
    TestApplication m_application;
    // Replaced by init() and left alone by startApp(), which is how stored runs outlast a restart
    // within one row.
    std::optional<TestStorage> m_storage;
    RecordingScreen m_screen;
    AirMediaCache m_mediaCache;
    std::unique_ptr<LearningService> m_service;
    std::unique_ptr<Diary> m_diary;
};

void tst_LearnersWeek::initTestCase()
{
    // These settings hold for the whole process and are made once. The cache pointer and the
    // clocks refer to this test object, which outlives all its rows.
    MediaCacheContainer::initialize(&m_mediaCache);
    IDataCache::setFactory([] { return std::make_unique<AirDataCache>(); });
    SessionData::registerEventListener();
    // The date and the measured time both come from m_now, so seconds of practice are those the
    // test adds and not those the machine needs.
    DateUtil::setClock([this] { return m_now; });
    // How fast the machine is changes nothing.
    ElapsedClock::setClock([this] { return std::chrono::milliseconds(m_now.toMSecsSinceEpoch()); });
}

/// Each run of the test is the same, also when only one of its rows runs.
void tst_LearnersWeek::init()
{
    // Seeding here and not in initTestCase() keeps a row independent of how much the rows before
    // it have drawn.
    m_random.seed(19);
    m_now = QDateTime(QDate(2026, 10, 5), QTime(17, 0)); // a Monday
    // emplace() destroys the storage of the row before and makes a new one, so no stored run gets
    // over into this row.
    m_storage.emplace();
    SessionData::reset(true);
}

/// As in a new process: nothing is in memory, but what was stored is there.
void tst_LearnersWeek::startApp(const QString &login)
{
    // A day without the network may have gone before; the manager is a singleton and would stay
    // offline.
    StatusManager::instance().setOfflineMode(false);
    SessionData::reset(false);
    // The data cache is not part of the session data, so what it notes as loaded is cleared
    // separately. This has to be done before the common data is requested.
    IDataCache::instance().setLoadedQMVIdentifier({});
    IDataCache::instance().setLoadedNVQMVIdentifier({});
    StatusManager::instance().clearStates();
    StatusManager::instance().goToState(Enum::STATE_StartScreen);
    RequestManager &requests = RequestManager::instance();
    requests.initialize(&StatusManager::instance());
    requests.setDataProvider(new HttpServiceDataProvider(QUrl(m_service->descriptionAddress()), 30s));
    requests.dataProvider()->initialize(login, login, false, u"ONLINE"_s);
    // The spy is attached before the event loop runs again, so the end of the request cannot be
    // missed. Loading everything may take longer than the usual five seconds of the macro.
    QSignalSpy done(requests.loadCommonData(false), &Request::done);
    QTRY_COMPARE_WITH_TIMEOUT(done.size(), 1, 30000);
    QVERIFY(SessionData::isLoaded());
    // Hands over the runs that were stored but not confirmed, one by one. They wait in the store
    // until upload() sends them.
    IDataCache::instance().loadPracticeData(
        [](const pugi::xml_node &run) { return store().addPendingPracticeData(PracticeData::fromXML(run)); });
    // After this the app and the service know the same runs, so what a test reads next already
    // includes them.
    upload();
    // How much the app and the service have drawn by now depends on the order of the answers.
    RandomUtil::generator().seed(m_random.generate());
    // Editions that compose exams themselves need no exams from the service. The others fetch some
    // in advance, and from these an exam can also be started without a connection.
    if (SessionData::edition().composesExams)
        return;
    QSignalSpy loaded(requests.loadExamSimulations(3), &Request::done);
    QTRY_COMPARE(loaded.size(), 1);
}

/// The service is out of reach, and the learner goes on without it.
void tst_LearnersWeek::startAppOffline()
{
    // Builds on an earlier startApp() in the same row, which has set up the request manager and
    // left data in the storage.
    SessionData::reset(false);
    IDataCache::instance().setLoadedQMVIdentifier({});
    StatusManager::instance().clearStates();
    StatusManager::instance().goToState(Enum::STATE_StartScreen);
    m_service->setFailure(LearningService::Failure::Unavailable);
    // Earlier messages stay in the list, so the new one is recognised by the count and not by its
    // presence.
    const qsizetype messages = m_screen.messages.size();
    RequestManager::instance().loadCommonData(false);
    QTRY_COMPARE(m_screen.messages.size(), messages + 1);
    QVERIFY(RequestManager::instance().pendingRequestSupportsOfflineMode());
    // The failed request is dropped before the app goes offline; this is what the learner's choice
    // to go on without the service comes to.
    StatusManager::instance().resetRequestManager();
    StatusManager::instance().setOfflineMode(true);
    // The service is reachable again, but the app stays offline until the next startApp(). The
    // stored runs are taken up here without being sent.
    m_service->setFailure(LearningService::Failure::None);
    QVERIFY(SessionData::isLoaded());
    IDataCache::instance().loadPracticeData(
        [](const pugi::xml_node &run) { return store().addPendingPracticeData(PracticeData::fromXML(run)); });
}

void tst_LearnersWeek::nextDay()
{
    // The time of day is kept, so what was practised the day before also makes this day begin
    // later.
    m_now = m_now.addDays(1);
}

void tst_LearnersWeek::upload()
{
    int confirmed = 0;
    // A refusal adds 100 and a second confirmation makes 2, so exactly one confirmation passes.
    // The callback must come even when nothing is waiting, as startApp() calls this each time.
    store().submit([&confirmed](bool isConfirmed) { confirmed += isConfirmed ? 1 : 100; });
    QTRY_COMPARE(confirmed, 1);
}

/// The service stores what waits, but the app hears nothing of it, and the learner gives up.
void tst_LearnersWeek::loseConfirmation()
{
    // For the service the runs count from here on, while the app keeps them as unsent and will
    // send them again. The second arrival must change nothing.
    m_service->setFailure(LearningService::Failure::StoredNoReply);
    const qsizetype messages = m_screen.messages.size();
    int ended = 0;
    store().submit([&ended](bool) { ++ended; });
    // The sending may end by itself, for instance with nothing to send, or ask the learner whether
    // to try again. In the second case no() ends it, and the callback must then come once.
    QTRY_VERIFY(ended > 0 || m_screen.messages.size() > messages);
    if (m_screen.messages.size() > messages) {
        m_screen.messages.last().no();
        QTRY_COMPARE(ended, 1);
    }
    m_service->setFailure(LearningService::Failure::None);
}

/// Answers all questions of the running practice. Every so many answers one is wrong; every fourth question
/// changes its mark.
void tst_LearnersWeek::work(int wrongEvery)
{
    PracticeQuestionContainer &practice = SessionData::practiceQuestions();
    const int kind = int(practice.practiceType());
    QVERIFY(practice.count() > 0);
    for (int i = 0; i < practice.count(); ++i) {
        practice.setCurrentIndex(i);
        IQuestionVariant *variant = practice.currentQuestion()->currentVariant();
        const qint64 id = practice.currentQuestion()->questionId();
        if (i % 4 == 0)
            practice.mark();
        // The mark is read from the variant after a possible change, so the diary also learns of
        // marks that the app has set or removed by itself.
        m_diary->mark(id, variant->marked());
        // The clock moves before the answer, so the app measures the same seconds that the diary
        // is given below.
        m_now = m_now.addSecs(ThinkingSeconds);
        // With 3 the answers 0, 3 and 6 are wrong, with 2 every other one from the first on. 0
        // means none, and is checked first because it cannot be a divisor.
        const bool rightly = wrongEvery == 0 || i % wrongEvery != 0;
        if (rightly)
            variant->answerCorrect();
        else
            variant->answerWrong();
        m_diary->answer(id, kind, rightly, ThinkingSeconds);
    }
}

void tst_LearnersWeek::leave()
{
    // The run is closed first, then the screen changes. A killed app gets to neither, see
    // learnAnything().
    SessionData::practiceQuestions().updateStatusContainer();
    StatusManager::instance().returnToState(Enum::STATE_StartScreen);
}

void tst_LearnersWeek::practise(int kind, const QList<qint64> &questionIds, double practiceId)
{
    PracticeQuestionContainer &practice = SessionData::practiceQuestions();
    practice.initialize(kind, practiceId);
    practice.startPractice(questionIds);
    // Each id must have become a question, or the diary would be told of fewer answers than the
    // caller expects.
    QCOMPARE(practice.count(), questionIds.size());
    work(3);
    leave();
}

void tst_LearnersWeek::takeExam(int wrongCount)
{
    SessionData::examSimulation().initialize(Enum::PRACTICE_ExamSimulation);
    SessionData::examSimulationCache().startExamSimulation();
    // The exam may arrive later than the call returns, so its 30 questions are waited for before
    // the first is answered.
    QTRY_COMPARE(SessionData::examSimulation().count(), 30);
    finishExam(wrongCount);
}

/// Goes through the whole exam. The first answers are wrong.
void tst_LearnersWeek::finishExam(int wrongCount)
{
    ExamSimulationContainer &exam = SessionData::examSimulation();
    double points = 0, lostPoints = 0;
    // This starts at the first question even when an exam is taken up again. Answers given before
    // the interruption are given once more and enter the diary here for the first time.
    for (int i = 0; i < exam.count(); ++i) {
        exam.setCurrentIndex(i);
        const auto question = exam.currentQuestion();
        m_now = m_now.addSecs(ThinkingSeconds);
        const bool rightly = i >= wrongCount;
        if (rightly)
            question->currentVariant()->answerCorrect();
        else
            question->currentVariant()->answerWrong();
        m_diary->answer(question->questionId(), Enum::PRACTICE_ExamSimulation, rightly, ThinkingSeconds);
        // Each question has its own value, so the number of wrong answers alone does not tell the
        // outcome.
        points += question->wrongValue();
        lostPoints += rightly ? 0 : question->wrongValue();
    }
    exam.finishExamSimulation();
    QTRY_COMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_ExamSimulationResult));
    // Up to ten lost points are a pass. The outcome is worked out here from the points and
    // compared with the app's own before the diary takes it.
    const bool isPassed = lostPoints <= 10;
    QCOMPARE(store().examData()->buildExamResult()->result(),
             int(isPassed ? Enum::EXAMRESULT_Passed : Enum::EXAMRESULT_NotPassed));
    // With 100 points in all and 4 of them lost, the diary gets 96 percent.
    m_diary->takeExam((points - lostPoints) * 100 / points, isPassed);
    StatusManager::instance().returnToState(Enum::STATE_StartScreen);
}

void tst_LearnersWeek::everyFigureAgreesWithWhatWasDone_data()
{
    QTest::addColumn<QString>("edition");
    QTest::newRow("base edition, which can do without the network") << QString();
    QTest::newRow("this edition") << QString(Enum::ApplicationKey_ZUKT);
}

void tst_LearnersWeek::everyFigureAgreesWithWhatWasDone()
{
    QFETCH(QString, edition);
    setEdition(edition);
    SessionData::config().set(u"mobile"_s, u"true"_s);
    // The empty key is the base edition, the one that can start without the network; the other
    // goes through Tuesday online.
    const bool hasOfflineMode = edition.isEmpty();
    const QTemporaryDir folder;
    m_service = std::make_unique<LearningService>(folder.path());
    QVERIFY(m_service->start());
    const ServiceCatalogue catalogue(
        {QStringLiteral(SOURCE_DIR "/assets/demo"), folder.path() + u"/school"_s});
    m_diary = std::make_unique<Diary>(catalogue);
    // The reference is used across several calls of startApp(), so resetting the session data must
    // clear this object and not replace it.
    GuidedLearnPath &path = SessionData::guidedLearnPath();
    // At once, and when the service has it.
    const auto checkFigures = [&] {
        // The first comparison shows what the app counts by itself, the second that the
        // confirmation of the service neither adds nor takes away anything. Offline there is no
        // second one, and the runs go on waiting.
        QTRY_COMPARE(shownFigures(), m_diary->figures());
        if (StatusManager::instance().offlineMode())
            return;
        upload();
        QTRY_COMPARE(shownFigures(), m_diary->figures());
    };

    // A failed check returns from the lambda it stands in and not from the test. Without this
    // question the following days would go on with wrong data and hide the first failure.
    const auto takeDay = [&](const std::function<void()> &day) {
        if (!QTest::currentTestFailed())
            day();
    };

    // Monday: the first step of the learning path
    takeDay([&] {
        startApp();
        m_diary->beginStep(0);
        // Nothing is done yet: all counts are zero and the forecasts are empty.
        checkFigures();
        path.start();
        // Answers 0, 3, 6 and so on are wrong and stay open in step 0, which gives Tuesday's run
        // its questions.
        work(3);
        leave();
        checkFigures();
    });

    // Tuesday, if possible without the network: again what was wrong, then a topic and an exam
    nextDay();
    takeDay([&] { hasOfflineMode ? startAppOffline() : startApp(); });
    takeDay([&] {
        // After a restart the app must still know that the path has begun, be it from the storage
        // or from the service.
        QVERIFY(SessionData::settings().studentGuidedStarted);
        checkFigures();
        path.start();
        work(0);
        leave();
        checkFigures();
        // The topic's id is given twice: once to find its questions, once to tell the app which
        // topic is practised.
        practise(Enum::PRACTICE_Topic, catalogue.questionIdsOfTopic(21), 21);
        checkFigures();
        takeExam(1);
        checkFigures();
    });

    // Wednesday: the app starts anew and finds what was not sent. The next step begins.
    nextDay();
    takeDay([&] {
        // In the base edition Tuesday's runs have only been stored so far. Here they are read and
        // sent, and the figures must be the same as before the restart.
        startApp();
        checkFigures();
        path.start();
        // Comes before work(), so that questions of step 1 which Tuesday's topic or exam got right
        // already count as done.
        m_diary->beginStep(1);
        work(2);
        leave();
        checkFigures();
    });

    // Thursday: marked questions lose their marks, unless they are marked again.
    nextDay();
    takeDay([&] {
        // The app is not restarted on this day, so it also has to notice by itself that the date
        // has changed.
        practise(Enum::PRACTICE_DifficultQuestions, flashCards().getDifficultQuestionList());
        checkFigures();
        takeExam(12);
        checkFigures();
    });

    // Friday: the app ends in the middle of an exam, which the service offers to go on with.
    nextDay();
    takeDay([&] {
        ExamSimulationContainer &exam = SessionData::examSimulation();
        exam.initialize(Enum::PRACTICE_ExamSimulation);
        SessionData::examSimulationCache().startExamSimulation();
        // Five right answers, and then startApp() clears the memory without the exam being
        // finished. The diary is not told of them.
        exam.autoAnswer(true, 5);
        startApp();
        // The figures must be those of Thursday: answers in an unfinished exam do not count yet.
        checkFigures();
        // The learner's data names the open exam, and the request brings it into the store, from
        // where startExam() takes it.
        QSignalSpy loaded(
            RequestManager::instance().loadExamSimulation(SessionData::student().openExamSimulation()),
            &Request::done);
        QTRY_COMPARE(loaded.size(), 1);
        exam.initialize(Enum::PRACTICE_ExamSimulation);
        exam.startExam(store().examData());
        // The five answers have come back, so they had reached the service before the app ended.
        QCOMPARE(exam.countCorrectAnswered(), 5);
        finishExam(0);
        checkFigures();
    });

    // Sunday: everything once more, and rightly
    nextDay();
    // Saturday passes without practice. Sunday is day 7, so the week's seconds still include
    // everything since Monday.
    nextDay();
    takeDay([&] {
        SessionData::practiceQuestions().initialize(Enum::PRACTICE_FlashCard);
        SessionData::practiceQuestions().startPractice(flashCards().getQuestionList(-1));
        work(0);
        leave();
        checkFigures();
        startApp();
        checkFigures();
        // With every card right the cards alone give 50, and the exams can only add to that, so
        // the light cannot be red.
        QVERIFY(SessionData::student().statusYellow());
    });
}

/// Some questions are only looked at, others are answered in several variants, and marks come and go.
void tst_LearnersWeek::answerAnything(PracticeQuestionContainer &practice)
{
    // On some days nearly everything is right.
    const int care = m_random.bounded(3, 40);
    for (int i = 0; i < practice.count(); ++i) {
        // This also serves for exams, whose container is passed as a practice. Marks, variants and
        // answers are drawn in a fixed order, which keeps a row repeatable.
        practice.setCurrentIndex(i);
        m_now = m_now.addSecs(1 + m_random.bounded(20));
        if (m_random.bounded(5) == 0)
            practice.mark();
        if (m_random.bounded(4) == 0)
            practice.nextVariant();
        // Taken after a possible change of the variant, since the answer has to go to the one that
        // is shown now.
        IQuestionVariant *variant = practice.currentQuestion()->currentVariant();
        // 0 leaves the question unanswered, 1 is wrong and the rest is right. With a care of 3
        // that is a third each; with 39, the highest, 37 of 39 are right.
        const int answer = m_random.bounded(care);
        if (answer > 1)
            variant->answerCorrect();
        else if (answer == 1)
            variant->answerWrong();
    }
}

/// Some, or none, which leaves the choice to the school. Now and then somebody puts it off.
void tst_LearnersWeek::chooseTheoryLessons()
{
    // Putting it off leaves the app on the selection screen. learnAnything() sees that no question
    // is shown and ends the run.
    if (m_random.bounded(4) == 0)
        return;
    for (const auto &lesson : SessionData::theoryLessons().lessons())
        lesson->setSelected(m_random.bounded(4) == 0);
    // The request gets an element of this document, so the document must live until the saving is
    // done; both waits below are in its scope.
    const pugi::xml_document selection = SessionData::theoryLessons().selectionXML();
    QSignalSpy saved(RequestManager::instance().saveTheoryLessonSelection(selection.document_element()),
                     &Request::done);
    QTRY_COMPARE(saved.size(), 1);
    QTRY_VERIFY(!RequestManager::instance().hasWaitingRequests());
    // The first start led to the selection instead of a question, so the path is started again now
    // that the choice is stored.
    SessionData::guidedLearnPath().start();
}

void tst_LearnersWeek::learnAnything(int kind, bool isKilled)
{
    // Nobody is faster than the next frame, in which the app takes in what has arrived.
    QTRY_VERIFY(FrameClock::instance().isIdle());
    // The product follows from the screen that the caller has opened, which is why a row names its
    // start screen.
    const int product = StatusManager::instance().currentProductId();
    ExamSimulationContainer &exam = SessionData::examSimulation();
    PracticeQuestionContainer &practice = SessionData::practiceQuestions();
    if (kind == Enum::PRACTICE_ExamSimulation || kind == Enum::PRACTICE_MockExam) {
        exam.initialize(kind);
        if (product == Enum::PRODUCT_BGQ) {
            const BGQExamSimulationContainer &rules = SessionData::bGQ_ExamSimulation();
            // These exams are composed from the rules of a licence class; there must be at least
            // one valid class.
            const int licenseClass = rules.getValidExamCreationConstraints().first().licenseClassId;
            exam.startbGQExam(store().startExamData(kind, rules.createExam(licenseClass)));
        } else if (SessionData::edition().composesExams) {
            // This edition composes its exams from models, and a random one is taken, so that
            // different rules get their turn.
            const auto &models = SessionData::examModelContainer().examModels();
            SessionData::examSimulationCache().beginExamSimulation(
                {}, models.at(m_random.bounded(int(models.size())))->examModelId);
        } else {
            SessionData::examSimulationCache().startExamSimulation();
        }
        QTRY_VERIFY(exam.count() > 0);
        answerAnything(exam);
        exam.finishExamSimulation();
        QTRY_COMPARE(StatusManager::instance().currentState(), Enum::STATE_ExamSimulationResult);
        // An exam is finished even if the app is to be killed; isKilled matters for the other
        // kinds of practice.
        StatusManager::instance().returnToPrevState();
        return;
    }
    if (kind == Enum::PRACTICE_GuidedLearnPath) {
        SessionData::guidedLearnPath().start();
        // On some starts the path asks for theory lessons first, on others it goes straight to its
        // questions.
        if (StatusManager::instance().currentState() == Enum::STATE_TheoryLessonSelection)
            chooseTheoryLessons();
        // The end of the path is sent at once.
        if (SessionData::guidedLearnPath().completed())
            QTRY_COMPARE(StatusManager::instance().currentState(), Enum::STATE_FinalStep);
    } else {
        double practiceId = qQNaN();
        // The first twelve cards serve the kinds that choose nothing else below. first(12)
        // requires that the product has at least twelve.
        QList<qint64> ids = SessionData::getFlashCardByProductId(product).getQuestionList(-1).first(12);
        // Takes one of the topmost topics and replaces both the twelve cards and the id of the
        // practice.
        const auto chooseTopic = [&](const TopicTreeContainer &tree) {
            const Topic *topic = tree.topicTree().at(m_random.bounded(int(tree.topicTree().size())));
            practiceId = double(topic->topicId());
            ids.clear();
            for (const QuestionStatus &question : topic->allQuestions())
                ids.append(question.id());
        };
        if (kind == Enum::PRACTICE_DifficultQuestions || kind == Enum::PRACTICE_BKF_DifficultQuestions)
            ids = SessionData::getFlashCardByProductId(product).getDifficultQuestionList();
        else if (kind == Enum::PRACTICE_Questionnaire)
            chooseTopic(SessionData::questionnaire());
        else if (kind == Enum::PRACTICE_Topic || product == Enum::PRODUCT_BKF)
            chooseTopic(SessionData::getTopicTreeByProductId(product));
        else if (kind == Enum::PRACTICE_ByKnowledge)
            practiceId = SessionData::practiceByKnowledge().basicKnowledgeStatus()->id();
        // No question may be marked at the moment; then there is nothing to practise, and the run
        // is left out.
        if (ids.isEmpty())
            return;
        practice.initialize(kind, practiceId);
        practice.startPractice(ids);
    }
    // The path can end on another screen, for example when the lessons were put off or the last
    // step is done. There is nothing to answer then.
    if (StatusManager::instance().currentState() != Enum::STATE_Question)
        return;
    answerAnything(practice);
    // The answers are given but the run is not closed. The caller starts the app anew, which must
    // find them in the storage.
    if (isKilled)
        return;
    practice.updateStatusContainer();
    StatusManager::instance().returnToPrevState();
}

void tst_LearnersWeek::theServiceComesToTheSameState_data()
{
    QTest::addColumn<QString>("edition");
    QTest::addColumn<QString>("login");
    QTest::addColumn<QString>("start");
    QTest::addColumn<QList<int>>("kinds");
    // The kinds differ by edition and product, because a run is started by its kind and needs the
    // matching data. The login chooses the learner, the start screen the product.
    const QList<int> common{Enum::PRACTICE_Topic, Enum::PRACTICE_FlashCard,
                            Enum::PRACTICE_DifficultQuestions};
    const QList<int> cars = common + QList<int>{Enum::PRACTICE_ByKnowledge, Enum::PRACTICE_GuidedLearnPath,
                                                Enum::PRACTICE_VariantTrainer, Enum::PRACTICE_ExamSimulation,
                                                Enum::PRACTICE_MockExam};
    const QString home = Enum::STATE_StartScreen;
    QTest::newRow("base edition") << QString() << u"new"_s << home << cars;
    QTest::newRow("this edition") << QString(Enum::ApplicationKey_ZUKT) << u"new"_s << home << cars;
    QTest::newRow("partner edition") << QString(Enum::ApplicationKey_BDLZ) << u"partner"_s << home
                                     << common + QList<int>{Enum::PRACTICE_Questionnaire,
                                                            Enum::PRACTICE_ExamSimulation};
    QTest::newRow("client edition") << QString(Enum::ApplicationKey_GPYK) << u"new"_s << home << common;
    QTest::newRow("initial qualification")
        << QString() << u"beginner"_s << QString(Enum::STATE_bGQ_StartScreen)
        << common + QList<int>{Enum::PRACTICE_ExamSimulation};
    QTest::newRow("further training") << QString() << u"refresher"_s << QString(Enum::STATE_BKF_StartScreen)
                                      << QList<int>{Enum::PRACTICE_BKF_Topic, Enum::PRACTICE_BKF_FlashCard,
                                                    Enum::PRACTICE_BKF_DifficultQuestions};
}

/// Both judge the same runs, in whatever way somebody learns, and whatever becomes of the line and the app.
void tst_LearnersWeek::theServiceComesToTheSameState()
{
    QFETCH(QString, edition);
    QFETCH(QString, login);
    QFETCH(QString, start);
    QFETCH(QList<int>, kinds);
    setEdition(edition);
    SessionData::config().set(u"mobile"_s, u"true"_s);
    const QTemporaryDir folder;
    m_service = std::make_unique<LearningService>(folder.path());
    QVERIFY(m_service->start());
    m_service->setVaries(true);
    startApp(login);
    // Up to 32 runs in a row. The loops ask for failures themselves, because a failed check inside
    // a helper does not end this method.
    for (int day = 0; day < 4 && !QTest::currentTestFailed(); ++day) {
        m_now = m_now.addDays(1);
        StatusManager::instance().goToState(start);
        for (int run = 0; run < 8 && !QTest::currentTestFailed(); ++run) {
            m_now = m_now.addSecs(600);
            // One run in six ends with the app killed, one in six with a lost confirmation, the
            // others undisturbed.
            const int trouble = m_random.bounded(6);
            learnAnything(kinds.at(m_random.bounded(int(kinds.size()))), trouble == 0);
            if (trouble == 0) {
                startApp(login);
                // startApp() ends on the general start screen, so the product's own screen has to
                // be opened again.
                StatusManager::instance().goToState(start);
            } else if (trouble == 1) {
                loseConfirmation();
            }
        }
        // What the app has counted itself over the day, including runs whose confirmation was
        // lost. The restart sends those and builds the state from the service's data.
        const QStringList mine = learningState();
        startApp(login);
        const QStringList theirs = learningState();
        // Line by line first, so that a failure names the first figure that differs; the sizes are
        // compared after that to find lines at the end that one side lacks.
        for (qsizetype i = 0; i < std::min(mine.size(), theirs.size()); ++i)
            QCOMPARE(theirs.at(i), mine.at(i));
        QCOMPARE(theirs.size(), mine.size());
    }
}

void tst_LearnersWeek::anAnswerCountsOnceThoughItsConfirmationGetsLost()
{
    setEdition(Enum::ApplicationKey_ZUKT);
    const QTemporaryDir folder;
    m_service = std::make_unique<LearningService>(folder.path());
    QVERIFY(m_service->start());
    const ServiceCatalogue catalogue({QStringLiteral(SOURCE_DIR "/assets/demo")});
    // work() writes into the diary, so there has to be one, although its figures are not compared
    // here.
    m_diary = std::make_unique<Diary>(catalogue);
    startApp();
    const QList<qint64> ids = flashCards().getQuestionList(-1).first(5);
    practise(Enum::PRACTICE_FlashCard, ids);
    loseConfirmation();
    // The stored run is sent a second time here, as the app never heard that the service has it.
    startApp();
    for (const qint64 id : ids) {
        const auto card = flashCards().getQuestion(id);
        // Each card was answered once. Counting the repeat would make the sum 2, and a row of two
        // for the right ones.
        QCOMPARE(card->correct() + card->wrong(), 1u);
        QVERIFY(card->continuousCorrect() <= 1);
    }
    // Five answers of 7 seconds are 35; with the run counted twice it would be 70.
    QCOMPARE(SessionData::student().practiceTime().today(), 5.0 * ThinkingSeconds);
}

void tst_LearnersWeek::anExamOnTwoDevicesIsFinishedOnce_data()
{
    QTest::addColumn<bool>("isOffline");
    QTest::newRow("the phone hears of it at the end") << false;
    QTest::newRow("it ends without a connection") << true;
}

/// The tablet finishes what a phone has begun, and is still shown there.
void tst_LearnersWeek::anExamOnTwoDevicesIsFinishedOnce()
{
    QFETCH(bool, isOffline);
    setEdition({});
    SessionData::config().set(u"mobile"_s, u"true"_s);
    const QTemporaryDir folder;
    m_service = std::make_unique<LearningService>(folder.path());
    QVERIFY(m_service->start());
    const ServiceCatalogue catalogue({QStringLiteral(SOURCE_DIR "/assets/demo")});
    m_diary = std::make_unique<Diary>(catalogue);
    ExamSimulationContainer &exam = SessionData::examSimulation();
    // Shows the exam that the store holds at the moment, whether the service has sent it or it was
    // read from the phone's copy.
    const auto takeUp = [&exam] {
        exam.initialize(Enum::PRACTICE_ExamSimulation);
        exam.startExam(store().examData());
    };
    startApp();
    exam.initialize(Enum::PRACTICE_ExamSimulation);
    SessionData::examSimulationCache().startExamSimulation();
    exam.autoAnswer(true, 1);
    // The exam is left open after one answer, and the restart plays the second device, which
    // learns of it from the service.
    startApp();

    QSignalSpy loaded(
        RequestManager::instance().loadExamSimulation(SessionData::student().openExamSimulation()),
        &Request::done);
    QTRY_COMPARE(loaded.size(), 1);
    takeUp();
    pugi::xml_document phone;
    // One process plays both devices. This copy keeps the exam as the phone shows it, with one
    // answer and not finished, before the tablet goes on.
    store().examData()->toXML(phone, false);
    finishExam(0);
    startApp();
    // The state with the tablet's result, as the service has it. Nothing the phone does from here
    // on may change it.
    const QStringList state = learningState();

    // Back on the phone: the store gets the old copy again, as if the phone had not heard of the
    // end.
    store().loadFromXML(phone.document_element());
    takeUp();
    // Three wrong answers make the phone's result differ from the tablet's, so a second counting
    // could not go unnoticed.
    exam.autoAnswer(false, 3);
    if (isOffline)
        StatusManager::instance().setOfflineMode(true);
    const qsizetype messages = m_screen.messages.size();
    exam.finishExamSimulation();
    if (isOffline) {
        // Without a connection the phone cannot know better and shows a result. The next start
        // sends the run and learns that the exam was already finished.
        QTRY_COMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_ExamSimulationResult));
        startApp();
    }
    QTRY_COMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_StartScreen));
    // The learner is told once that the exam is over, at the end of it when online, or after the
    // restart.
    QCOMPARE(m_screen.messages.size(), messages + 1);
    QCOMPARE(learningState(), state);
    // One more start shows that the phone's run is not kept and sent again later, and that the
    // service holds the same state.
    startApp();
    QCOMPARE(learningState(), state);
}

// The whole week runs on a plain core application, and the screen is one that records messages.
QTEST_GUILESS_MAIN(tst_LearnersWeek)
#include "tst_LearnersWeek.moc"
