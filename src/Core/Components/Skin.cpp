#include "Skin.h"

#include "SkinnedComponent.h"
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

void Skin::focusBeginning() const
{
    if (QQuickItem *first = firstControl())
        first->forceActiveFocus(Qt::TabFocusReason);
}

QQuickItem *Skin::firstControl() const
{
    QQuickItem *first = m_beginning ? SkinnedComponent::firstControlIn(this, m_beginning) : nullptr;
    return first ? first : SkinnedComponent::firstControlIn(this);
}

#include "moc_Skin.cpp"
