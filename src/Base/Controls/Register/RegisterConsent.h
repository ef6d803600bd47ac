#pragma once

#include "IValidate.h"
#include "InfoPage.h"
#include "TouchButton.h"

/// Base of the steps that ask for consent to a page.
class RegisterConsent : public IValidate
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Terms and data privacy have steps of their own")

public:
    using IValidate::IValidate;

    void validateData() override;
    bool dataEntered() const override { return chkAccept->selected(); }

protected:
    void partAdded(const SkinPartBase &part) override;

    /// The key of what a student is told who has not ticked the box.
    virtual QString retryKey() const = 0;

    SkinPart<TouchButton> chkAccept{this, "chkAccept", SkinPartBase::Required};
    SkinPart<TouchButton> btnAccept{this, "btnAccept", SkinPartBase::Required};
    SkinPart<InfoPage> infoPage{this, "infoPage", SkinPartBase::Required};

private:
    void onAccept();
};
