/*
 * Stores results in UnsentChanges by account and kind, and marks in m_heldBack those that must not
 * go out now. A sender passes what it took from waiting() to follow() along with its request,
 * before waiting() is asked again, or the same results would go out twice.
 */
#include "TrainerResults.h"

#include "Account.h"
#include "DateUtil.h"
#include "IRequest.h"
#include "SessionData.h"

#include <QObject>

qint64 TrainerResults::startRun() const
{
    const QList<UnsentChange> earlier = list();
    const qint64 now = DateUtil::now().toMSecsSinceEpoch();
    // Keeps runs distinct and rising even if the clock was set back: with 5000 stored last and
    // 4000 now, the run is 5001.
    return earlier.isEmpty() ? now : qMax(now, earlier.last().timestamp + 1);
}

void TrainerResults::save(qint64 run, const pugi::xml_node &result)
{
    if (SessionData::account().isDataLoaded())
        UnsentChanges::instance().save(SessionData::account().accountKey(), m_kind, run, result);
}

QList<UnsentChange> TrainerResults::list() const
{
    if (!SessionData::account().isDataLoaded())
        return {};
    return UnsentChanges::instance().list(SessionData::account().accountKey(), m_kind);
}

QList<UnsentChange> TrainerResults::waiting() const
{
    QList<UnsentChange> results = list();
    results.removeIf([this](const UnsentChange &result) { return m_heldBack.contains(result.timestamp); });
    return results;
}

void TrainerResults::follow(const IRequest &request, const QList<UnsentChange> &results)
{
    if (results.isEmpty())
        return;
    for (const UnsentChange &result : results)
        m_heldBack.insert(result.timestamp);
    // The session number is copied, so an answer arriving after cleanup() leaves the marks of the
    // new session alone.
    const auto release = [this, results, session = m_session] {
        for (const UnsentChange &result : results) {
            if (session == m_session)
                m_heldBack.remove(result.timestamp);
        }
    };
    // Copied too, as another student may be logged in by the time of delivery.
    const QString account = SessionData::account().accountKey();
    QObject::connect(&request, &IRequest::delivered, [this, account, results, release] {
        UnsentChanges::instance().confirm(account, m_kind, results);
        release();
    });
    QObject::connect(&request, &IRequest::failed, [&request, release] {
        if (!request.isNotTaken())
            release();
    });
}

void TrainerResults::cleanup()
{
    m_heldBack.clear();
    ++m_session;
}
