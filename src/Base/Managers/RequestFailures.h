#pragma once

#include <QString>

#include <functional>

/// What a failed request means for the student: back to the log-in, a message, or the choice how to go on.
class RequestFailures
{
public:
    RequestFailures() = delete;

    /// The failed request waits at the head of the queue; `retry` sends it again.
    static void handle(int code, const QString &message, const std::function<void()> &retry);
    /// The student waits no longer for the service.
    static void stopWaiting();
    /// What the student reads about a failure of that kind.
    static QString getErrorMessage(int code);
};
