/*
 * Collects calls and runs them together once per frame, then tells the listeners of the frame
 * signal. Delays by frames or by time are built from the same queue: a call that is not due yet
 * puts itself in again. The timer runs just as long as there are calls or listeners, and a new one
 * of either wakes it. In manual mode it stands still and frames come from advance.
 */
#include "FrameClock.h"

#include "ElapsedClock.h"
#include "Log4Flex.h"

#include <QMetaMethod>

#include <algorithm>
#include <utility>

namespace {
constexpr int FrameMilliseconds = 16;
}

FrameClock &FrameClock::instance()
{
    static FrameClock clock;
    return clock;
}

FrameClock::FrameClock()
{
    m_timer.setTimerType(Qt::PreciseTimer);
    connect(&m_timer, &QTimer::timeout, this, &FrameClock::runFrame);
}

void FrameClock::callLater(Call call)
{
    enqueue({nullptr, false, std::move(call)});
}

void FrameClock::callLater(const QObject *context, Call call)
{
    // The flag tells a call that never had a context from one whose context has been destroyed;
    // runFrame drops the latter.
    enqueue({context, context != nullptr, std::move(call)});
}

void FrameClock::callInFrames(double frames, const QObject *context, Call call)
{
    // Written as a negation so that NaN also goes to the next frame. 2.5 frames count down to 1.5
    // and 0.5, so the call runs in the third frame.
    if (!(frames > 1)) {
        callLater(context, std::move(call));
        return;
    }
    callLater(context, [this, frames, context, call = std::move(call)]() mutable {
        callInFrames(frames - 1, context, std::move(call));
    });
}

void FrameClock::callInSeconds(double seconds, const QObject *context, Call call)
{
    callAfter(ElapsedClock::now() + std::chrono::milliseconds(qint64(seconds * 1000)), context,
              std::move(call));
}

void FrameClock::callAfter(std::chrono::milliseconds time, const QObject *context, Call call)
{
    // A call found overdue still goes through the queue once more. Due at 100 ms with frames at
    // 96, 112 and 128, it is noticed at 112 and runs at 128.
    if (time < ElapsedClock::now()) {
        callLater(context, std::move(call));
        return;
    }
    enqueue({context, context != nullptr,
             [this, time, context, call = std::move(call)]() mutable {
                 callAfter(time, context, std::move(call));
             },
             true});
}

bool FrameClock::isAtRest() const
{
    // Calls that wait for a time do not count, and an empty queue is at rest. Once its time has
    // passed, such a call is queued as an ordinary one and counts again.
    return std::ranges::all_of(m_calls, &Entry::waits);
}

void FrameClock::advance(int frames)
{
    for (int i = 0; i < frames; ++i)
        runFrame();
}

void FrameClock::setManual(bool manual)
{
    m_manual = manual;
    if (manual)
        m_timer.stop();
    else
        wake();
}

void FrameClock::connectNotify(const QMetaMethod &signal)
{
    if (signal == QMetaMethod::fromSignal(&FrameClock::frame))
        wake();
}

void FrameClock::enqueue(Entry entry)
{
    m_calls.push_back(std::move(entry));
    wake();
}

void FrameClock::wake()
{
    // Starting an active timer would begin its interval anew, and frequent calls could put the
    // frame off again and again.
    if (m_manual || m_timer.isActive())
        return;
    // After a rest the next frame is due at once, so that a tap shows without delay.
    const qint64 passed = m_lastFrame.isValid() ? m_lastFrame.elapsed() : FrameMilliseconds;
    // Five milliseconds after the last frame this waits 11, after a hundred it waits 0.
    m_timer.start(int(std::max<qint64>(0, FrameMilliseconds - passed)));
}

void FrameClock::runFrame()
{
    m_lastFrame.start();
    // Undoes the shorter first wait from wake. It is compared first because setting the interval
    // restarts a running timer.
    if (m_timer.interval() != FrameMilliseconds)
        m_timer.setInterval(FrameMilliseconds);
    // The calls of this frame leave the queue one by one: a call that runs an event loop of its own
    // (and so further frames) neither repeats nor overtakes one that was made before it.
    for (auto left = m_calls.size(); left > 0 && !m_calls.empty(); --left) {
        // The count was taken before the loop, so calls queued meanwhile wait for the next frame;
        // otherwise a call that waits for its time would keep the loop going.
        Entry entry = std::move(m_calls.front());
        m_calls.pop_front();
        if (entry.hasContext && !entry.context)
            continue;
        // One failing call must not keep the others from their frame.
        try {
            entry.call();
        } catch (const std::exception &error) {
            Log4Flex::error(error);
        }
    }

    static const QMetaMethod frameSignal = QMetaMethod::fromSignal(&FrameClock::frame);
    // A listener alone keeps the timer going. After the last one has left, the next frame with an
    // empty queue stops it.
    if (isSignalConnected(frameSignal))
        emit frame();
    else if (m_calls.empty())
        m_timer.stop();
}

#include "moc_FrameClock.cpp"
