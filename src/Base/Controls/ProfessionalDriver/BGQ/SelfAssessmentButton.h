#pragma once

#include "TouchButton.h"

class SelfAssessmentControl;

/// A number of points that students can give their own answer.
class SelfAssessmentButton : public TouchButton
{
    Q_OBJECT
    OBSERVABLE(int, points, Points, 0)
    QML_ELEMENT

public:
    using TouchButton::TouchButton;

    void setSelfAssessmentControl(SelfAssessmentControl *control) { m_control = control; }

protected:
    void onMouseClick() override;
    /// Only one number can be chosen.
    QAccessible::Role accessibleRole() const override { return QAccessible::RadioButton; }
    void describe(QObject &accessible) const override;

private:
    SelfAssessmentControl *m_control = nullptr;
};
