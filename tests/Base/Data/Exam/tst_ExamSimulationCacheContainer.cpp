/*
 * Checks the store of exams that are loaded ahead and then given away one per start. Most tests
 * build an ExamSession, fill the cache with XML from exams(), change the student, the questions or
 * the connection, and look at the cache's length and the running exam. An empty store leads to a
 * request to the service, whose answer the test supplies by hand, or to a message when offline.
 * One edition does not draw on the store but composes its exams from a model. The cache, the
 * student and the running exam are shared through SessionData, so the session has to reset them
 * first.
 */
#include <QTest>

#include "ConfigContainer.h"
#include "Enum.h"
#include "ExamModelContainer.h"
#include "ExamSimulationCacheContainer.h"
#include "ExamSimulationContainer.h"
#include "PracticeSession.h"
#include "QuestionCacheContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"

using namespace Qt::StringLiterals;

namespace {

ExamSimulationCacheContainer &cache()
{
    return SessionData::examSimulationCache();
}

QString runningExam()
{
    return SessionData::examSimulation().examSimulationId();
}

/// Exams with so many questions each. The first is called "0".
QByteArray exams(const QList<int> &questionCounts)
{
    // An exam's id is its place in the list. All exams count their questions up from FirstSimple,
    // so a longer one contains the questions of a shorter one and some more.
    QByteArray list = "<OfflineExamSimulationList>";
    for (qsizetype i = 0; i < questionCounts.size(); ++i) {
        list += "<Exam ExamSimulationId='" + QByteArray::number(i) + "'><C LicenseClass='4'>";
        for (int id = 0; id < questionCounts.at(i); ++id)
            list += "<Q QuestionId='" + QByteArray::number(PracticeSession::FirstSimple + id) + "'/>";
        list += "</C></Exam>";
    }
    return list + "</OfflineExamSimulationList>";
}

void loadStudent(const QByteArray &attributes = {})
{
    // Without attributes this is the standard student at revision 30 with class 4, from whom the
    // test rows deviate.
    SessionData::student().loadFromXML(TestXml(
        "<StudentData Languages='DE' " +
        (attributes.isEmpty() ? "AccountId='815' QMV='12' QMVRevision='30' LicenseClasses='4'" : attributes) +
        "/>"));
}

/// A student who is about to take an exam, with nothing in store.
class ExamSession : public PracticeSession
{
public:
    explicit ExamSession(const QString &edition = {}) : PracticeSession(edition)
    {
        loadStudent();
        // With true, the exams kept on the device go as well, so nothing from an earlier test is
        // left.
        cache().cleanup(true);
        // Sets the kind of practice that a started exam will have.
        SessionData::examSimulation().initialize(Enum::PRACTICE_MockExam);
    }
};

} // namespace

class TestExamSimulationCacheContainer : public QObject
{
    Q_OBJECT

private slots:
    void givesAwayOneExamForEachStart()
    {
        const ExamSession session;
        cache().loadFromXML(TestXml(exams({1, 2, 3})));
        cache().startExamSimulation();
        // The exam loaded last is given away first: "2", with three questions. Two remain.
        QCOMPARE(runningExam(), u"2"_s);
        QCOMPARE(SessionData::examSimulation().count(), 3);
        QCOMPARE(SessionData::examSimulation().currentExamData()->practiceType(),
                 int(Enum::PRACTICE_MockExam));
        QCOMPARE(cache().length(), 2);

        // The app starts anew.
        cache().cleanup(false);
        // cleanup(false) leaves the exams on the device, from where they are read again. The one
        // already started does not come back.
        QCOMPARE(cache().length(), 2);
        cache().startExamSimulation();
        QCOMPARE(runningExam(), u"1"_s);
        // The student logs off.
        SessionData::reset(true);
        // The same student finds nothing after logging off, so the reset must have cleared the
        // device too.
        cache().cleanup(false);
        loadStudent();
        QCOMPARE(cache().length(), 0);
    }

    void keepsOnlyWhatFitsTheStudent_data()
    {
        QTest::addColumn<QByteArray>("student");
        QTest::addColumn<int>("length");
        const auto row = [](const char *name, const QByteArray &student, int length) {
            QTest::newRow(name) << student << length;
        };
        // The exams are stored at revision 30. A distance of 9 keeps them and one of 10 drops
        // them, upwards to 40 as well as downwards to 20.
        row("same", "AccountId='815' QMV='12' QMVRevision='30' LicenseClasses='4'", 2);
        row("few changes", "AccountId='815' QMV='12' QMVRevision='39' LicenseClasses='4'", 2);
        row("many changes", "AccountId='815' QMV='12' QMVRevision='40' LicenseClasses='4'", 0);
        row("many taken back", "AccountId='815' QMV='12' QMVRevision='20' LicenseClasses='4'", 0);
        row("other material", "AccountId='815' QMV='13' QMVRevision='30' LicenseClasses='4'", 0);
        row("further class", "AccountId='815' QMV='12' QMVRevision='30' LicenseClasses='5'", 0);
        row("other account", "AccountId='816' QMV='12' QMVRevision='30' LicenseClasses='4'", 0);
    }

    void keepsOnlyWhatFitsTheStudent()
    {
        const ExamSession session;
        QFETCH(QByteArray, student);
        QFETCH(int, length);
        cache().loadFromXML(TestXml(exams({1, 1})));
        loadStudent(student);
        QCOMPARE(cache().length(), length);
        // The same must hold when the exams are read from the device again.
        cache().cleanup(false);
        QCOMPARE(cache().length(), length);

        // New exams do not make old ones pass.
        loadStudent();
        cache().cleanup(true);
        cache().loadFromXML(TestXml(exams({1, 1})));
        loadStudent(student);
        cache().loadFromXML(TestXml(exams({1})));
        // The exam just loaded fits the current student in every row. The two old ones stay only
        // if they fit as well, so "same" ends at 3 and "other account" at 1.
        QCOMPARE(cache().length(), length + 1);
    }

    /// What the app lacks it would not ask, and the service would count it as not answered.
    void givesNoExamThatLacksQuestions()
    {
        const ExamSession session;
        IDataCache::instance().setLoadedQMVIdentifier(SessionData::settings().localQMVIdentifier());
        cache().loadFromXML(TestXml(exams({1, 51, 2})));
        // The 51 questions of the middle exam reach beyond what the session's catalogue holds, so
        // that exam does not count.
        QCOMPARE(cache().length(), 2);
        // New question material has one question less.
        SessionData::getQuestionsByProductId(Enum::PRODUCT_TARNWICK)
            .loadFromXML(TestXml("<L><Q QuestionId='10' Type='1'/></L>"));
        // Question 10 is all that is left. It is the only question of the first exam, while the
        // other one lacks its second.
        QCOMPARE(cache().length(), 1);
        cache().cleanup(false); // from the device
        QCOMPARE(cache().length(), 1);
    }

    void tellsLongAccountIdsApart()
    {
        const ExamSession session;
        const QByteArray material = " QMV='12' QMVRevision='30' LicenseClasses='4'";
        // This id is 2^53 + 1, which a double cannot hold and rounds to 2^53, the id used below.
        // Had the id passed through a double, the two accounts would look the same.
        loadStudent("AccountId='9007199254740993'" + material);
        cache().loadFromXML(TestXml(exams({1})));
        cache().cleanup(false); // from the device
        QCOMPARE(cache().length(), 1);
        loadStudent("AccountId='9007199254740992'" + material);
        QCOMPARE(cache().length(), 0);
    }

    /// Many small updates are a big one.
    void newExamsDoNotRejuvenateOldOnes()
    {
        const ExamSession session;
        cache().loadFromXML(TestXml(exams({1})));
        // Each step is only 8 revisions, which alone would keep the exams, but 46 is 16 away from
        // the first 30.
        for (const char *revision : {"38", "46"}) {
            loadStudent("AccountId='815' QMV='12' LicenseClasses='4' QMVRevision='"_ba + revision + "'");
            cache().loadFromXML(TestXml(exams({1})));
        }
        // Had loading at 38 moved the mark of the store, all three exams would remain. The mark
        // stays at the oldest revision, so both earlier exams go and only the newest is left.
        QCOMPARE(cache().length(), 1);
    }

    void asksTheServiceWhenNothingIsLeft()
    {
        const ExamSession session;
        SessionData::config().set(u"mobile"_s, u"true"_s);
        cache().startExamSimulation();
        // An empty store asks for the full 10 exams.
        QVERIFY(session.service->documents.last().contains(u"<string>10</string>"_s));
        session.service->answer("<ResultList>" + exams({1, 2}) + "</ResultList>");
        // The start that was waiting goes on with the answer and takes the last exam. One stays
        // behind, so the next request is for 10 - 1 = 9.
        QCOMPARE(runningExam(), u"1"_s);

        // Each upload fills up.
        RequestManager::instance().saveAnswers({});
        QVERIFY(session.service->documents.last().contains(u"<string>9</string>"_s));
    }

    /// This edition's exams have questions of their own, which may be missing while the exams are there.
    void asksForNoMoreThanIsMissing()
    {
        const ExamSession session(Enum::ApplicationKey_ZUKT);
        SessionData::config().set(u"mobile"_s, u"true"_s);
        cache().loadFromXML(TestXml(exams({1, 2})));
        cache().startExamSimulation();
        // The two stored exams cannot be started without their questions, but they still count as
        // stock: 10 - 2 = 8.
        QVERIFY(session.service->documents.last().contains(u"<string>8</string>"_s));
    }

    void anEmptyAnswerIsNotAskedForAgain()
    {
        const ExamSession session;
        cache().startExamSimulation();
        session.service->answer("<ResultList><OfflineExamSimulationList/></ResultList>");
        // Asking again after an empty answer could go on without end, so one request is all and
        // the student gets a message.
        QCOMPARE(session.service->documents.size(), 1);
        QCOMPARE(session.screen.messages.last().message, u"[Error.CouldNotCreateExamSimulation]"_s);
    }

    /// The student may have returned to the start screen while the service was not there.
    void aLateAnswerStartsNothing()
    {
        const ExamSession session;
        cache().startExamSimulation();
        // Stands for leaving the exam while the request is still open.
        SessionData::examSimulation().cleanup();
        session.service->answer("<ResultList>" + exams({1}) + "</ResultList>");
        QCOMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_StartScreen));
        // The exam that arrived is not lost but waits for the next start.
        QCOMPARE(cache().length(), 1);
    }

    void offline_data()
    {
        QTest::addColumn<QList<int>>("questionCounts");
        QTest::addColumn<QString>("message");
        // A null message means that the exam starts.
        QTest::newRow("nothing left") << QList<int>() << u"[Error.NoMoreCachedExamSimulation]"_s;
        // Only the last exam is looked at. Its 21 questions exceed the 20 allowed, and the shorter
        // one before it is not tried.
        QTest::newRow("more than the student may answer")
            << QList{5, 21} << u"[OfflineMode.NoMoreQuestions]"_s;
        // Exactly 20 questions are still allowed, and the longer exam in the store does not
        // matter.
        QTest::newRow("another one is longer") << QList{21, 20} << QString();
    }

    void offline()
    {
        const ExamSession session;
        QFETCH(QList<int>, questionCounts);
        QFETCH(QString, message);
        SessionData::settings().loadFromXML(
            TestXml("<L><S Key='General.OfflineQuestionCount' Value='20'/></L>"));
        cache().loadFromXML(TestXml(exams(questionCounts)));
        StatusManager::instance().setOfflineMode(true);
        cache().startExamSimulation();
        const auto &messages = session.screen.messages;
        QCOMPARE(messages.isEmpty() ? QString() : messages.last().message, message);
        // Either a message is shown or an exam runs, never both. Only an exam that starts leaves
        // the store, so a refused one is kept.
        QCOMPARE(runningExam().isNull(), !message.isNull());
        QCOMPARE(cache().length(), questionCounts.size() - (message.isNull() ? 1 : 0));
    }

    void thePartnerEditionComposesItsExams()
    {
        const ExamSession session(Enum::ApplicationKey_HJMV);
        cache().loadFromXML(TestXml(exams({1})));
        SessionData::examModelContainer().loadFromXML(
            TestXml("<L><M ExamModelId='3' Time='20' LicenseClasses='4'><P QuestionCount='1'/></M></L>"));
        cache().startExamSimulation();
        // This edition asks for a model first, although an exam is in store.
        QVERIFY(session.screen.isChoosingExamModel);
        QVERIFY(runningExam().isNull());

        // The catalogue has nothing for class 4.
        cache().beginExamSimulation({}, 3);
        QCOMPARE(session.screen.messages.last().message, u"[Error.CouldNotCreateExamSimulation]"_s);
        SessionData::getQuestionsByProductId(Enum::PRODUCT_GEARLING)
            .loadFromXML(TestXml(
                "<L><Q QuestionId='7' Type='1' LicenseClasses='4'/><Q QuestionId='10' Type='1'/></L>"));
        cache().beginExamSimulation({}, 3);
        // Question 7 is the only one with class 4, so the model has to pick it. Question 10
        // belongs to the stored exam, which is still there at the end because composing does not
        // use the store.
        QCOMPARE(SessionData::examSimulation().currentQuestion()->questionId(), 7);
        QCOMPARE(cache().length(), 1);
    }
};

QTEST_GUILESS_MAIN(TestExamSimulationCacheContainer)
#include "tst_ExamSimulationCacheContainer.moc"
