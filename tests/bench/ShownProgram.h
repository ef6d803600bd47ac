#pragma once

#include "ComponentTest.h"
#include "Enum.h"
#include "FrameClock.h"
#include "RunningProgram.h"

#include <QElapsedTimer>
#include <QTest>

/// The program with the demo student on the start screen, and how long it takes until a tap shows.
class ShownProgram
{
public:
    explicit ShownProgram(MobileApplication::Form form)
    {
        m_program.start(form);
        waitFor([] { return RunningProgram::state() == Enum::STATE_Login; });
        m_program.logIn(LearningService::DemoLogin, LearningService::DemoLogin);
        waitFor([] { return RunningProgram::state() == Enum::STATE_StartScreen; });
    }

    /// The topmost component of the class that is in sight; null without one.
    template <typename T>
    T *find()
    {
        return find<T>(m_program.window().contentItem());
    }

protected:
    static void waitFor(const std::function<bool()> &happened)
    {
        if (!QTest::qWaitFor(happened, 20000))
            qFatal("The program does not go on");
    }

    /// The time up to the picture that shows all of what the tap did.
    double tap(const QQuickItem *item, const std::function<bool()> &isDone)
    {
        QQuickWindow &window = m_program.window();
        const QPoint place = ComponentTest::center(item);
        bool isDrawn = false;
        bool isShown = false;
        const QObject frame;
        QObject::connect(&window, &QQuickWindow::beforeSynchronizing, &frame,
                         [&] { isDrawn = isDone() && FrameClock::instance().isIdle(); });
        QObject::connect(&window, &QQuickWindow::afterRendering, &frame, [&] { isShown = isDrawn; });
        QElapsedTimer timer;
        timer.start();
        QTest::mouseClick(&window, Qt::LeftButton, {}, place);
        while (!isShown && timer.elapsed() < 5000)
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        if (!isShown)
            qFatal("A tap does nothing");
        const double seconds = double(timer.nsecsElapsed()) / 1e9;
        // People look at what they see: what moves comes to rest.
        QTest::qWait(50);
        return seconds;
    }

    RunningProgram m_program;

private:
    template <typename T>
    static T *find(const QQuickItem *item)
    {
        const auto children = item->childItems();
        for (auto child = children.rbegin(); child != children.rend(); ++child) {
            if (!(*child)->isVisible())
                continue;
            if (auto *found = qobject_cast<T *>(*child))
                return found;
            if (T *found = find<T>(*child))
                return found;
        }
        return nullptr;
    }
};
