#pragma once

#include "IValidate.h"

/// Says that the account is there.
class RegisterResult : public IValidate
{
    Q_OBJECT
    QML_ELEMENT

public:
    using IValidate::IValidate;
};
