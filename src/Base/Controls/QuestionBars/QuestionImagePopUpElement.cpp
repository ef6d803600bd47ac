#include "QuestionImagePopUpElement.h"

#include "ConfigContainer.h"
#include "Edition.h"
#include "SessionData.h"
#include "StatusManager.h"

bool QuestionImagePopUpElement::showCloseButton() const
{
    return SessionData::edition().closeButtonOnPictures;
}

void QuestionImagePopUpElement::partAdded(const SkinPartBase &part)
{
    SkinnablePopUpElement::partAdded(part);
    if (part != variationOverlay)
        return;
    // The time of an exam may run out meanwhile.
    connect(&StatusManager::instance(), &StatusManager::stateChanged, this, [this] { closePopUp(); });
    connect(variationOverlay, &PushButton::clicked, this, [this] {
        if (SessionData::config().mobile && showCloseButton())
            variationOverlay->flashOverlay(true);
        else
            closePopUp();
    });
}

#include "moc_QuestionImagePopUpElement.cpp"
