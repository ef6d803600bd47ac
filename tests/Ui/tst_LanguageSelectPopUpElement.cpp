/*
 * Opens the pop-up for choosing a language, taps its buttons by name and checks which language is
 * active afterwards. A tap on a language marks it in the pop-up; the active one changes with Save,
 * while Close leaves it as it was. The string table is the shared one of SessionData.
 */
#include <QTest>

#include "LanguageSelectPopUpElement.h"
#include "PopUpStack.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "TouchButton.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

class TestLanguageSelectPopUpElement : public QObject
{
    Q_OBJECT

private slots:
    void savingChangesTheLanguage_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<QStringList>("taps");
        QTest::addColumn<QString>("language");
        QTest::newRow("saved") << false << QStringList{u"HI"_s, u"Save"_s} << u"HI"_s;
        QTest::newRow("the last choice counts")
            << true << QStringList{u"UR"_s, u"BN"_s, u"Save"_s} << u"BN"_s;
        QTest::newRow("saved unchanged") << true << QStringList{u"Save"_s} << u"EN"_s;
        QTest::newRow("closed") << false << QStringList{u"TA"_s, u"Close"_s} << u"EN"_s;
    }
    void savingChangesTheLanguage()
    {
        QFETCH(bool, phone);
        QFETCH(QStringList, taps);
        QFETCH(QString, language);
        UiTest t(phone);
        StringTableContainer &texts = SessionData::stringTable();
        // A language can be chosen once its texts are there.
        for (const QString &key : {u"HI"_s, u"BN"_s, u"TA"_s})
            texts.loadFromXML(key, StringTableSymbols().getStringTable(key));
        t.popUps().showPopUp(new LanguageSelectPopUpElement);
        t.frame();
        const auto button = [&](const QString &name) {
            // Language keys have a text of their own, which is the label to look for; Save and
            // Close yield a null string and are looked up by their name.
            const QString label = texts.getLanguageText(name);
            return qobject_cast<TouchButton *>(t.find(label.isNull() ? name : label));
        };
        QVERIFY(button(u"EN"_s)->selected());
        for (const QString &name : taps) {
            t.tap(button(name));
            t.frame();
            // Checks just the language buttons that are still there: Save and Close have no
            // language text, and after them the pop-up may be gone.
            QVERIFY(!button(name) || texts.getLanguageText(name).isNull() || button(name)->selected());
        }
        QCOMPARE(texts.activeLanguageKey(), language);
        for (int i = 0; i < 20; ++i)
            t.frame();
        QVERIFY(!t.popUps().isPopUpVisible());
    }
};

QTEST_MAIN(TestLanguageSelectPopUpElement)
#include "tst_LanguageSelectPopUpElement.moc"
