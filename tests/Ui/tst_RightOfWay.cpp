#include <QTest>

#include "ElapsedClock.h"
#include "Enum.h"
#include "RightOfWaySituationModule.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Texts.h"
#include "UiTest.h"
#include "Vehicle.h"

#include <algorithm>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// The trainer of the right of way, with the taps of a student.
class TestRightOfWay : public QObject
{
    Q_OBJECT

private:
    std::chrono::milliseconds m_time{};

    static RightOfWaySituationModule *showTrainer(UiTest &t)
    {
        t.showScreen(Enum::STATE_RightOfWaySituation);
        QQuickItem *item = t.part<QQuickItem>("pnlVehicles");
        while (item && !qobject_cast<RightOfWaySituationModule *>(item))
            item = item->parentItem();
        return static_cast<RightOfWaySituationModule *>(item);
    }

    static QList<Vehicle *> vehicles(UiTest &t)
    {
        QList<Vehicle *> result;
        for (QQuickItem *item : t.part<QQuickItem>("pnlVehicles")->childItems())
            result += qobject_cast<Vehicle *>(item);
        std::ranges::sort(result, {}, &Vehicle::order);
        return result;
    }

    static bool isInSight(const Vehicle *vehicle)
    {
        return QRectF(1, 1, 478, 378).intersects({vehicle->position(), vehicle->size()});
    }

    void pass(UiTest &t, std::chrono::milliseconds time)
    {
        for (const auto end = m_time + time; m_time < end;) {
            m_time += 50ms;
            t.frame();
        }
    }

private slots:
    void init()
    {
        ElapsedClock::setClock([this] { return m_time; });
    }
    void cleanup() { ElapsedClock::setClock({}); }

    void playsEverySituation_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void playsEverySituation()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        auto *trainer = showTrainer(t);
        QVERIFY(trainer);
        QCOMPARE(trainer->total(), 37);
        for (int number = 1; number <= 37; ++number) {
            QCOMPARE(trainer->position(), number);
            const auto waiting = vehicles(t);
            QVERIFY(waiting.size() >= 2);
            t.tap(waiting.last());
            QVERIFY2(trainer->isRightOfWayViolated(), qPrintable(QString::number(number)));
            for (Vehicle *vehicle : waiting) {
                t.tap(vehicle);
                QVERIFY2(!trainer->isRightOfWayViolated(), qPrintable(QString::number(number)));
                QCOMPARE(trainer->currentStep(), vehicle->order() + 1);
                pass(t, 4s);
                QVERIFY(!isInSight(vehicle));
                QCOMPARE(t.part<QQuickItem>("pnlArrows")->childItems().size(),
                         waiting.size() - vehicle->order());
            }
            t.tap(t.find(u"Next"_s));
        }
        QCOMPARE(trainer->position(), 1);
        t.tap(t.find(u"Previous"_s));
        QCOMPARE(trainer->position(), 37);
    }

    void drivesAsFastOnEveryDevice()
    {
        UiTest t;
        showTrainer(t);
        Vehicle *car = vehicles(t).first();
        const double start = car->x();
        t.tap(car);
        // 24 steps of 20 units a second.
        pass(t, 100ms);
        QCOMPARE(car->x(), start - 48);
    }

    void theNumberStaysAtItsSideInArabic()
    {
        UiTest t(true);
        auto *trainer = showTrainer(t);
        SessionData::stringTable().setActiveLanguageKey(u"AR"_s);
        QTRY_VERIFY((t.frame(), Texts::instance().isRightToLeft()));
        QList<int> edges;
        for (const int number : {1, 10, 11, 12, 37}) {
            trainer->setPosition(number);
            t.picture(); // lays the new task out
            const auto items = trainer->skin()->findChildren<QQuickItem *>();
            const auto badge = std::ranges::find_if(items, [number](const QQuickItem *item) {
                return item->property("label") == QString::number(number) + u"/37"_s;
            });
            QVERIFY(badge != items.end());
            edges += qRound((*badge)->mapRectToScene((*badge)->boundingRect()).right());
        }
        QCOMPARE(edges, QList<int>(5, edges.first()));
    }

    void playsByKeyboard()
    {
        UiTest t;
        auto *trainer = showTrainer(t);
        t.find(u"Blue car"_s)->forceActiveFocus(Qt::TabFocusReason);
        QTest::keyClick(&t.window(), Qt::Key_Space);
        QCOMPARE(trainer->currentStep(), 2);
        pass(t, 2s);
        // The focus does not leave with the car.
        QCOMPARE(SkinnedComponent::keyboardFocus(&t.window()), t.find(u"Yellow car"_s));
        QTest::keyClick(&t.window(), Qt::Key_Space);
        QCOMPARE(trainer->currentStep(), 3);
    }

    void nextSituationEndsTheDrive()
    {
        UiTest t;
        auto *trainer = showTrainer(t);
        t.tap(vehicles(t).first());
        pass(t, 200ms);
        // Whoever is impatient has not answered.
        t.tap(vehicles(t).last());
        QVERIFY(!trainer->isRightOfWayViolated());
        QCOMPARE(trainer->currentStep(), 2);

        t.tap(t.find(u"Next"_s));
        const auto next = vehicles(t);
        t.tap(next.first());
        QCOMPARE(trainer->currentStep(), 2);
        // The end of the first drive, were it still running, would let the next vehicle go too early.
        pass(t, 800ms);
        t.tap(next[1]);
        QCOMPARE(trainer->currentStep(), 2);
    }
};

QTEST_MAIN(TestRightOfWay)
#include "tst_RightOfWay.moc"
