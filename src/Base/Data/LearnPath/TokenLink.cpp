/*
 * Opens a page through a short-lived address that is fetched on demand and reused while it is
 * fresh. `open` goes one of three ways: a fresh address opens at once, a request pending for the
 * same account swallows the call, and otherwise a new request starts. `m_request` names the one
 * request whose answer still counts, so `forget` or a change of account makes older answers void.
 */
#include "TokenLink.h"

#include "ElapsedClock.h"
#include "GetText.h"
#include "IRequestManager.h"
#include "IScreenServices.h"
#include "RequestEvent.h"
#include "SessionData.h"
#include "Student.h"
#include "WhileHere.h"

using namespace Qt::StringLiterals;

namespace {

/// How long the service's address stays good.
constexpr std::chrono::minutes AddressTime{5};

} // namespace

bool TokenLink::isFresh() const
{
    // An address that arrived at 10:00 is good up to and including 10:05, and for that account
    // alone.
    return !m_address.isEmpty() && m_accountId == SessionData::student().accountId() &&
           ElapsedClock::now() - m_time <= AddressTime;
}

void TokenLink::open(const QString &kind, const std::function<void()> &onNewAddress)
{
    if (isFresh())
        return IRequestManager::instance().openWithToken(QUrl(m_address));
    const qint64 accountId = SessionData::student().accountId();
    if (m_request && m_accountId == accountId)
        return;
    m_address.clear();
    m_accountId = accountId;
    const IRequest *request = IRequestManager::instance().requestToken(kind);
    const auto openPage =
        whileHere([](const QString &address) { IRequestManager::instance().openWithToken(QUrl(address)); });
    m_request = request;
    QObject::connect(request, &IRequest::failed, request, [=, this] {
        if (m_request == request)
            m_request = nullptr;
    });
    QObject::connect(request, &IRequest::done, request, [=, this] {
        // After `forget`, or a newer request for another account, this answer is late and must not
        // touch the state.
        if (m_request != request)
            return;
        m_request = nullptr;
        const QString address = request->event().tokenUrl();
        if (address.isEmpty()) {
            const QString reason = request->event().errorMessage();
            showError(reason.isEmpty() ? getText(u"Error.InternalServer"_s) : reason);
            return;
        }
        m_address = address;
        m_time = ElapsedClock::now();
        openPage(address);
        if (onNewAddress)
            onNewAddress();
    });
}

void TokenLink::forget()
{
    m_address.clear();
    m_request = nullptr;
}
