#include "NotificationBar.h"

#include <stdexcept>

void NotificationBar::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == btnAction)
        connect(btnAction, &PushButton::clicked, this, &NotificationBar::onAction);
    else if (part == iconMask && !iconSource().isEmpty())
        iconMask->setSource(iconSource());
}

void NotificationBar::doAction()
{
    throw std::logic_error("Abstract method definition!");
}

#include "moc_NotificationBar.cpp"
