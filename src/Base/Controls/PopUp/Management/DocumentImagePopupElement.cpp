#include "DocumentImagePopupElement.h"

#include "Accessors.h"
#include "Edition.h"

bool DocumentImagePopupElement::showCloseButton() const
{
    return edition().closeButtonOnPictures;
}

void DocumentImagePopupElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    showPicture();
}

void DocumentImagePopupElement::showPicture()
{
    if (imgDocument)
        imgDocument->setSource(source());
}

#include "moc_DocumentImagePopupElement.cpp"
