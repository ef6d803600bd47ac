#include <QSignalSpy>
#include <QTest>

#include "AirDataCache.h"
#include "DataProviderBase.h"
#include "Enum.h"
#include "LearningService.h"
#include "QuickFolder.h"
#include "RecordingScreen.h"
#include "RequestManager.h"
#include "ResponseHandlers.h"
#include "StudentTime.h"
#include "TestApplication.h"
#include "TestEdition.h"
#include "TestStorage.h"
#include "Xml.h"

using namespace Qt::StringLiterals;
using namespace Enum;

namespace {

QStringList sorted(const QSet<QString> &names)
{
    QStringList list = names.values();
    list.sort();
    return list;
}

} // namespace

/// A device that has been online starts again in a tunnel.
class tst_OfflineStart : public QObject
{
    Q_OBJECT

private slots:
    void initTestCase();
    void knowsWhatTheServiceLastTold_data();
    void knowsWhatTheServiceLastTold();

private:
    TestApplication m_application;
    RecordingScreen m_screen;
    QuickFolder m_folder;
    LearningService m_service{m_folder.path()};
    /// The elements that have reached the session, with the language of their texts.
    QSet<QString> m_read;
};

void tst_OfflineStart::initTestCase()
{
    QVERIFY(m_service.start());
    IDataCache::setFactory([] { return std::make_unique<AirDataCache>(); });
    // Whose they are and what belongs to the account is known from these.
    const QStringList account{RESPONSETYPE_StudentData, RESPONSETYPE_SettingList,
                              RESPONSETYPE_ApplicationFeatureList};
    SessionData::student();
    for (const QString &type : ResponseHandlers::elementNames()) {
        if (!account.contains(type))
            ResponseHandlers::registerHandler(type, [this, type](const pugi::xml_node &element) {
                m_read.insert(type + Xml::text(element, "LanguageKey"));
            });
    }
}

void tst_OfflineStart::knowsWhatTheServiceLastTold_data()
{
    QTest::addColumn<QString>("edition");
    QTest::addColumn<QString>("student");
    const std::pair<QString, QStringList> editions[]{
        {QString(), {u"demo"_s, u"summit"_s, u"school"_s, u"driver"_s}},
        {ApplicationKey_BDLZ, {u"partner"_s, u"summit"_s}},
        {ApplicationKey_GPYK, {u"demo"_s, u"summit"_s}},
    };
    for (const auto &[edition, students] : editions) {
        for (const QString &student : students)
            QTest::addRow("%s, %s", qPrintable(edition), qPrintable(student)) << edition << student;
    }
}

void tst_OfflineStart::knowsWhatTheServiceLastTold()
{
    QFETCH(const QString, edition);
    QFETCH(const QString, student);
    // Another student than in the last row.
    StudentTime::instance().end();
    const TestStorage storage;
    setEdition(edition);
    SessionData::config().set(u"mobile"_s, u"true"_s);
    SessionData::config().set(u"httpServiceUrl"_s, m_service.descriptionAddress());
    RequestManager &requests = RequestManager::instance();
    requests.initialize(&StatusManager::instance());
    requests.dataProvider()->initialize(student, student, true, {});
    m_read.clear();
    QSignalSpy done(requests.loadCommonData(false), &Request::done);
    QTRY_COMPARE_WITH_TIMEOUT(done.size(), 1, 60'000);
    const QStringList online = sorted(m_read);

    SessionData::reset(false);
    IDataCache::instance().setLoadedQMVIdentifier({});
    m_read.clear();
    QVERIFY(IDataCache::instance().loadCommonData());
    QCOMPARE(sorted(m_read), online);
}

QTEST_GUILESS_MAIN(tst_OfflineStart)
#include "tst_OfflineStart.moc"
