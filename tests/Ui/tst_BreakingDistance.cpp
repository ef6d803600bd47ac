#include <QTest>

#include "BreakingDistanceModule.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "UiTest.h"

#include <cmath>
#include <set>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// The trainer of the stopping distance, with the taps of a student.
class TestBreakingDistance : public QObject
{
    Q_OBJECT

private:
    std::chrono::milliseconds m_time{};

    static BreakingDistanceModule *showTrainer(UiTest &t)
    {
        t.showScreen(Enum::STATE_BreakingDistance);
        QQuickItem *item = t.find(u"Yes"_s);
        while (item && !qobject_cast<BreakingDistanceModule *>(item))
            item = item->parentItem();
        return static_cast<BreakingDistanceModule *>(item);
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

    void judgesEveryCase_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void judgesEveryCase()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        auto *trainer = showTrainer(t);
        QVERIFY(trainer);
        // The three cases, wet and dry, each with both answers.
        std::set<std::tuple<int, bool, bool>> seen;
        for (int count = 0; seen.size() < 12; ++count) {
            QVERIFY(count < 1000);
            const double speed = trainer->speed();
            const double needed = speed * 0.3 + speed * speed / 100 * (trainer->isWet() ? 1 : 0.75);
            const double given = trainer->questionDistance();
            const bool stops = trainer->result() != BreakingDistanceModule::Crashes;
            QVERIFY(speed >= 20 && speed <= 115 && std::fmod(speed, 5) == 0);
            QCOMPARE(given, std::floor(given));
            QVERIFY(stops ? given >= std::floor(needed + 0.5) : given < needed - 1);

            const bool saysYes = !seen.contains({trainer->result(), trainer->isWet(), true});
            if (!seen.insert({trainer->result(), trainer->isWet(), saysYes}).second) {
                trainer->generateSituation();
                continue;
            }
            t.frame();
            t.tap(t.find(saysYes ? u"Yes"_s : u"No"_s));
            QCOMPARE(trainer->isCorrect(), saysYes == stops);
            QVERIFY(
                t.spoken().join(u' ').contains(trainer->isCorrect() ? u"Correct!"_s : u"Not quite right"_s));
            QCOMPARE(t.part<BreakingDistanceDrawing>("drawing")->markedPoint(),
                     QPointF(40 + 3.4 * speed, 260 - 1.1 * needed));
            auto *car = t.part<SWFSymbol>("car");
            QCOMPARE(car->x(), 20.0);
            pass(t, 1s);
            const double fronts[] = {220, 205, 190};
            QCOMPARE(car->x() + car->width(), fronts[trainer->result()]);
            QCOMPARE(car->source(), stops ? u"CarRed"_s : u"CarRed_Accident"_s);

            t.tap(t.find(u"Next"_s));
            QVERIFY(trainer->isQuestion());
        }
    }

    void playsByKeyboard()
    {
        UiTest t;
        auto *trainer = showTrainer(t);
        t.find(u"No"_s)->forceActiveFocus(Qt::TabFocusReason);
        QTest::keyClick(&t.window(), Qt::Key_Space);
        QVERIFY(!trainer->isQuestion());
        QTest::keyClick(&t.window(), Qt::Key_Space);
        QVERIFY(trainer->isQuestion());
        QCOMPARE(SkinnedComponent::keyboardFocus(&t.window()), t.find(u"Yes"_s));
    }

    void nextSituationEndsTheDrive()
    {
        UiTest t;
        auto *trainer = showTrainer(t);
        trainer->answer(true);
        pass(t, 100ms);
        const auto *car = t.part<SWFSymbol>("car");
        const double place = car->x();
        QCOMPARE(place, 44.0);
        trainer->generateSituation();
        pass(t, 1s);
        QCOMPARE(car->x(), place);
        trainer->answer(true);
        QCOMPARE(car->x(), 20.0);
        QCOMPARE(car->source(), u"CarRed"_s);
    }
};

QTEST_MAIN(TestBreakingDistance)
#include "tst_BreakingDistance.moc"
