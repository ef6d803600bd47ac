#pragma once

#include <QString>

/// Follows the life of the requests: shows that the app is waiting, and decides what follows a failure.
class IRequestMonitor
{
public:
    virtual ~IRequestMonitor() = default;

    virtual void requestQueued(bool showSplash) = 0;
    virtual void requestStarted() = 0;
    virtual void requestCompleted(bool morePending) = 0;

    /// The failed request waits at the head of the queue until the monitor sends it again or drops it. The
    /// code is the service's (negative) or the transport's (positive); the message is the service's, null
    /// otherwise.
    virtual void requestFailed(int code, const QString &message) = 0;
};
