#include "QuestionImagePopUpElement.h"

#include "ConfigContainer.h"
#include "SessionData.h"

bool QuestionImagePopUpElement::showCloseButton() const
{
    return !SessionData::config().corvelAskgrid();
}

void QuestionImagePopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    if (part != variationOverlay)
        return;
    connect(variationOverlay, &PushButton::clicked, this, [this] {
        if (SessionData::config().mobile && showCloseButton())
            variationOverlay->flashOverlay(true);
        else
            closePopUp();
    });
}

#include "moc_QuestionImagePopUpElement.cpp"
