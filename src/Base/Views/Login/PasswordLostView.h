#pragma once

#include "TextField.h"
#include "TouchButton.h"

/// Has the service send a new password to the student's address.
class PasswordLostView : public SkinnedComponent
{
    Q_OBJECT
    /// The last address was no address.
    OBSERVABLE(bool, onError, OnError, false)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    bool validateEmail();

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<TextField> txtUsername{this, "txtUsername", SkinPartBase::Required};
    SkinPart<QQuickItem> msgError{this, "msgError", SkinPartBase::Required};
    SkinPart<TouchButton> registerNextBtn{this, "registerNextBtn", SkinPartBase::Required};
    SkinPart<TouchButton> btnPasswordResetInfo{this, "btnPasswordResetInfo"};

private:
    void send();
};
