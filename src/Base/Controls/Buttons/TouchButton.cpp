#include "TouchButton.h"

using namespace Qt::StringLiterals;

void TouchButton::setSelected(bool selected)
{
    if (m_selected == selected)
        return;
    m_selected = selected;
    setAccessibleState("checkable", true);
    setAccessibleState("checked", selected);
    invalidateSkinState();
    emit selectedChanged();
}

void TouchButton::onMouseClick()
{
    if (toggle())
        setSelected(!m_selected);
}

QString TouchButton::currentSkinState() const
{
    const QString state = PushButton::currentSkinState();
    if (!m_selected)
        return state;
    if (skin()) {
        for (const QString &selected : {state + u"AndSelected"_s, state + u"Selected"_s, u"selected"_s}) {
            if (skin()->hasState(selected))
                return selected;
        }
    }
    return u"down"_s;
}

#include "moc_TouchButton.cpp"
