#pragma once

#include "RegisterConsent.h"

/// The privacy policy.
class RegisterDataPrivacy : public RegisterConsent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using RegisterConsent::RegisterConsent;

protected:
    QString retryKey() const override { return QStringLiteral("DataPrivacy.Retry"); }
};
