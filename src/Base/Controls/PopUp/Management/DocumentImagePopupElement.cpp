#include "DocumentImagePopupElement.h"

#include "Accessors.h"
#include "Edition.h"
#include "GetText.h"

QString DocumentImagePopupElement::spokenTitle() const
{
    return getText(QStringLiteral("State.Documents"));
}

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
