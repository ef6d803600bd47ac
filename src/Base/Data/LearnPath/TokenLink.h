#pragma once

#include <QPointer>

#include <chrono>
#include <functional>

class IRequest;

/// An address outside the app that lets the student in without a log-in. The service gives it, and it stays
/// good for some minutes.
class TokenLink
{
public:
    /// There is an address of this student's that is still good.
    bool isFresh() const;

    /// Opens it in the browser, after asking the service for one of that kind when there is none.
    /// `onNewAddress` follows once a new one has been opened.
    void open(const QString &kind, const std::function<void()> &onNewAddress = {});

    /// Also an answer that is still to come.
    void forget();

private:
    QString m_address;
    std::chrono::milliseconds m_time{};
    /// Whose address it is, or will be.
    qint64 m_accountId = 0;
    /// Further taps wait for its answer.
    QPointer<const IRequest> m_request;
};
