/*
 * Turns the selection into a skin state and into accessible properties, and flips it on a click if
 * toggling is on.
 */
#include "TouchButton.h"

using namespace Qt::StringLiterals;

void TouchButton::onMouseClick()
{
    if (toggle())
        setSelected(!selected());
}

QString TouchButton::currentSkinState() const
{
    const QString state = PushButton::currentSkinState();
    if (!selected())
        return state;
    if (skin()) {
        for (const QString &name : {state + u"AndSelected"_s, state + u"Selected"_s, u"selected"_s}) {
            if (skin()->hasState(name))
                return name;
        }
    }
    return u"down"_s;
}

void TouchButton::describe(QObject &accessible) const
{
    PushButton::describe(accessible);
    const bool isTab = accessibleRole() == QAccessible::PageTab;
    // A tab is selectable at all times, while another button counts as checkable only if it
    // toggles or is selected now.
    accessible.setProperty(isTab ? "selectable" : "checkable", isTab || toggle() || selected());
    accessible.setProperty(isTab ? "selected" : "checked", selected());
}

#include "moc_TouchButton.cpp"
