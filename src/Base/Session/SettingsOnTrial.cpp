#include "SettingsOnTrial.h"

SettingsOnTrial &SettingsOnTrial::instance()
{
    static SettingsOnTrial settings;
    return settings;
}

QList<UnsentChange> SettingsOnTrial::choose(QList<UnsentChange> changes)
{
    changes.removeIf([this](const UnsentChange &change) { return m_refused.contains(change.timestamp); });
    if (m_isOneByOne && !changes.isEmpty())
        changes.resize(1);
    return m_chosen = changes;
}

void SettingsOnTrial::refuse()
{
    // Any of them may be the reason.
    m_isOneByOne = true;
    if (m_chosen.size() == 1)
        m_refused.insert(m_chosen.first().timestamp);
}
