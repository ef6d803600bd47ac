/*
 * Fills the shared course step with a list, a limit and the text for a refused choice; the
 * handling of clicks is left to the base class.
 */
#pragma once

#include "RegisterCourseSelect.h"

/// The courses of the basic qualification.
class RegisterBGQClassSelect : public RegisterCourseSelect
{
    Q_OBJECT
    QML_ELEMENT

public:
    using RegisterCourseSelect::RegisterCourseSelect;

protected:
    QList<LicenseClassInfo> courses() const override;
    int maximum() const override;
    QString refusalKey() const override { return QStringLiteral("CreateAccount.error.maxNVClassSelect"); }
};
