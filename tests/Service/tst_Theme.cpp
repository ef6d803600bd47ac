#include <QSignalSpy>
#include <QTemporaryDir>
#include <QTest>

#include "LearningService.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "TestXml.h"
#include "ThemePackage.h"

using namespace Qt::StringLiterals;

/// The themes that the local learning service offers.
class TestTheme : public QObject
{
    Q_OBJECT

private slots:
    void theSchoolsThemeLoads()
    {
        const QTemporaryDir folder;
        LearningService service(folder.path());
        QVERIFY(service.start());
        const QUrl themes = QUrl(service.descriptionAddress()).resolved(QUrl(u"/themes/"_s));
        SessionData::settings().loadFromXML(TestXml("<SettingList><Setting Key='URI.Theme' Value='" +
                                                    themes.toEncoded() + "'/></SettingList>"));
        ThemePackage package({u"Birch Lane"_s});
        QSignalSpy loaded(&package, &ThemePackage::loaded);
        package.loadTheme(false, {});
        QTRY_COMPARE(loaded.size(), 1);
        QCOMPARE(package.parseColor(u"themeFontColor_Over"_s, 0), 0x01799Fu);
        QCOMPARE(package.parseFill(u"commandDefaultFill"_s),
                 Fill(Fill::Type::Linear, 90, {{0x219EC6, 0}, {0x006E91, 1}}));
    }
};

QTEST_GUILESS_MAIN(TestTheme)
#include "tst_Theme.moc"
