#include <QTest>

#include "HDividingDottedRule.h"
#include "Theme.h"
#include "UiTest.h"
#include "VDividingRule.h"

using namespace Qt::StringLiterals;

class TestDesign : public QObject
{
    Q_OBJECT

private:
    /// The colours of a row of pixels, as one letter each: dark, light or the ground's.
    static QString pixels(const QImage &picture, QPoint from, QPoint step, int count)
    {
        QString result;
        for (int i = 0; i < count; ++i) {
            const int lightness = qGray(picture.pixel(from + i * step));
            result += lightness < 127 ? u'd' : lightness > 129 ? u'l' : u'-';
        }
        return result;
    }

private slots:
    void rulesAreADarkAndALightStroke_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<QString>("expected");
        QTest::newRow("tablet") << false << u"-dl-----"_s;
        QTest::newRow("phone") << true << u"-ddll---"_s;
    }
    void rulesAreADarkAndALightStroke()
    {
        QFETCH(bool, phone);
        QFETCH(QString, expected);
        UiTest t(phone);
        const auto *ground = t.show("Rectangle { color: '#808080'; width: 100; height: 100;"
                                    "VDividingRule { x: 1; width: 10; height: 50 }"
                                    "HDividingRule { y: 61; width: 50; height: 10 } }");
        const QImage picture = t.picture();
        QCOMPARE(pixels(picture, {0, 20}, {1, 0}, 8), expected);
        QCOMPARE(pixels(picture, {20, 60}, {0, 1}, 8), expected);
        QCOMPARE(ground->childItems().first()->implicitWidth(), phone ? 4 : 2);
    }

    /// Their least thickness is that of a pixel.
    void rulesFollowTheirWindowToAnotherScreen()
    {
        struct Rule : VDividingRule
        {
            using VDividingRule::itemChange;
            std::pair<QRectF, QRectF> strokes(qreal line) const override
            {
                ++drawn;
                return VDividingRule::strokes(line);
            }
            mutable int drawn = 0;
        };
        UiTest t;
        Rule rule;
        rule.setParentItem(t.show("Item {}"));
        t.picture();
        t.picture();
        QCOMPARE(rule.drawn, 1);
        rule.itemChange(QQuickItem::ItemDevicePixelRatioHasChanged, 2.0);
        t.picture();
        QCOMPARE(rule.drawn, 2);
    }

    void aShadowIsWholeAroundLowCards_data()
    {
        QTest::addColumn<QString>("size");
        QTest::addColumn<int>("top");
        QTest::newRow("low") << u"width: 80; height: 20"_s << 50;
        QTest::newRow("narrow") << u"width: 20; height: 80"_s << 20;
        QTest::newRow("small") << u"width: 20; height: 20"_s << 50;
    }
    void aShadowIsWholeAroundLowCards()
    {
        QFETCH(QString, size);
        QFETCH(int, top);
        UiTest t;
        t.show("Rectangle { color: '#808080'; width: 120; height: 120;"
               "DropShadow { anchors.centerIn: parent; distance: 0; radius: 12; strength: 1; " +
               size.toLatin1() + "; Rectangle { anchors.fill: parent; color: 'black' } } }");
        const QImage picture = t.picture().copy(0, 0, 120, 120);
        QCOMPARE(qGray(picture.pixel(1, 60)), 128);
        QCOMPARE(picture.mirrored(true, true), picture);
        // No step shows beside what throws it.
        for (int i = 1; i < 120; ++i) {
            const int step = qGray(picture.pixel(i, top - 2)) - qGray(picture.pixel(i - 1, top - 2));
            QVERIFY2(std::abs(step) < 30, qPrintable(QString::number(i)));
        }
    }

    void aFadingCardShowsNothingOfItsShadow()
    {
        UiTest t;
        t.show("Card { width: 300; height: 200; opacity: 0.5; raised: true }");
        const QImage inside = t.picture().copy(2, 20, 296, 160);
        QImage plain = inside;
        plain.fill(plain.pixelColor(148, 80));
        QCOMPARE(inside, plain);
    }

    void theLoadingSignTurnsWhileItIsOnAScreen()
    {
        UiTest t;
        auto *sign = t.show("Item { LoadingAnimation {} }")->childItems().first();
        const auto *symbol = sign->childItems().first();
        const auto turns = [&] {
            const double before = symbol->rotation();
            QTest::qWait(50);
            return symbol->rotation() != before;
        };
        QTRY_VERIFY(turns());
        QQuickItem *place = sign->parentItem();
        sign->setParentItem(nullptr);
        QVERIFY(!turns());
        sign->setParentItem(place);
        QTRY_VERIFY(turns());
    }

    void onlyWholeDotsAreDrawn_data()
    {
        QTest::addColumn<int>("width");
        QTest::addColumn<double>("dot");
        QTest::addColumn<QString>("expected");
        QTest::newRow("9") << 9 << 2.0 << u"dd--dd------"_s;
        QTest::newRow("10") << 10 << 2.0 << u"dd--dd--dd--"_s;
        QTest::newRow("11") << 11 << 2.0 << u"dd--dd--dd--"_s;
        QTest::newRow("narrow") << 1 << 2.0 << u"------------"_s;
        QTest::newRow("no dot") << 11 << 0.0 << u"------------"_s;
    }
    void onlyWholeDotsAreDrawn()
    {
        QFETCH(int, width);
        QFETCH(double, dot);
        QFETCH(QString, expected);
        UiTest t;
        auto *ground = t.show("Rectangle { color: '#808080'; width: 100; height: 100;"
                              "HDividingDottedRule { height: 4 } }");
        auto *rule = qobject_cast<HDividingDottedRule *>(ground->childItems().first());
        rule->setWidth(width);
        rule->setDotWidth(dot);
        QCOMPARE(pixels(t.picture(), {0, 2}, {1, 0}, 12), expected);
    }

    /// A practice shows all its verdicts in one panel, and only some have a second line.
    void aVerdictAloneHasAllTheRoom()
    {
        UiTest t;
        auto *panel = t.show("ResultPanel { width: 200; title: 'Right' }");
        const auto labels = panel->findChildren<QQuickItem *>();
        const auto title = std::find_if(labels.begin(), labels.end(), [](const QQuickItem *label) {
            return label->isVisible() && label->property("text") == u"Right"_s;
        });
        QVERIFY(title != labels.end());
        const double alone = (*title)->height();
        // So long that it gets smaller
        panel->setProperty("title", u"Not quite right in a language of many words"_s);
        panel->setProperty("info", u"Compare your answer."_s);
        t.frame();
        t.frame();
        QVERIFY((*title)->height() < alone);
        panel->setProperty("info", QString());
        QCOMPARE((*title)->height(), alone);
    }
};

QTEST_MAIN(TestDesign)
#include "tst_Design.moc"
