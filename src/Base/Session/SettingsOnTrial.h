#pragma once

#include "UnsentChanges.h"

#include <QSet>

/// Chooses the changed settings that go with the next request, so that one that the service refuses holds up
/// no other for long.
class SettingsOnTrial
{
public:
    static SettingsOnTrial &instance();

    /// All of them at first. After a refusal each goes by itself, and those that were refused so wait for the
    /// next log-in.
    QList<UnsentChange> choose(QList<UnsentChange> changes);

    /// The service takes the last request only without the settings that were chosen for it.
    void refuse();

    void cleanup() { *this = {}; }

private:
    QList<UnsentChange> m_chosen;
    QSet<qint64> m_refused;
    bool m_isOneByOne = false;
};
