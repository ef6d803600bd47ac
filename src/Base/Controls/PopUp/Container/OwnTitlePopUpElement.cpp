#include "OwnTitlePopUpElement.h"

#include "Accessors.h"
#include "Edition.h"
#include "Guide.h"

bool OwnTitlePopUpElement::isStandalone() const
{
    return !Guide::instance().isPhone();
}

void OwnTitlePopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    if (part != closeButton)
        return;
    if (edition().ownLook)
        closeButton->setShowBackground(false);
    connect(closeButton, &PushButton::clicked, this, &OwnTitlePopUpElement::closePopUp);
}

#include "moc_OwnTitlePopUpElement.cpp"
