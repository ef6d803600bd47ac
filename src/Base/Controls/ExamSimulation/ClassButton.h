#pragma once

#include <QPointer>

#include "ExamClass.h"
#include "TouchButton.h"

/// The button of one licence class of an exam. It stays pressed while the student is in its class.
class ClassButton : public TouchButton
{
    Q_OBJECT
    /// A question of the class is marked.
    OBSERVABLE(bool, showMark, ShowMark, false, updateAccessible())
    QML_ELEMENT

public:
    using TouchButton::TouchButton;

    ExamClass *examClass() const { return m_examClass; }
    void setExamClass(ExamClass *examClass);

    /// The student may have gone to another class.
    void update()
    {
        invalidateSkinState();
        updateAccessible();
    }

protected:
    QString currentSkinState() const override;
    QAccessible::Role accessibleRole() const override { return QAccessible::PageTab; }
    QString accessibleRemark() const override;
    void describe(QObject &accessible) const override;
    void enterScreen() override;

private:
    bool isCurrent() const;
    void updateLabel();

    QPointer<ExamClass> m_examClass;
};
