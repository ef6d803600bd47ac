#pragma once

#include <QElapsedTimer>
#include <QObject>
#include <QPointer>
#include <QTimer>

#include <chrono>
#include <deque>
#include <functional>

/// Runs deferred calls once per frame, first in, first out. Its own timer drives it, so that work goes on
/// without a window and while the window is hidden.
class FrameClock : public QObject
{
    Q_OBJECT

public:
    using Call = std::function<void()>;

    static FrameClock &instance();

    /// Runs the call at the next frame.
    void callLater(Call call);

    /// Runs the call at the next frame unless the context is gone by then.
    void callLater(const QObject *context, Call call);

    /// Runs the call at the n-th next frame; 1 or less means the next one, a fraction counts as one more.
    void callInFrames(double frames, const QObject *context, Call call);

    /// Runs the call at the frame after the first one at which the time has passed, as ElapsedClock tells it.
    void callInSeconds(double seconds, const QObject *context, Call call);

    /// Runs one frame at once. Calls made during a frame wait for the next one.
    void advance(int frames = 1);

    /// Stops the timer, so that only advance() runs frames.
    void setManual(bool manual);

    bool isIdle() const { return m_calls.empty(); }
    /// Nothing is left for the next frames but what waits for its second.
    bool isAtRest() const;

signals:
    /// Each frame, after the deferred calls, while anybody is connected.
    void frame();

protected:
    void connectNotify(const QMetaMethod &signal) override;

private:
    struct Entry
    {
        QPointer<const QObject> context;
        bool hasContext;
        Call call;
        bool waits = false;
    };

    FrameClock();
    void enqueue(Entry entry);
    void callAfter(std::chrono::milliseconds time, const QObject *context, Call call);
    void runFrame();
    void wake();

    std::deque<Entry> m_calls;
    QTimer m_timer;
    QElapsedTimer m_lastFrame;
    bool m_manual = false;
};
