/*
 * Gives the icon part its symbol and has the text read aloud once the bar becomes visible. A click
 * on the button ends in doAction, which a bar with a working button overrides.
 */
#include "NotificationBar.h"

#include "ScreenReader.h"

#include <stdexcept>

void NotificationBar::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnAction, &NotificationBar::onAction);
    // An empty source is not passed on, so the skin's own symbol stays.
    if (part == iconMask && !iconSource().isEmpty())
        iconMask->setSource(iconSource());
}

void NotificationBar::itemChange(ItemChange change, const ItemChangeData &value)
{
    SkinnedComponent::itemChange(change, value);
    if (change == ItemVisibleHasChanged)
        say();
}

void NotificationBar::say()
{
    if (isVisible())
        ScreenReader::say(this, text());
}

void NotificationBar::doAction()
{
    throw std::logic_error("Abstract method definition!");
}

#include "moc_NotificationBar.cpp"
