/*
 * Checks how theme XML becomes colours, fills, flags, numbers and addresses, and how a package
 * behaves while it fetches such a file. The reading tests hand the parsed THEME text straight to a
 * package. The loading tests start a local HTTP server, put its address into the shared settings
 * and wait for the loaded signal before they look at a value. Most colour checks pass 77 as the
 * fallback, so a missing entry shows as 77 and stays apart from a stored 0.
 */
#include <QSignalSpy>
#include <QTest>

#include "HttpPeer.h"
#include "SettingContainer.h"
#include "TestEdition.h"
#include "TestStorage.h"
#include "TestXml.h"
#include "ThemePackage.h"

using namespace Qt::StringLiterals;
using enum Fill::Type;

namespace {

using Answers = QList<QVariant>;

// The decimal and the hexadecimal colour are one number: 24 * 65536 + 62 * 256 + 122 = 1588858 =
// 0x183E7A. The key "twice" stands in both groups on purpose, and other entries differ from a
// valid one in a single detail.
const char *const THEME = R"(
    <Theme>
      <Color key="besideTheGroups" value="1"/>
      <Group key="one">
        <!-- a comment -->
        <Color key="decimal" value="1588858"/>
        <Color key="hexadecimal" value=" 0x183E7A "/>
        <Color key="web" value="#183E7A"/>
        <Color key="negative" value="-1"/>
        <Color key="empty"/>
        <Color key="twice" value="2"/>
        <Gradient key="solid" type="solid"><Image value="9"/><Color value="7" alpha="0.5"/></Gradient>
        <Gradient key="clear" type="solid"><Color value="7"/></Gradient>
        <Gradient key="linear" type="linear" rotation="90">
          <Color value="1" alpha="1"/><Stop value="2" alpha="0.5" ratio="1"/>
        </Gradient>
        <Gradient key="radial" type="radial"><Color key="inside" value="1" alpha="1" ratio="0.25"/></Gradient>
        <Gradient key="capital" type="Solid"><Color value="7" alpha="1"/></Gradient>
      </Group>
      <Group key="two">
        <Color key="twice" value="3"/>
        <Flag key="True" value="True"/><Flag key="true" value="true"/><Flag key="1" value="1"/>
        <Number key="number" value="1.5"/>
        <Image key="image" src="logo.png"/>
      </Group>
    </Theme>)";

void loadSettings(const QString &themeAddress)
{
    const QByteArray setting = "<Setting Key='URI.Theme' Value='" + themeAddress.toUtf8() + "'/>";
    SessionData::settings().loadFromXML(TestXml("<SettingList>" + setting + "</SettingList>"));
}

pugi::xml_document document(const QByteArray &text)
{
    pugi::xml_document document;
    Xml::parse(document, text);
    return document;
}

} // namespace

Q_DECLARE_METATYPE(Fill)

class TestThemePackage : public QObject
{
    Q_OBJECT

private slots:
    // Runs after each row. The configuration is shared, so the preview keys set in
    // readsOtherValues would otherwise still be there in the tests that follow.
    void cleanup() { SessionData::config().resetKeys(); }

    void readsColors_data()
    {
        QTest::addColumn<QString>("key");
        QTest::addColumn<quint32>("color");
        // Equals the fallback passed in readsColors, so these rows mean that no entry was found.
        // An entry that is found but holds no usable number gives 0 instead.
        const quint32 absent = 77;
        QTest::newRow("decimal") << u"decimal"_s << 0x183E7Au;
        QTest::newRow("hexadecimal") << u"hexadecimal"_s << 0x183E7Au;
        QTest::newRow("as on web pages") << u"web"_s << 0u;
        QTest::newRow("negative") << u"negative"_s << 0xFFFFFFFFu;
        QTest::newRow("without a value") << u"empty"_s << 0u;
        // Group one holds 2 and group two holds 3; the earlier entry wins.
        QTest::newRow("the first of two") << u"twice"_s << 2u;
        QTest::newRow("absent") << u"Decimal"_s << absent;
        QTest::newRow("outside of the groups") << u"besideTheGroups"_s << absent;
        QTest::newRow("inside of an entry") << u"inside"_s << absent;
        QTest::newRow("a group") << u"one"_s << absent;
    }
    void readsColors()
    {
        QFETCH(QString, key);
        ThemePackage package;
        QCOMPARE(package.parseColor(key, 77), 77u);
        package.loadFromXML(document(THEME));
        QTEST(package.parseColor(key, 77), "color");
    }

    void readsFills_data()
    {
        QTest::addColumn<Fill>("fill");
        QTest::newRow("solid") << Fill(7, 0.5);
        // A missing alpha counts as 0, so this fill is fully transparent rather than opaque.
        QTest::newRow("clear") << Fill(7, 0);
        // A stop is listed as colour, ratio, alpha. The first has no ratio in the file and gets 0;
        // the second counts although its element is called Stop.
        QTest::newRow("linear") << Fill(Linear, 90, {{1, 0, 1}, {2, 1, 0.5}});
        QTest::newRow("radial") << Fill(Radial, 0, {{1, 0.25, 1}});
        QTest::newRow("capital") << Fill();
        QTest::newRow("absent") << Fill();
    }
    void readsFills()
    {
        ThemePackage package;
        package.loadFromXML(document(THEME));
        // The row name doubles as the key to look up. Because of value_or, a row cannot tell a
        // missing fill from a default one.
        QTEST(package.parseFill(QString::fromLatin1(QTest::currentDataTag())).value_or(Fill()), "fill");
    }

    void readsOtherValues()
    {
        loadSettings(u"https://school.example/"_s);
        ThemePackage package;
        package.loadFromXML(document(THEME));
        QVERIFY(package.parseBoolean(u"True"_s, false));
        // Neither "true" nor "1" counts as true. The fallback is true here, so the false result
        // must come from the entry itself.
        QVERIFY(!package.parseBoolean(u"true"_s, true) && !package.parseBoolean(u"1"_s, true));
        QVERIFY(package.parseBoolean(u"absent"_s, true));
        QCOMPARE(package.parseNumber(u"number"_s, 7), 1.5);
        QCOMPARE(package.parseNumber(u"absent"_s, 7), 7);
        QCOMPARE(package.parseUrl(u"image"_s, {}), u"https://school.example/Version3//logo.png"_s);
        QCOMPARE(package.parseUrl(u"absent"_s, u"none"_s), u"none"_s);
        SessionData::config().set(u"preview"_s, u"true"_s);
        SessionData::config().set(u"previewUrl"_s, u"https://preview.example"_s);
        // With preview on, previewUrl replaces both the school's address and the Version3 folder.
        // The keys are set after loading, so they are read at the call.
        QCOMPARE(package.parseUrl(u"image"_s, {}), u"https://preview.example/logo.png"_s);
    }

    void replacesAnEntry()
    {
        ThemePackage package;
        package.updateEntry(TestXml("<Color key='twice' value='5'/>"));
        // Before a file is loaded there is nothing to replace, and the update does not add the
        // entry.
        QCOMPARE(package.parseColor(u"twice"_s, 77), 77u);
        package.loadFromXML(document(THEME));
        QSignalSpy loaded(&package, &ThemePackage::loaded);
        package.updateEntry(TestXml("<Color key='twice' value='5'/>"));
        package.updateEntry(TestXml("<Color key='absent' value='5'/>"));
        QCOMPARE(package.parseColor(u"twice"_s, 77), 5u);
        QCOMPARE(package.parseColor(u"absent"_s, 77), 77u);
        QVERIFY(loaded.isEmpty());
    }

    void choosesATheme_data()
    {
        QTest::addColumn<QStringList>("themes");
        QTest::addColumn<QString>("schoolTheme");
        QTest::addColumn<bool>("locked");
        QTest::addColumn<QString>("chosen");
        QTest::addColumn<QString>("requested");
        const QStringList themes{u"Sea"_s, u"Wood"_s, u"Birch Lane"_s};
        QTest::newRow("chosen") << themes << QString() << false << u"Wood"_s << u"/Version3/Wood/Wood.xml"_s;
        // A chosen name is requested even if the list lacks it. Its percent sign has to travel as
        // %25, or it would look like the start of an escape.
        QTest::newRow("chosen, not in the list")
            << themes << QString() << false << u"100%"_s << u"/Version3/100%25/100%25.xml"_s;
        // Without a choice the first theme of the list is taken; the school's own theme comes into
        // play in the locked row.
        QTest::newRow("none chosen") << themes << u"Birch Lane"_s << false << QString()
                                     << u"/Version3/Sea/Sea.xml"_s;
        QTest::newRow("locked") << themes << u"My School"_s << true << u"Wood"_s
                                << u"/Version3/My%20School/My%20School.xml"_s;
        // Locked without a school theme leaves nothing to request, yet the loaded signal must
        // still come for whoever waits for it.
        QTest::newRow("nothing to load") << QStringList() << QString() << true << u"Wood"_s << QString();
    }
    void choosesATheme()
    {
        QFETCH(QStringList, themes);
        QFETCH(QString, schoolTheme);
        QFETCH(bool, locked);
        QFETCH(QString, chosen);
        QFETCH(QString, requested);
        const TestStorage storage;
        HttpPeer server;
        server.answer = [](const auto &) { return HttpPeer::Answer{.body = THEME}; };
        loadSettings(server.url().toString());
        ThemePackage package(themes, schoolTheme);
        QSignalSpy loaded(&package, &ThemePackage::loaded);
        package.loadTheme(locked, chosen);
        QTRY_COMPARE(loaded.size(), 1);
        QCOMPARE(server.requests.isEmpty() ? QString() : server.requests.first().url.path(QUrl::FullyEncoded),
                 requested);
        QCOMPARE(package.parseColor(u"decimal"_s, 77), requested.isNull() ? 77u : 0x183E7Au);
        // The name is the same in each row, whatever was fetched: loadTheme does not change
        // currentTheme.
        QCOMPARE(package.currentTheme(), u"Hell"_s);
    }

    void failures_data()
    {
        QTest::addColumn<int>("goodAttempt");
        QTest::addColumn<QByteArray>("body");
        QTest::addColumn<int>("attempts");
        QTest::addColumn<quint32>("color");
        // goodAttempt is the number of the first request that gets the file. With 4, requests 1 to
        // 3 get status 503 and the fourth succeeds; with 5, the package gives up after four.
        QTest::newRow("the last attempt succeeds") << 4 << QByteArray(THEME) << 4 << 0x183E7Au;
        QTest::newRow("none does") << 5 << QByteArray(THEME) << 4 << 77u;
        // Cutting nine characters removes the closing Theme tag. A damaged file is not fetched
        // again, and its colours are not used, although the decimal one is still in the text.
        QTest::newRow("the file is damaged") << 1 << QByteArray(THEME).chopped(9) << 1 << 77u;
    }
    /// The start goes on in any case.
    void failures()
    {
        QFETCH(int, goodAttempt);
        QFETCH(QByteArray, body);
        QFETCH(int, attempts);
        const TestStorage storage;
        HttpPeer server;
        server.answer = [&](const auto &) {
            // The request being answered is already in the list, so size() is 1 for the first one.
            return server.requests.size() < goodAttempt ? HttpPeer::Answer{.status = 503}
                                                        : HttpPeer::Answer{.body = body};
        };
        loadSettings(server.url().toString());
        ThemePackage package;
        QSignalSpy loaded(&package, &ThemePackage::loaded);
        package.setCurrentTheme(u"Sea"_s);
        package.setCurrentTheme(u"Sea"_s);
        QTRY_COMPARE(loaded.size(), 1);
        // The theme was set twice with the same name, yet the count is that of a single load.
        QCOMPARE(server.requests.size(), attempts);
        QTEST(package.parseColor(u"decimal"_s, 77), "color");
    }

    /// The school's colours are there in a tunnel, too.
    void looksTheSameWithoutTheService()
    {
        const TestStorage storage;
        // Each call uses a new package, so a colour that survives cannot come from the memory of
        // an earlier one. A timeout gives 0, which is neither the file's colour nor the fallback.
        const auto load = [] {
            ThemePackage package;
            QSignalSpy loaded(&package, &ThemePackage::loaded);
            package.setCurrentTheme(u"Sea"_s);
            return QTest::qWaitFor([&] { return !loaded.isEmpty(); }) ? package.parseColor(u"decimal"_s, 77)
                                                                      : 0;
        };
        HttpPeer server;
        server.answer = [](const auto &) { return HttpPeer::Answer{.body = THEME}; };
        loadSettings(server.url().toString());
        QCOMPARE(load(), 0x183E7Au);
        server.answer = [](const auto &) { return HttpPeer::Answer{.status = 503}; };
        QCOMPARE(load(), 0x183E7Au);
        // Taken after the failed load, so that the last comparison shows that the offline load
        // sent no request.
        const qsizetype requestCount = server.requests.size();
        StatusManager::instance().setOfflineMode(true);
        QCOMPARE(load(), 0x183E7Au);
        StatusManager::instance().setOfflineMode(false);
        QCOMPARE(server.requests.size(), requestCount);
    }
};

QTEST_GUILESS_MAIN(TestThemePackage)
#include "tst_ThemePackage.moc"
