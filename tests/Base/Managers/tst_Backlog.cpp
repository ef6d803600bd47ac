#include <QSignalSpy>
#include <QTest>

#include "Account.h"
#include "Backlog.h"
#include "Document.h"
#include "DocumentStatusContainer.h"
#include "DocumentUploads.h"
#include "Enum.h"
#include "LessonStatusContainer.h"
#include "ManagementStatusContainer.h"
#include "MessageContainer.h"
#include "PracticalModuleSummaryContainer.h"
#include "PracticeData.h"
#include "PracticeDataContainer.h"
#include "SchoolSession.h"
#include "SettingContainer.h"
#include "UnsentChanges.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

/// What a student may leave on the device.
struct Kind
{
    QString name;
    std::function<void()> leave;
    /// What only the request has that sends it, or looks for it.
    QString sign;
};

void leaveAnswer()
{
    const TestXml run("<Questions ProductId='1' PracticeType='4'><Question QuestionId='1'/></Questions>");
    SessionData::practiceData().addPendingPracticeData(PracticeData::fromXML(run));
}

void leaveErrand()
{
    const TestXml cancellation("<LessonCancellation Id='a1' Type='ST' Date='02.01.2040 13:45'/>");
    UnsentChanges::instance().add(SessionData::account().accountKey(), UnsentChanges::ERRANDS, cancellation,
                                  u"LessonCancellation.a1"_s);
}

void leavePhoto()
{
    const QSignalSpy kept(&DocumentUploads::instance(), &DocumentUploads::finished);
    DocumentUploads::instance().add(Document(TestXml("<D DocumentTypeId='2'/>")), u"png"_s, {}, {"scan"});
    QTRY_COMPARE(kept.size(), 1);
}

const QList<Kind> Kinds{
    {u"answers"_s, &leaveAnswer, u"PracticeType="_s},
    {u"practical results"_s,
     [] {
         SessionData::practicalModuleSummary().addResult(u"street"_s, {4, 6});
     },
     u"Key=\"street\""_s},
    {u"message"_s, [] { SessionData::messages().sendMessage(5, u"Clara Holm"_s, u"Shoes"_s, u"Which?"_s); },
     u"Subject=\"Shoes\""_s},
    {u"lesson record"_s, [] { SessionData::lessonStatus().setTheoryExamDate(DateUtil::now()); },
     u"TheoryExamDate="_s},
    {u"document record"_s, [] { SessionData::documentStatus().setExamTaskRequested(true); },
     u"ExamTaskRequested="_s},
    {u"prior possession"_s,
     [] { SessionData::managementStatus().savePriorPossession({u"B"_s}, DateUtil::now()); },
     u"PriorPossessionStatus"_s},
    {u"errand"_s, &leaveErrand, u"\"StudentSchedule\""_s},
    {u"photo"_s, &leavePhoto, u"scan"_s}};

} // namespace

/// Whatever waits on the device goes to the service, and nobody has to ask for it.
class tst_Backlog : public QObject
{
    Q_OBJECT

private:
    TestDataProvider &service() { return *m_session->service; }

    /// What has not come to the service. It takes all that comes.
    QString missing()
    {
        while (service().isBusy)
            m_session->answer("<LessonStatus Result='Success'/><DocumentStatus Result='Success'/>"
                              "<MessageData/><UploadDocument Result='Success'/>");
        const QString all = service().documents.join(u'\n');
        QStringList names;
        for (const Kind &kind : Kinds) {
            if (!all.contains(kind.sign))
                names.append(kind.name);
        }
        return names.join(u", "_s);
    }

private slots:
    void initTestCase() { Backlog::instance().startup(); }

    /// The student has learned without a connection.
    void init()
    {
        m_session = std::make_unique<SchoolSession>();
        SessionData::settings().setLocalQMVIdentifier(u"1"_s);
        TestDataCache::get().setLoadedQMVIdentifier(u"1"_s);
        StatusManager::instance().setOfflineMode(true);
        for (const Kind &kind : Kinds)
            kind.leave();
        QCOMPARE(service().documents.size(), 0);
    }
    void cleanup()
    {
        StatusManager::instance().logOff();
        m_session.reset();
    }

    void goesAtOnceWhenTheConnectionIsBack()
    {
        Backlog::firstPause = 1h;
        StatusManager::instance().setOfflineMode(false);
        QCOMPARE(missing(), QString());
    }

    void goesAgainAfterAPause()
    {
        Backlog::firstPause = 10ms;
        StatusManager::instance().setOfflineMode(false);
        while (service().isBusy)
            service().fail(Enum::FLEX_HttpServiceNotReady);
        service().documents.clear();
        QTRY_COMPARE(missing(), QString());
    }

    /// Whatever else the service is asked for meanwhile.
    void waitsForTheEndOfAnExam()
    {
        Backlog::firstPause = 1h;
        StatusManager::instance().goToState(Enum::STATE_ExamSimulation);
        StatusManager::instance().setOfflineMode(false);
        Backlog::firstPause = 10ms;
        RequestManager::instance().loadAudioBookData();
        m_session->answer({});
        QTest::qWait(100);
        QCOMPARE(service().documents.size(), 1);
        StatusManager::instance().goToState(Enum::STATE_StartScreen);
        QTRY_COMPARE(missing(), QString());
    }

private:
    std::unique_ptr<SchoolSession> m_session;
};

QTEST_GUILESS_MAIN(tst_Backlog)
#include "tst_Backlog.moc"
