#pragma once

#include "AcceptanceView.h"

/// The gate at which a new student accepts the terms and conditions.
class AGBView : public AcceptanceView
{
    Q_OBJECT
    QML_ELEMENT

public:
    using AcceptanceView::AcceptanceView;

protected:
    void accept() override;
    QString consentKey() const override { return QStringLiteral("Student.AGBAccepted"); }
    QString retryKey() const override { return QStringLiteral("GTC.Retry"); }
};
