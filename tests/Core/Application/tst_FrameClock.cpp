/*
 * Steps the shared FrameClock by hand and checks when deferred calls run: in which order, after
 * how many frames, after how much time, and what happens when one fails or its target is gone. The
 * clock, the time sources and the loggers are shared by all tests, so init() and cleanup() bring
 * them back to a known state around each one.
 */
#include <QTest>

#include "DateUtil.h"
#include "ElapsedClock.h"
#include "FrameClock.h"
#include "Log4Flex.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

class TestFrameClock : public QObject
{
    Q_OBJECT

private slots:
    void init() { FrameClock::instance().setManual(true); }
    // Calls still waiting are run off and the replaced time sources are taken out, so that nothing
    // reaches into the next test.
    void cleanup()
    {
        FrameClock::instance().advance(10);
        DateUtil::setClock({});
        ElapsedClock::setClock({});
    }

    void runsInOrderAndLeavesNewCallsForTheNextFrame()
    {
        auto &clock = FrameClock::instance();
        QString order;
        // The call for c is made while the first frame runs, so it waits for the second: "ab"
        // first, then "abc".
        clock.callLater([&] {
            order += u'a';
            clock.callLater([&] { order += u'c'; });
        });
        clock.callLater([&] { order += u'b'; });
        clock.advance();
        QCOMPARE(order, u"ab"_s);
        clock.advance();
        QCOMPARE(order, u"abc"_s);
    }

    void goesOnAfterAnErrorAndSkipsTargetsThatAreGone()
    {
        struct Sink : ILog4FlexLogger
        {
            QStringList entries;
            void log(int, const QDateTime &, const QString &, const LogMessage &message) override
            {
                entries += message.text;
            }
        };
        const auto sink = std::make_shared<Sink>();
        Log4Flex::isErrorLogEnabled = true;
        Log4Flex::addLogger(sink);

        auto &clock = FrameClock::instance();
        QString order;
        auto target = std::make_unique<QObject>();
        // The error must reach the log and must not keep the later calls from running.
        clock.callLater([] { throw std::runtime_error("broken"); });
        clock.callLater(target.get(), [&] { order += u'x'; });
        clock.callLater([&] { order += u'a'; });
        // The target goes after its call was queued but before the frame, so x must never be
        // added.
        target.reset();
        clock.advance();
        // The sink is removed before the comparisons, because a failing QCOMPARE leaves the
        // function at once.
        Log4Flex::removeAllLoggers();
        QCOMPARE(order, u"a"_s);
        QCOMPARE(sink->entries, QStringList{u"broken"_s});
    }

    void countsFrames_data()
    {
        QTest::addColumn<double>("frames");
        QTest::addColumn<int>("expected");
        // Even 0 frames means the next frame, not at once, and 2.5 is rounded up to 3.
        QTest::newRow("0") << 0.0 << 1;
        QTest::newRow("1") << 1.0 << 1;
        QTest::newRow("3") << 3.0 << 3;
        QTest::newRow("a fraction is one more") << 2.5 << 3;
    }
    void countsFrames()
    {
        QFETCH(double, frames);
        QFETCH(int, expected);
        auto &clock = FrameClock::instance();
        bool called = false;
        clock.callInFrames(frames, nullptr, [&] { called = true; });
        int passed = 0;
        // The limit of 10 ends the loop if the call never comes, and the comparison then fails.
        while (!called && passed < 10) {
            clock.advance();
            ++passed;
        }
        QCOMPARE(passed, expected);
    }

    void waitsForTheTimeToPass()
    {
        // The lambda refers to this variable, so changing it is all it takes to let time pass.
        std::chrono::milliseconds now{};
        ElapsedClock::setClock([&] { return now; });
        auto &clock = FrameClock::instance();
        bool called = false;
        clock.callInSeconds(2, nullptr, [&] { called = true; });
        // Five frames pass but no time does, so the call has to wait.
        clock.advance(5);
        QVERIFY(!called);
        // Somebody sets the device's clock, which changes nothing about the two seconds.
        DateUtil::setClock([] { return QDateTime(QDate(2000, 1, 1), QTime(10, 0)); });
        now += 2001ms;
        clock.advance(2);
        QVERIFY(called);
    }

    void runsByItselfWithoutAWindow()
    {
        // With manual mode off, the call must arrive through the event loop, which QTRY_VERIFY
        // keeps running while it waits. The next init() turns manual mode on again.
        FrameClock::instance().setManual(false);
        bool called = false;
        FrameClock::instance().callLater([&] { called = true; });
        QTRY_VERIFY(called);
    }
};

QTEST_GUILESS_MAIN(TestFrameClock)
#include "tst_FrameClock.moc"
