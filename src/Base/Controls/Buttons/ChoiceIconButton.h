#pragma once

#include "Fill.h"
#include "Theme.h"
#include "ToggleButton.h"

/// Base of the buttons of which several can be chosen: a picture with a label. Whoever made the button learns by
/// its key what it stands for, and may take a choice back. The fills are those of the theme that the button
/// was made with.
class ChoiceIconButton : public ToggleButton
{
    Q_OBJECT
    /// False leaves `selected` alone at a click.
    OBSERVABLE(bool, selectable, Selectable, true)
    /// The name of the picture; empty shows none.
    OBSERVABLE(QString, toggleIconSource, ToggleIconSource, {})
    OBSERVABLE(QVariant, key, Key, {})
    OBSERVABLE(Fill, backGround, BackGround, fillOf(QStringLiteral("buttonInvisibleFill")))
    OBSERVABLE(Fill, backGroundOverSelected, BackGroundOverSelected, fillOf(QStringLiteral("contentIconFill")))
    OBSERVABLE(Fill, backGroundUpSelected, BackGroundUpSelected, fillOf(QStringLiteral("contentIconFill")))
    QML_ELEMENT
    QML_UNCREATABLE("What is chosen has a class of its own")

public:
    using ToggleButton::ToggleButton;

protected:
    void onClick() override
    {
        if (selectable())
            ToggleButton::onClick();
    }

    static Fill fillOf(const QString &entry) { return Theme::instance().fill(entry); }
};
