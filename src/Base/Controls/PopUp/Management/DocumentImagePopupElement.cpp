#include "DocumentImagePopupElement.h"

#include "ConfigContainer.h"
#include "SessionData.h"

bool DocumentImagePopupElement::showCloseButton() const
{
    return !SessionData::config().corvelAskgrid();
}

void DocumentImagePopupElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    showPicture();
}

void DocumentImagePopupElement::showPicture()
{
    if (imgDucument)
        imgDucument->setSource(source());
}

#include "moc_DocumentImagePopupElement.cpp"
