#pragma once

#include "RegisterCourseSelect.h"

/// The one course of the further training, which is for trucks and buses.
class RegisterBKFClassSelect : public RegisterCourseSelect
{
    Q_OBJECT
    QML_ELEMENT

public:
    using RegisterCourseSelect::RegisterCourseSelect;

protected:
    QList<LicenseClassInfo> courses() const override;
    QStringList keys(const LicenseClassInfo &course) const override;
    int maximum() const override;
    QString refusalKey() const override { return QStringLiteral("CreateAccount.error.maxBKFClassSelect"); }
};
