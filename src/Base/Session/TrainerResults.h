#pragma once

#include "UnsentChanges.h"

#include <QSet>

class IRequest;

/// What the student has reached in one kind of practical trainer and the service has not confirmed. It waits
/// on the device, also while other students are logged in.
class TrainerResults
{
public:
    explicit TrainerResults(QLatin1String kind) : m_kind(kind) {}

    /// A run to save results of, later than all that wait.
    qint64 startRun() const;
    /// Keeps the result of the run, in place of an earlier one.
    void save(qint64 run, const pugi::xml_node &result);

    /// All that the service has not confirmed, the earliest first.
    QList<UnsentChange> list() const;
    /// What may go out now: it is not on its way, nor was it refused since the log-in.
    QList<UnsentChange> waiting() const;

    /// The request carries these results. They are forgotten once it is delivered.
    void follow(const IRequest &request, const QList<UnsentChange> &results);

    /// The session ends. What was refused is tried again in the next one.
    void cleanup();

private:
    QLatin1String m_kind;
    QSet<qint64> m_heldBack;
    /// Requests of an earlier session have no say in this one.
    int m_session = 0;
};
