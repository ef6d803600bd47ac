#include "QuestionImagePopUpElement.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "GetText.h"
#include "StatusManager.h"

QString QuestionImagePopUpElement::spokenTitle() const
{
    return getText(QStringLiteral("Access.Picture"));
}

bool QuestionImagePopUpElement::showCloseButton() const
{
    return edition().closeButtonOnPictures;
}

void QuestionImagePopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    if (part != variationOverlay)
        return;
    // The time of an exam may run out meanwhile.
    connect(&status(), &StatusManager::stateChanged, this, [this] { closePopUp(); });
    connect(variationOverlay, &PushButton::clicked, this, [this] {
        if (config().mobile && showCloseButton())
            variationOverlay->flashOverlay(true);
        else
            closePopUp();
    });
}

#include "moc_QuestionImagePopUpElement.cpp"
