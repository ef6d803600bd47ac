#include <QSignalSpy>
#include <QTest>

#include "Enum.h"
#include "ExtensionDataContainer.h"
#include "PracticalModuleSummaryContainer.h"
#include "PracticalPackageContainer.h"
#include "PracticalPackageOverviewContainer.h"
#include "PracticeSession.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "TestXml.h"
#include "VideoMenuElement.h"

using namespace Qt::StringLiterals;

namespace {

const QByteArray Package = R"(
<PracticalPackage PracticalPackageId="7">
  <PracticalPackageText LanguageKey="DE" Text="A ball"/>
  <PracticalPackageElement PracticalPackageElementId="1" Points="4">
    <VideoMenu itemVideo="film">
      <Menu id="a" timestamp="2"><Entry x="10" startTimestamp="2" endTimestamp="3" showMenu="b" textLabel="brake"/></Menu>
      <Menu id="b" timestamp="5"><Entry style="transparent"/><Entry showMenu="c"/></Menu>
    </VideoMenu>
  </PracticalPackageElement>
  <PracticalPackageElement PracticalPackageElementId="2" Points="9"><SearchImage/></PracticalPackageElement>
  <PracticalPackageElement PracticalPackageElementId="3" Points="6"><VideoMenu/></PracticalPackageElement>
  <PracticalPackageElementTextList LanguageKey="DE"><Text Key="brake" Text="Brake"/></PracticalPackageElementTextList>
  <PracticalPackageElementItemList LanguageKey="DE">
    <Item Key="film" MediaItemLanguageId="9000000001"/>
  </PracticalPackageElementItemList>
</PracticalPackage>)";

PracticalPackageContainer &package()
{
    return SessionData::practicalPackage();
}

std::shared_ptr<VideoMenuElement> film(int index = 0)
{
    return std::dynamic_pointer_cast<VideoMenuElement>(package().elementList().at(index));
}

void answer(int index)
{
    film(index)->answer();
}

void logIn(int account)
{
    SessionData::reset(true);
    SessionData::student().loadFromXML(
        TestXml("<StudentData AccountId='" + QByteArray::number(account) + "'/>"));
}

} // namespace

class TestPracticalTrainers : public QObject
{
    Q_OBJECT

private slots:
    void init()
    {
        m_session.emplace();
        package().loadPracticalPackageDataFromXML(TestXml(Package));
    }
    void cleanup()
    {
        SessionData::reset(false);
        m_session.reset();
    }

    void readsThePackage()
    {
        QCOMPARE(package().text(), u"A ball"_s);
        QCOMPARE(package().elementList().size(), 2);
        const QList<VideoMenu> &menus = film()->menuList();
        const VideoMenuEntry &entry = menus.at(0).entryList.first();
        QCOMPARE(entry.label(), u"Brake"_s);
        QCOMPARE(entry.showMenu(), &menus.at(1));
        QCOMPARE(menus.at(1).entryList.first().showMenu(), nullptr);
        QVERIFY_THROWS_EXCEPTION(std::runtime_error, menus.at(1).entryList.last().showMenu());
        QCOMPARE(film()->videoId(), 9'000'000'001.0);
        QVERIFY(qIsNaN(film(1)->videoId()));
        QVERIFY(!package().isFinished() && package().points() == 0);

        QVERIFY_THROWS_EXCEPTION(std::runtime_error, package().loadPracticalPackageDataFromXML(TestXml(
                                                         "<PracticalPackage><Other/></PracticalPackage>")));
        QVERIFY(!package().currentElement());
        QCOMPARE(package().text(), u"[Unknown]"_s);
    }

    void leadsThroughThePackageAndBack()
    {
        StatusManager &status = StatusManager::instance();
        status.goToState(Enum::STATE_PracticalPackages);
        status.goToState(Enum::STATE_PracticalPackage);
        package().nextElement();
        QCOMPARE(package().currentElement()->id(), 3.0);
        QCOMPARE(status.currentState(), QString(Enum::STATE_PracticalPackage));
        // However often the film reports its end.
        package().nextElement();
        package().nextElement();
        QCOMPARE(status.currentState(), QString(Enum::STATE_PracticalPackages));
    }

    void keepsResultsUntilTheyAreDelivered()
    {
        RequestManager &requests = RequestManager::instance();
        const auto sent = [this] { return delivered("PracticalPackageResult"); };
        const auto result = [](int points) {
            return uR"(<PracticalPackageInfo PracticalPackageId="7" Points="%1"/>)"_s.arg(points);
        };
        answer(0);
        requests.loadPracticalPackageMenuData();
        QCOMPARE(sent(), result(4));
        // The student goes on meanwhile, and then plays the package again.
        answer(1);
        m_session->service->answer("<ResultList/>");
        package().loadPracticalPackageDataFromXML(TestXml(Package));
        answer(0);
        requests.loadPracticalPackageMenuData();
        requests.loadPracticalPackageMenuData();
        QCOMPARE(sent(), result(10));
        m_session->service->answer("<ResultList/>");
        QCOMPARE(sent(), result(4));

        // The log-off comes before the answer, and somebody else uses the device.
        requests.reset();
        logIn(2);
        requests.savePracticalResults();
        QVERIFY(!m_session->service->isBusy);
        logIn(815);
        requests.savePracticalResults();
        QCOMPARE(sent(), result(4));
        m_session->service->answer("<ResultList/>");
        requests.loadPracticalPackageMenuData();
        QCOMPARE(sent(), QString());
    }

    void whatTheServiceRefusesHoldsUpNoMenu()
    {
        PracticalModuleSummaryContainer &summary = SessionData::practicalModuleSummary();
        RequestManager &requests = RequestManager::instance();
        summary.addResult(u"street"_s, {4, 6});
        summary.addResult(u"street"_s, {2, 6});
        // A summary that merely arrives confirms nothing.
        summary.loadFromXML(TestXml("<PracticalModuleSummary/>"));
        QCOMPARE(summary.found(u"street"_s).correctCount, 4);
        const Request *request = requests.loadPracticalModuleMenuData();
        const QString both =
            uR"(<PracticalModules><PracticalModule Key="street" CorrectCount="4" TotalCount="6"/>)"
            R"(<PracticalModule Key="street" CorrectCount="2" TotalCount="6"/></PracticalModules>)"_s;
        QCOMPARE(delivered("PracticalModule"), both);
        m_session->service->answer("<ErrorResponse ResultCode='-1'/>");
        QVERIFY(request->isNotTaken());
        requests.loadPracticalModuleMenuData();
        QCOMPARE(delivered("PracticalModule"), QString());
        m_session->service->answer("<ResultList/>");
        logIn(815);
        requests.savePracticalResults();
        QCOMPARE(delivered("PracticalModule"), both);
    }

    void offersTheGroupsThatTheSchoolAllows()
    {
        PracticalPackageOverviewContainer &overview = SessionData::practicalPackageOverview();
        overview.loadPracticalPackageOverviewDataFromXML(TestXml(R"(
            <PracticalPackageOverview>
              <PracticalPackageGroup PracticalPackageGroupId="A"><PracticalPackage PracticalPackageId="7"/>
              </PracticalPackageGroup>
              <PracticalPackageGroup PracticalPackageGroupId="B"><PracticalPackage PracticalPackageId="8"/>
              </PracticalPackageGroup>
              <PracticalPackageGroup PracticalPackageGroupId="C"><PracticalPackage PracticalPackageId="9" Points="0"/>
              </PracticalPackageGroup>
              <PracticalPackageTextList LanguageKey="DE"><Text PracticalPackageId="7" Text="A ball"/>
              </PracticalPackageTextList>
            </PracticalPackageOverview>)"));
        const auto ids = [&overview] {
            QStringList result;
            for (const PracticalPackageGroup &group : overview.groups())
                result += group.id;
            return result.join(u' ');
        };
        QCOMPARE(ids(), u"A B C"_s);
        QCOMPARE(overview.groups().first().packages.first().text, u"A ball"_s);
        SessionData::settings().set(u"General.RestrictPracticalPackageGroups"_s, u"true"_s);
        QCOMPARE(ids(), u"C"_s);
        answer(0);
        QCOMPARE(ids(), u"A C"_s);
        SessionData::settings().set(u"Student.AllowedPracticalPackageGroups"_s, u"B;X"_s);
        QCOMPARE(ids(), u"A B C"_s);
    }

    void extensionDataOutliveTheNextOnes()
    {
        ExtensionDataContainer &data = SessionData::extensionData();
        QVERIFY(data.key().isNull());
        QVERIFY(!data.data());
        data.loadFromXML(TestXml("<ExtensionData Key='AudioBook' Data='&lt;Book Name=\"A\"/&gt;'/>"));
        const auto book = data.data();
        data.loadFromXML(TestXml("<ExtensionData Key='PracticalModule.Menu' Data='&lt;Menu'/>"));
        QCOMPARE(Xml::text(book->document_element(), "Name"), u"A"_s);
        QCOMPARE(data.key(), QString(Enum::EXTENSIONDATA_PracticalModuleMenu));
        QVERIFY(!data.data());
    }

private:
    /// What the last request delivers under that name; empty when it has no such field.
    QString delivered(const char *field) const
    {
        pugi::xml_document request;
        Xml::parse(request, m_session->service->documents.last().toUtf8());
        const pugi::xml_node sent = request.document_element().child("arguments").first_child();
        return Xml::content(sent.find_child_by_attribute("id", field).first_child());
    }

    std::optional<PracticeSession> m_session;
};

QTEST_GUILESS_MAIN(TestPracticalTrainers)
#include "tst_PracticalTrainers.moc"
