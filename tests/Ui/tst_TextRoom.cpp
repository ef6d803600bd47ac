#include <QTest>

#include "BaseEdition.h"
#include "Enum.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

/// Screens have room for their texts in every language, also in one that the student has just chosen.
class TestTextRoom : public QObject
{
    Q_OBJECT

    static void findSmallTexts(const QQuickItem *item, int least, QStringList &found)
    {
        if (!item->isVisible())
            return;
        const QString text = item->property("text").toString();
        const double size = item->property("font").value<QFont>().pixelSize() *
                            item->mapRectToScene(QRectF(0, 0, 1, 1)).height();
        if (item->inherits("QQuickText") && !text.isEmpty() && size < least)
            found += text + u" (%1)"_s.arg(size);
        const auto children = item->childItems();
        for (const QQuickItem *child : children)
            findSmallTexts(child, least, found);
    }

private slots:
    void staysReadable_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<bool>("base");
        for (const bool phone : {false, true}) {
            for (const bool base : {false, true})
                QTest::addRow("%s %s", base ? "base" : "own", phone ? "phone" : "tablet") << phone << base;
        }
    }
    void staysReadable()
    {
        QFETCH(bool, phone);
        QFETCH(bool, base);
        UiTest t(phone);
        if (base)
            wearBaseEdition(t, phone);
        StringTableContainer &texts = SessionData::stringTable();
        const StringTableSymbols main;
        const MeridanSymbols own;
        QStringList found;
        for (const QLatin1String state :
             {Enum::STATE_StartScreen, Enum::STATE_TheoryTraining, Enum::STATE_AdditionalTraining,
              Enum::STATE_FlashCard, Enum::STATE_PracticeByKnowledge, Enum::STATE_BreakingDistance}) {
            t.showScreen(state);
            t.waitUntilUncovered();
            for (const QString &key : texts.allLanguageKeys()) {
                texts.loadFromXML(key, main.getStringTable(key));
                if (!base)
                    texts.loadOverrideFromXML(key, own.getStringTable(key));
                texts.setActiveLanguageKey(key);
                QCOMPARE(texts.activeLanguageKey(), key);
                for (int i = 0; i < 5; ++i)
                    t.frame();
                t.picture(); // has everything in its place
                QStringList small;
                findSmallTexts(t.window().contentItem(), phone ? 16 : 12, small);
                for (const QString &text : small)
                    found += state + u' ' + key + u": "_s + text;
            }
        }
        QVERIFY2(found.isEmpty(), qPrintable(found.join(u'\n')));
    }
};

QTEST_MAIN(TestTextRoom)
#include "tst_TextRoom.moc"
