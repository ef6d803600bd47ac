#include "RegisterConsent.h"

#include "GetText.h"

void RegisterConsent::partAdded(const SkinPartBase &part)
{
    IValidate::partAdded(part);
    if (part == chkAccept)
        connect(chkAccept, &TouchButton::selectedChanged, this, [this] {
            btnAccept->setEnabled(chkAccept->selected());
            emit dataChanged();
        });
    onClick(part, btnAccept, &RegisterConsent::onAccept);
}

void RegisterConsent::validateData()
{
    // The box may have been cleared since the wizard asked for it.
    if (dataEntered())
        emit checked(true, {});
    else
        emit checked(false, getText(retryKey()));
}

void RegisterConsent::onAccept()
{
    // Nobody can accept what has not been there to read.
    if (!infoPage->isLoaded() && !infoPage->isMissing())
        infoPage->load();
    else
        emit accepted();
}

#include "moc_RegisterConsent.cpp"
