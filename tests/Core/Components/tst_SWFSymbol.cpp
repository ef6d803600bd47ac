/*
 * Shows small QML snippets through ComponentTest and reads back sizes, properties or the pixels of
 * the rendered picture. Data functions hand their rows to the test of the same name, which fetches
 * them by column name. The last test works on the shared Texts and Theme instances rather than on
 * a symbol, and resets them before it ends, because they outlive it.
 */
#include <QFile>
#include <QTest>

#include "ComponentTest.h"
#include "SWFSymbol.h"
#include "Texts.h"
#include "Theme.h"

using namespace Qt::StringLiterals;

/// Symbols, and what all painted displays share.
class TestSWFSymbol : public QObject
{
    Q_OBJECT

private slots:
    void everySymbolHasItsPicture()
    {
        ComponentTest t;
        // An empty list would let the loop below pass without checking anything.
        QVERIFY(Symbol::names().size() > 250);
        for (const QString &name : Symbol::names()) {
            SWFSymbol symbol;
            symbol.setSource(name);
            QVERIFY2(symbol.implicitWidth() > 0 && symbol.implicitHeight() > 0, qPrintable(name));
        }
        // Must stand before the call that warns. QtTest fails the test if the message never comes,
        // so this also proves that an unknown name is reported.
        QTest::ignoreMessage(QtWarningMsg, QRegularExpression(u"no symbol or picture iconClos$"_s));
        t.show("SWFSymbol { source: 'iconClos' }");
    }

    void keepsItsProportions_data()
    {
        QTest::addColumn<QByteArray>("given");
        QTest::addColumn<QSizeF>("size");
        // The picture is 98.8 by 61.2.
        QTest::newRow("nothing") << QByteArray() << QSizeF(98.8, 61.2);
        // Twice the natural width, so the height follows: 2 x 61.2 = 122.4.
        QTest::newRow("width") << QByteArray("width: 197.6") << QSizeF(197.6, 122.4);
        QTest::newRow("height") << QByteArray("height: 30.6") << QSizeF(49.4, 30.6);
        // With both sides given, the proportions give way.
        QTest::newRow("both") << QByteArray("width: 10; height: 10") << QSizeF(10, 10);
    }
    void keepsItsProportions()
    {
        QFETCH(QByteArray, given);
        QFETCH(QSizeF, size);
        ComponentTest t;
        const QQuickItem *symbol = t.show("SWFSymbol { source: 'licenseClassB'; " + given + " }");
        // QSizeF compares with a small tolerance, so the computed side need not match to the last
        // bit.
        QCOMPARE(symbol->size(), size);
    }

    void paintsInTheFillSharpAndTurnedRound_data()
    {
        QTest::addColumn<QByteArray>("given");
        QTest::addColumn<bool>("pointsLeft");
        QTest::addColumn<QColor>("color");
        QTest::newRow("left to right") << QByteArray("fill: 'red'") << true << QColor(Qt::red);
        QTest::newRow("right to left")
            << QByteArray("fill: 'red'; LayoutMirroring.enabled: true") << false << QColor(Qt::red);
        // A direction set on the symbol itself outweighs the mirroring, so the arrow points left
        // again.
        QTest::newRow("held") << QByteArray(
                                     "fill: 'red'; LayoutMirroring.enabled: true; layoutDirection: 'ltr'")
                              << true << QColor(Qt::red);
        QTest::newRow("gray") << QByteArray("fill: 'red'; gray: true") << true << QColor(57, 57, 57);
        QTest::newRow("a fill of the theme")
            << QByteArray("fill: Theme.fill.themeFill") << true << QColor(0x006E91);
    }
    void paintsInTheFillSharpAndTurnedRound()
    {
        QFETCH(QByteArray, given);
        QFETCH(bool, pointsLeft);
        QFETCH(QColor, color);
        ComponentTest t;
        // Scaled from outside, as screens are. The wings of the arrow stand at the side of its tip.
        t.show("Item { scale: 10; transformOrigin: Item.TopLeft; SWFSymbol { source: 'iconBack'; width: 24; "
               "height: 24; " +
               given + " } }");
        // The 24 by 24 symbol covers 240 by 240 pixels, with its middle at 120. The samples at x =
        // 100 and x = 140 lie 20 pixels to either side, so mirroring swaps them.
        const QImage picture = t.picture();
        QCOMPARE(picture.pixelColor(120, 120), color);
        const QColor left = picture.pixelColor(100, 75);
        const QColor right = picture.pixelColor(140, 75);
        QCOMPARE(left == color, pointsLeft);
        QCOMPARE(right == color, !pointsLeft);
        // Its edge is one pixel wide at most.
        int between = 0;
        // Walks down one column across the shaft and counts pixels that are neither fill nor
        // background, the latter taken from the corner. The upper and the lower edge may give one
        // each. A picture drawn at 24 pixels and then enlarged tenfold would blend over many more.
        for (int y = 90; y < 150; ++y) {
            const QColor pixel = picture.pixelColor(120, y);
            between += pixel != color && pixel != picture.pixelColor(0, 0);
        }
        QVERIFY(between <= 2);
    }

    void takesItsSizeFromAPictureFile()
    {
        ComponentTest t;
        const QString path = t.skin({}) + u".png"_s;
        QImage(30, 20, QImage::Format_RGB32).save(QUrl(path).toLocalFile());
        QCOMPARE(t.show("SWFSymbol { source: '" + QUrl(path).toLocalFile().toUtf8() + "' }")->size(),
                 QSizeF(30, 20));
    }

    void textsAndColorsFollowTheirSources()
    {
        ComponentTest t;
        // The label is not made again after this; its bindings have to notice the new language by
        // themselves.
        Texts::instance().setLanguage([](const QString &key) { return key + u" (en)"_s; }, false);
        const QQuickItem *label = t.show("Label { text: Texts.get('Hello'); color: Theme.color.themeFill }");
        QCOMPARE(label->property("text").toString(), u"Hello (en)"_s);
        Texts::instance().setLanguage([](const QString &key) { return key + u" (ar)"_s; }, true);
        QCOMPARE(label->property("text").toString(), u"Hello (ar)"_s);

        const Fill before = Theme::instance().fill(u"themeFill"_s);
        // White stands on a strong colour, so the darker end is the one that counts.
        Theme::instance().setEntries(
            {{u"themeFill"_s, {Fill::Type::Linear, 90, {{0x219EC6, 0}, {0x006E91, 1}}}}});
        QCOMPARE(label->property("color").value<QColor>(), QColor(0x006E91));
        Theme::instance().setEntries(
            {{u"themeFill"_s, {Fill::Type::Linear, 90, {{0xD3D3D3, 0}, {0x9B9B9B, 1}}}}});
        // On this paler gradient the lighter end is expected instead.
        QCOMPARE(label->property("color").value<QColor>(), QColor(0xD3D3D3));
        Theme::instance().setEntries({{u"themeFill"_s, before}});
        Texts::instance().setLanguage({}, false);
    }
};

QTEST_MAIN(TestSWFSymbol)
#include "tst_SWFSymbol.moc"
