/*
 * Gathers repeated requests for a signal or a calculation into one run through FrameClock.
 * Requests mark themselves as pending, and further ones are ignored until the run has ended. A
 * calculation finishes by announcing `change`, unless that signal is already queued. Requests made
 * before the application is initialised are dropped, not kept for later.
 */
#include "DelayedActionCollector.h"

#include "FrameClock.h"
#include "Log4Flex.h"
#include "VarnApplication.h"

#include <QMetaMethod>
#include <QScopeGuard>

#include <stdexcept>

using namespace Qt::StringLiterals;

namespace {
constexpr const char *ChangeSignal = "change";
}

void DelayedActionCollector::enqueueDelayedChangeEvent()
{
    enqueueDelayedEvent(ChangeSignal);
}

void DelayedActionCollector::enqueueDelayedEvent(const char *signal)
{
    // A copy of its own, since the caller's text need not live until the delayed call.
    const QByteArray name(signal);
    if (m_pendingEvents.contains(name) || !VarnApplication::isInitialized())
        return;
    FrameClock::instance().callLater(this, [this, name] { dispatch(name); });
    m_pendingEvents.append(name);
}

void DelayedActionCollector::enqueueDelayedCalculation()
{
    if (m_pendingCalculation || !VarnApplication::isInitialized())
        return;
    FrameClock::instance().callLater(this, [this] { runCalculation(); });
    m_pendingCalculation = true;
}

void DelayedActionCollector::calculate()
{
    // A subclass that enqueues calculations must override this.
    throw std::logic_error("Abstract method definition");
}

void DelayedActionCollector::dispatch(const QByteArray &signal)
{
    // The event stays pending until its listeners have run: what they ask for again is already on its way.
    const auto finished = qScopeGuard([this, signal] { m_pendingEvents.removeOne(signal); });
    if (!isConnected(signal))
        return;
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(
            u"%1 - %2 - %3"_s.arg(QString::fromLatin1(metaObject()->className()), QString::fromLatin1(signal))
                .arg(++m_countEvent));
    QMetaObject::invokeMethod(this, signal.constData(), Qt::DirectConnection);
}

bool DelayedActionCollector::isConnected(const QByteArray &signal) const
{
    // Only signals without parameters are found.
    const int index = metaObject()->indexOfSignal(signal + "()");
    if (index < 0)
        throw std::logic_error("No signal " + signal.toStdString());
    return isSignalConnected(metaObject()->method(index));
}

void DelayedActionCollector::runCalculation()
{
    // Until `change` has been emitted, new requests for a calculation are ignored, including those
    // from calculate itself.
    const auto finished = qScopeGuard([this] { m_pendingCalculation = false; });
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"%1 - calculate: %2"_s.arg(QString::fromLatin1(metaObject()->className()))
                            .arg(++m_countCalculation));
    calculate();
    // If calculate has enqueued `change`, the listeners hear of it through that event and not
    // twice.
    if (!m_pendingEvents.contains(ChangeSignal))
        emit change();
}

#include "moc_DelayedActionCollector.cpp"
