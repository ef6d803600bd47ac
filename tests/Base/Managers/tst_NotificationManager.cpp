/*
 * Checks when reminders are scheduled or cancelled, and where an opened one leads. Device notes
 * the orders it gets and School the views it is asked to show, both as short strings that the
 * tests compare in order. The check methods drive the scheduling, deliver() plays a notification
 * that the student has opened, and the session's screen gives the answers to messages and date
 * prompts. init() builds session, school and device anew for each test and data row and gives the
 * device to StatusManager.
 */
#include <QTest>

#include "DateUtil.h"
#include "Enum.h"
#include "IDrivingSchool.h"
#include "NotificationManagerBase.h"
#include "PracticeSession.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "TestXml.h"

using namespace Qt::StringLiterals;
using namespace Enum;

namespace {

/// Writes down what it is asked to do.
class Device : public NotificationManagerBase
{
public:
    bool scheduleLocalNotification(const NotificationWrapper &notification) override
    {
        scheduled.append(notification);
        calls.append(
            u"%1 %2"_s.arg(notification.id()).arg(notification.timestamp().toString(u"dd.MM. HH:mm")));
        return true;
    }
    // A minus marks a cancelled id, so -200 followed by 200 26.05. 09:00 reads as a reminder that
    // was replaced.
    void cancelingLocalNotification(int id) override { calls.append(u"-%1"_s.arg(id)); }
    void cancelingAllLocalNotification() override {}
    using NotificationManagerBase::handleNotification;

    // Empties the record as well, so the next comparison sees only what has been asked since.
    QStringList take() { return std::exchange(calls, {}); }

    QList<NotificationWrapper> scheduled;
    QStringList calls;
};

struct School : IDrivingSchool
{
    // Installs itself for as long as it lives, so creating and resetting m_school is all that a
    // test needs to do.
    School() { install(this); }
    ~School() override { install(nullptr); }

    bool documentsFromTally() const override { return fromSchool; }
    bool practicalLessonsFromTally() const override { return fromSchool; }
    bool theoreticalLessonsFromTally() const override { return fromSchool; }
    bool allDocumentsPresent() const override { return allDocuments; }
    bool selfCaptureDocumentsActive() const override { return true; }
    bool selfCaptureTheoryLessonActive() const override { return true; }
    QDateTime examTaskRequestDate() const override { return requestDate; }
    void saveExamTaskRequest(const QDateTime &date) override { requestDate = date; }
    void saveExamTask(const QDateTime &expiry) override { calls += expiry.toString(u"dd.MM.yyyy"); }
    bool isManagementStatusLoaded() const override { return true; }
    bool isLessonStatusLoaded() const override { return lessonsLoaded; }
    // Keeps the callback instead of calling it, so the test decides when the loading ends and
    // whether lessonsLoaded is true by then.
    void loadLessonStatus(const QObject *, std::function<void()> done) override { lessonsDone = done; }
    bool hasTheoryLesson() const override { return true; }
    bool hasCalendar() const override { return true; }
    void showDocumentView() override { calls += u"documents"_s; }
    void showExamDateSelection(const QString &classKey) override { calls += u"date "_s + classKey; }
    void showChangeExamDate(const QString &classKey) override { calls += u"change "_s + classKey; }
    void showCalendarViewOrChangeExamDate() override { calls += u"calendar"_s; }
    void startQuestionnaire(const QString &point) override { calls += point; }

    // One switch for documents, practical and theoretical lessons together.
    bool fromSchool = false;
    bool allDocuments = false;
    bool lessonsLoaded = true;
    QDateTime requestDate;
    std::function<void()> lessonsDone;
    QStringList calls;
};

} // namespace

class tst_NotificationManager : public QObject
{
    Q_OBJECT

    /// Its clock stands at 12:00 on 13 May 2024.
    std::unique_ptr<PracticeSession> m_session;
    std::unique_ptr<School> m_school;
    std::unique_ptr<Device> m_device;

    static void setStartOfTraining(const QByteArray &date)
    {
        SessionData::student().loadFromXML(
            TestXml("<StudentData AccountId='815' Languages='DE' FirstLogin='" + date + "'/>"));
    }

    void deliver(int id, const QVariantMap &more = {})
    {
        QVariantMap extra{{"id", id}, {"accountId", 815.}};
        // Inserting a map replaces keys that are there already, so more can also override the id
        // or the account, as leadsOn() does with accountId 4.
        extra.insert(more);
        m_device->handleNotification(true, extra);
    }

private slots:
    void init()
    {
        m_session = std::make_unique<PracticeSession>();
        SessionData::settings().loadFromXML(TestXml("<SettingList/>"));
        m_school = std::make_unique<School>();
        m_device = std::make_unique<Device>();
        StatusManager::instance().setNotification(*m_device);
    }
    void cleanup()
    {
        // The session goes while the school is still installed. The device stays, because
        // StatusManager was given it; init() replaces it and hands over the new one.
        m_session.reset();
        m_school.reset();
    }

    void remindsOfMissingDocuments_data()
    {
        QTest::addColumn<QByteArray>("start");
        QTest::addColumn<bool>("fromSchool");
        QTest::addColumn<QStringList>("calls");
        // The reminders fall 14 and 21 days after the start at the same time of day: 12.05. gives
        // 26.05. and 02.06. With the clock at 13.05. 12:00, a start on 28.04. puts the first on
        // 12.05., which is over, so it is just cancelled and only 19.05. is scheduled.
        QTest::newRow("new") << QByteArray("12.05.2024 09:00") << false
                             << QStringList{"-200", "200 26.05. 09:00", "-300", "300 02.06. 09:00"};
        QTest::newRow("15 days") << QByteArray("28.04.2024 12:00") << false
                                 << QStringList{"-200", "-300", "300 19.05. 12:00"};
        QTest::newRow("22 days") << QByteArray("21.04.2024 12:00") << false << QStringList{"-200", "-300"};
        QTest::newRow("the school knows")
            << QByteArray("12.05.2024 09:00") << true << QStringList{"-200", "-300"};
        // Without a readable date nothing happens at all, not even the cancelling.
        QTest::newRow("no date") << QByteArray("soon") << false << QStringList();
    }
    void remindsOfMissingDocuments()
    {
        QFETCH(QByteArray, start);
        QFETCH(bool, fromSchool);
        QFETCH(QStringList, calls);
        setStartOfTraining(start);
        m_school->fromSchool = fromSchool;
        m_device->startupChecks();
        QCOMPARE(m_device->take(), calls);
    }

    void remindsOfTheExamTask()
    {
        m_device->checkDocumentExamTaskRequestReminder();
        QCOMPARE(m_device->take(), {u"-400"_s});
        m_school->allDocuments = true;
        // With all documents present and no request yet, the request reminder comes 14 days from
        // now, on 27.05., and the expiry reminder 35 days from now, on 17.06. Once a request date
        // is known, the first is cancelled again.
        m_device->checkDocumentExamTaskRequestReminder();
        m_device->checkDocumentExamTaskExpiryReminder();
        QCOMPARE(m_device->take(), (QStringList{"400 27.05. 12:00", "500 17.06. 12:00"}));
        m_school->requestDate = DateUtil::now();
        m_device->checkDocumentExamTaskRequestReminder();
        QCOMPARE(m_device->take(), {u"-400"_s});
    }

    void remindsOfExams()
    {
        const QDateTime exam = DateUtil::now().addDays(5);
        // The exam is on 18.05., and the second reminder comes two days before it, on 16.05.,
        // three days from now. Five days ahead, the first reminder is only cancelled. For an exam
        // tomorrow, further down, both moments are over and nothing is scheduled.
        m_device->checkLessonExamReminder(603, 703, exam, "B");
        QCOMPARE(m_device->take(), (QStringList{"-603", "-703", "703 16.05. 12:00"}));
        const NotificationWrapper &notification = m_device->scheduled.last();
        QCOMPARE(notification.type(), NOTIFICATION_SecondLessonExamReminder);
        QCOMPARE(notification.classKey(), u"B"_s);
        QCOMPARE(notification.examDate(), u"18.05.2024 12:00"_s);
        QCOMPARE(notification.delayInSeconds(), 3 * 86400);
        m_device->checkLessonExamReminder(600, 700, DateUtil::now().addDays(1));
        m_device->checkEvalTopic3Reminder(800, DateUtil::now().addDays(1));
        // A reminder for this very moment is no longer scheduled; the date has to lie in the
        // future.
        m_device->checkEvalTopic3Reminder(800, DateUtil::now());
        QCOMPARE(m_device->take(), (QStringList{"-600", "-700", "-800", "800 14.05. 12:00", "-800"}));
    }

    void leadsOn()
    {
        auto &screen = m_session->screen;
        deliver(300);
        deliver(103, {{"classKey", "B"}});
        deliver(900);
        QCOMPARE(std::exchange(m_school->calls, {}), (QStringList{"documents", "date B"}));
        deliver(603, {{"classKey", "B"}, {"examDate", "18.05.2024 12:00"}});
        screen.messages.last().no();
        m_school->fromSchool = true;
        deliver(600, {{"examDate", "18.05.2024 12:00"}});
        screen.messages.last().yes();
        QCOMPARE(m_school->calls, (QStringList{"change B", "calendar"}));
        // Meant for another account, so it must lead nowhere, and the count stays at the two calls
        // from before.
        deliver(300, {{"accountId", 4.}});
        QCOMPARE(m_school->calls.size(), 2);
    }

    void theExamTaskEndsAfterAYear_data()
    {
        QTest::addColumn<QDate>("day");
        QTest::addColumn<QString>("expiry");
        QTest::newRow("first of a month") << QDate(2024, 3, 1) << u"28.02.2025"_s;
        QTest::newRow("in a month") << QDate(2024, 6, 15) << u"14.06.2025"_s;
        // The three rows fit taking off a day first and then adding a year: 29.02.2024 becomes
        // 28.02.2024 and then 28.02.2025. The other way round, this row would end on 27.02.2025.
        QTest::newRow("leap day") << QDate(2024, 2, 29) << u"28.02.2025"_s;
    }
    void theExamTaskEndsAfterAYear()
    {
        QFETCH(QDate, day);
        QFETCH(QString, expiry);
        deliver(500);
        // An empty answer leads to the documents and saves nothing. The valid date after it adds
        // the expiry as the last call.
        m_session->screen.answerDate({});
        QCOMPARE(m_school->calls, {u"documents"_s});
        m_session->screen.answerDate(day.startOfDay());
        QCOMPARE(m_school->calls.last(), expiry);
    }

    void waitsForWhatItNeeds()
    {
        // Notification 103 needs the lesson status and stays current while that loads. The 300
        // that comes meanwhile is put off from 12:00 to 13:00 with its title kept, and 103 goes on
        // once the callback runs.
        m_school->lessonsLoaded = false;
        deliver(103, {{"classKey", "B"}});
        // Only one is current; the next one comes again in an hour, unchanged.
        deliver(300, {{"title", "T"}});
        QCOMPARE(m_device->take(), {u"300 13.05. 13:00"_s});
        QCOMPARE(m_device->scheduled.last().title(), u"T"_s);
        QVERIFY(m_school->calls.isEmpty());
        m_school->lessonsLoaded = true;
        m_school->lessonsDone();
        QCOMPARE(std::exchange(m_school->calls, {}), {u"date B"_s});

        m_school->lessonsLoaded = false;
        deliver(103, {{"classKey", "B"}});
        // The callback runs although the lessons are still not loaded. It is taken out before the
        // call, so an empty lessonsDone afterwards proves that no second load was asked for; the
        // student gets a message instead.
        std::exchange(m_school->lessonsDone, {})();
        QVERIFY(!m_school->lessonsDone);
        QCOMPARE(m_session->screen.messages.size(), 1);

        StatusManager::instance().setOfflineMode(true);
        deliver(300);
        QVERIFY(m_school->calls.isEmpty());
        StatusManager::instance().resetRequestManager();
        StatusManager::instance().setOfflineMode(false);
        // Being online again does not bring back the notification that was opened offline.
        m_device->processNotification();
        QVERIFY(m_school->calls.isEmpty());
    }

    void opensTheLastQuestionnaire()
    {
        deliver(800);
        // The flag is set even while questionnaires are disabled, but nothing opens. Only after
        // Eval.Enabled is true does the same notification start the questionnaire and lead to its
        // state.
        QVERIFY(SessionData::settings().evalShowTopic3);
        QVERIFY(m_school->calls.isEmpty());
        SessionData::settings().set("Eval.Enabled", "true");
        deliver(800);
        QCOMPARE(m_school->calls, {QString(EVAL_POINT_Overall)});
        QCOMPARE(StatusManager::instance().stateList(), (QStringList{STATE_StartScreen, STATE_EvalStatus}));
    }
};

QTEST_GUILESS_MAIN(tst_NotificationManager)
#include "tst_NotificationManager.moc"
