#pragma once

#include "VClassSelectIconButton.h"

/// Offers a course for professional drivers, whose name takes two lines.
class HClassSelectIconButton : public VClassSelectIconButton
{
    Q_OBJECT
    OBSERVABLE(QString, label2, Label2, {}, updateAccessible())
    OBSERVABLE(bool, showLabel2, ShowLabel2, true)
    QML_ELEMENT

public:
    using VClassSelectIconButton::VClassSelectIconButton;

protected:
    QString accessibleText() const override { return QStringList{label(), label2()}.join(u' ').trimmed(); }
};
