#include "SchoolChanges.h"

#include "Account.h"
#include "GetText.h"
#include "IRequest.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "SessionData.h"
#include "StatusData.h"
#include "Xml.h"

#include <QUrl>

using namespace Qt::StringLiterals;

SchoolChanges::SchoolChanges(const QString &kind, const Way &way) : m_kind(kind), m_way(way) {}

void SchoolChanges::add(const pugi::xml_node &change, const QString &subject)
{
    // The subject becomes part of a file's name, and class keys come from outside.
    UnsentChanges::instance().add(SessionData::account().accountKey(), m_kind, change,
                                  QString::fromLatin1(QUrl::toPercentEncoding(subject)));
}

QList<UnsentChange> SchoolChanges::pending() const
{
    if (!SessionData::account().isDataLoaded())
        return {};
    return UnsentChanges::instance().list(SessionData::account().accountKey(), m_kind);
}

QList<UnsentChange> SchoolChanges::acceptable() const
{
    QList<UnsentChange> changes = pending();
    changes.removeIf([this](const UnsentChange &change) { return m_refused.contains(change.timestamp); });
    return changes;
}

void SchoolChanges::forEach(
    const std::function<void(const pugi::xml_node &change, qint64 timestamp)> &callback) const
{
    for (const UnsentChange &change : pending()) {
        pugi::xml_document document;
        if (Xml::parse(document, change.data))
            callback(document.document_element(), change.timestamp);
    }
}

void SchoolChanges::remove(qint64 timestamp)
{
    UnsentChanges::instance().remove(SessionData::account().accountKey(), m_kind, timestamp);
}

void SchoolChanges::send()
{
    if (m_request) {
        m_hasMore = true;
        return;
    }
    if (StatusData::instance().offlineMode())
        return;
    if (acceptable().isEmpty())
        m_sendsSingly = false;
    else if (!m_way.load)
        save();
    else
        follow(m_way.load(), [this] {
            if (m_way.isLoaded())
                save();
        });
}

void SchoolChanges::save()
{
    QList<UnsentChange> changes = acceptable();
    if (changes.isEmpty())
        return;
    if (m_sendsSingly)
        changes = changes.first(1);
    m_hasMore = m_sendsSingly;
    IRequest *request = m_way.save(changes);
    const QString account = SessionData::account().accountKey();
    connect(request, &IRequest::delivered, this, [this, account, changes] {
        UnsentChanges::instance().confirm(account, m_kind, changes);
        emit confirmed();
    });
    connect(request, &IRequest::failed, this, [this, request, changes] {
        if (m_request == request)
            onFailed(changes, request->isNotTaken());
    });
    follow(request, [this] {
        if (std::exchange(m_hasMore, false))
            send();
    });
}

void SchoolChanges::reset()
{
    m_request.clear();
    m_hasMore = m_sendsSingly = false;
    m_refused.clear();
}

void SchoolChanges::follow(IRequest *request, const std::function<void()> &done)
{
    m_request = request;
    connect(request, &IRequest::done, this, [this, request, done] {
        // The session may have ended since.
        if (m_request != request)
            return;
        m_request.clear();
        done();
    });
    connect(request, &IRequest::failed, this, [this, request] {
        if (m_request == request)
            m_request.clear();
    });
}

void SchoolChanges::onFailed(const QList<UnsentChange> &changes, bool isNotTaken)
{
    m_request.clear();
    if (!isNotTaken) {
        // The student has chosen to go on without, or has logged off.
        m_hasMore = m_sendsSingly = false;
        return;
    }
    Log4Flex::error(u"The service refuses changes: "_s + m_kind);
    m_sendsSingly = changes.size() > 1;
    if (!m_sendsSingly) {
        m_refused.insert(changes.first().timestamp);
        const QString text = getText(u"Error.InternalServer"_s);
        showError(text);
    }
    send();
}

#include "moc_SchoolChanges.cpp"
