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

void Skin::focusBeginning() const
{
    const QQuickItem *start = m_beginning ? m_beginning : this;
    QQuickItem *first = const_cast<QQuickItem *>(start)->nextItemInFocusChain();
    if (isAncestorOf(first))
        first->forceActiveFocus(Qt::TabFocusReason);
}

#include "moc_Skin.cpp"
