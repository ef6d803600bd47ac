/*
 * Passes a click on to the control, which decides whether the choice counts. Without a control it
 * stays a plain button.
 */
#include "SelfAssessmentButton.h"

#include "SelfAssessmentControl.h"

void SelfAssessmentButton::onMouseClick()
{
    TouchButton::onMouseClick();
    if (m_control)
        m_control->selectButton(this);
}

void SelfAssessmentButton::describe(QObject &accessible) const
{
    TouchButton::describe(accessible);
    accessible.setProperty("checkable", true);
}

#include "moc_SelfAssessmentButton.cpp"
