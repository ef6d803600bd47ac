#pragma once

#include "RegisterBox.h"

/// This edition's wizard: all accounts learn the same, so there is nothing to choose.
class RegisterBoxMR : public RegisterBox
{
    Q_OBJECT
    QML_ELEMENT

public:
    using RegisterBox::RegisterBox;

    bool hasChoices() const override { return false; }

protected:
    Stage nextStage() const override;
    RequestManager::NewAccount choices() const override;
};
