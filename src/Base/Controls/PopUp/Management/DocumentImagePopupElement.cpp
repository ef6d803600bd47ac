#include "DocumentImagePopupElement.h"

#include "Edition.h"
#include "SessionData.h"

bool DocumentImagePopupElement::showCloseButton() const
{
    return SessionData::edition().closeButtonOnPictures;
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
