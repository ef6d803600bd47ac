#include "DocumentImagePopupElement.h"

#include "Accessors.h"
#include "Edition.h"
#include "GetText.h"

using namespace Qt::StringLiterals;

DocumentImagePopupElement::DocumentImagePopupElement(QQuickItem *parent) : SkinnablePopUpElement(parent)
{
    connect(this, &SkinnedComponent::bubbling, this, [this](BubblingEvent *event) {
        if (event->type == "tap"_L1 && !showCloseButton())
            closePopUp();
    });
}

QString DocumentImagePopupElement::spokenTitle() const
{
    return getText(u"State.Documents"_s);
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
