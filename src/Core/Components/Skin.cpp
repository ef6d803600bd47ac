#include "Skin.h"

#include "Skins.h"

bool Skin::hasState(const QString &name) const
{
    return m_type && m_type->states.contains(name);
}

bool Skin::setCurrentState(const QString &name)
{
    const auto state = m_type->states.constFind(name);
    if (state == m_type->states.constEnd())
        return false;
    if (name != m_currentState || m_on.isUndefined()) {
        m_currentState = name;
        m_on = *state;
        emit onChanged();
    }
    return true;
}

#include "moc_Skin.cpp"
