#pragma once

#include "TouchButton.h"

#include <QColor>

/// One of the two questions of a perception task, with its result.
class PerceptionStateButton : public TouchButton
{
    Q_OBJECT
    /// Of the label.
    OBSERVABLE(QColor, color, Color, {})
    /// "correct", "wrong", or nothing while the question is open.
    OBSERVABLE(QString, result, Result, {}, updateAccessible())
    QML_ELEMENT

public:
    using TouchButton::TouchButton;

protected:
    QString accessibleRemark() const override;
};
