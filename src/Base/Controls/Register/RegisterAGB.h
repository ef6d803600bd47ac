/*
 * Gives the shared consent step its own text key for a retry and inherits everything else.
 */
#pragma once

#include "RegisterConsent.h"

/// The terms and conditions.
class RegisterAGB : public RegisterConsent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using RegisterConsent::RegisterConsent;

protected:
    QString retryKey() const override { return QStringLiteral("GTC.Retry"); }
};
