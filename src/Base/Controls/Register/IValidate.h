#pragma once

#include "SkinnedComponent.h"

/// A step of the wizard that creates an account.
class IValidate : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Each step is a class of its own")

public:
    using SkinnedComponent::SkinnedComponent;

    /// Checks the input and tells with checked() when it is all right, perhaps only after the service has
    /// answered. A step that shows its errors itself says nothing of them.
    virtual void validateData() { emit checked(true, {}); }
    /// There is something to check.
    virtual bool dataEntered() const { return true; }

signals:
    /// Without success the message says why.
    void checked(bool success, const QString &message);
    /// What dataEntered() tells may have changed.
    void dataChanged();
    /// The step's own button leads on.
    void accepted();
};
