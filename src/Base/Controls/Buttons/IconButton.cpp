#include "IconButton.h"

void IconButton::partAdded(const SkinPartBase &part)
{
    TouchButton::partAdded(part);
    // A skin may bring a symbol of its own, which stays while the button has none.
    if (part == iconMask && !iconSource().isEmpty())
        iconMask->setSource(iconSource());
    if (part == graphic && !graphicSource().isEmpty())
        graphic->setSource(graphicSource());
}

#include "moc_IconButton.cpp"
