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
    accessible.setProperty("checkable", toggle() || selected());
    accessible.setProperty("checked", selected());
}

#include "moc_TouchButton.cpp"
