/*
 * Checks that requests for events and calculations are collected and carried out together at the
 * next frame. The tests enqueue requests on a Container, which counts its calculations and can
 * fail on demand, and then move the frame clock on by hand. Requests count just while an
 * application object exists, so init() creates one for each test.
 */
#include <QTest>

#include <QSignalSpy>

#include <memory>

#include "DelayedActionCollector.h"
#include "TestApplication.h"

using namespace Qt::StringLiterals;

namespace {

class Container : public DelayedActionCollector
{
    Q_OBJECT

public:
    int calculations = 0;
    bool breaks = false;

signals:
    // Requested by its name, as the text given to enqueueDelayedEvent().
    void loaded();

protected:
    void calculate() override
    {
        // Counts before it may throw, so failed attempts are included.
        ++calculations;
        if (breaks)
            throw std::runtime_error("broken");
    }
};

} // namespace

class TestDelayedActionCollector : public QObject
{
    Q_OBJECT

private:
    std::unique_ptr<TestApplication> m_application;

    static void nextFrame() { FrameClock::instance().advance(); }

private slots:
    void init()
    {
        // In manual mode frames come from nextFrame() alone, and no test has to wait for real
        // time.
        FrameClock::instance().setManual(true);
        m_application = std::make_unique<TestApplication>();
    }

    void announcesManyChangesOnce()
    {
        Container container;
        QSignalSpy changes(&container, &Container::change);
        QSignalSpy loads(&container, &Container::loaded);
        for (int i = 0; i < 10; ++i) {
            container.enqueueDelayedChangeEvent();
            container.enqueueDelayedEvent("loaded");
        }
        QCOMPARE(changes.count(), 0);
        nextFrame();
        // The second frame shows that nothing was left in the queue.
        nextFrame();
        QCOMPARE(changes.count(), 1);
        QCOMPARE(loads.count(), 1);
        container.enqueueDelayedChangeEvent();
        nextFrame();
        QCOMPARE(changes.count(), 2);
    }

    void dropsWhatAListenerAsksForWhileItIsTold()
    {
        Container container;
        int changes = 0;
        connect(&container, &Container::change, &container, [&] {
            ++changes;
            // This request is made during the announcement and is dropped. If it were kept, a
            // listener like this would cause a change at each frame without end.
            container.enqueueDelayedChangeEvent();
        });
        container.enqueueDelayedChangeEvent();
        nextFrame();
        nextFrame();
        QCOMPARE(changes, 1);
    }

    void calculatesOnceAndThenAnnouncesOneChange_data()
    {
        QTest::addColumn<bool>("changeToo");
        QTest::newRow("calculation alone") << false;
        QTest::newRow("with a change of its own") << true;
    }
    void calculatesOnceAndThenAnnouncesOneChange()
    {
        QFETCH(bool, changeToo);
        Container container;
        int calculationsAtChange = 0;
        // Notes how many calculations were done when the change arrived, which proves the order: 0
        // would mean that the change came first.
        connect(&container, &Container::change, &container,
                [&] { calculationsAtChange = container.calculations; });
        QSignalSpy changes(&container, &Container::change);
        container.enqueueDelayedCalculation();
        container.enqueueDelayedCalculation();
        if (changeToo)
            container.enqueueDelayedChangeEvent();
        nextFrame();
        QCOMPARE(container.calculations, 1);
        QCOMPARE(calculationsAtChange, 1);
        // A calculation brings a change with it, and one that was requested separately is merged
        // into it.
        QCOMPARE(changes.count(), 1);
    }

    void worksOnAfterAnError()
    {
        Container container;
        QSignalSpy changes(&container, &Container::change);
        container.breaks = true;
        container.enqueueDelayedCalculation();
        nextFrame();
        // The failed calculation announces nothing, and its exception does not leave nextFrame().
        QCOMPARE(changes.count(), 0);
        container.breaks = false;
        container.enqueueDelayedCalculation();
        nextFrame();
        // The failure must not leave the container believing that a calculation is still pending.
        QCOMPARE(container.calculations, 2);
        QCOMPARE(changes.count(), 1);
    }

    void forgetsWhatWasAskedBeforeTheApplicationExists()
    {
        // Without an application the requests are forgotten, not postponed, so the frame after its
        // return brings no change. The later request shows that the container is not stuck.
        m_application.reset();
        Container container;
        QSignalSpy changes(&container, &Container::change);
        container.enqueueDelayedChangeEvent();
        container.enqueueDelayedCalculation();
        m_application = std::make_unique<TestApplication>();
        nextFrame();
        QCOMPARE(changes.count(), 0);
        container.enqueueDelayedChangeEvent();
        nextFrame();
        QCOMPARE(changes.count(), 1);
    }
};

QTEST_GUILESS_MAIN(TestDelayedActionCollector)
#include "tst_DelayedActionCollector.moc"
