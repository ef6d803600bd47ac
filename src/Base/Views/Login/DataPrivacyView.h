#pragma once

#include "AcceptanceView.h"

/// The gate at which a student accepts the privacy policy.
class DataPrivacyView : public AcceptanceView
{
    Q_OBJECT
    QML_ELEMENT

public:
    using AcceptanceView::AcceptanceView;

protected:
    void accept() override;
    QString consentKey() const override { return QStringLiteral("Student.DataPrivacyAccepted"); }
    QString retryKey() const override { return QStringLiteral("DataPrivacy.Retry"); }
    void enterScreen() override;
};
