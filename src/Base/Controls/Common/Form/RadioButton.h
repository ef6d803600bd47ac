#pragma once

#include <QPointer>

#include "RadioButtonGroup.h"
#include "TouchButton.h"

/// One of several choices that exclude one another, which a RadioButtonGroup holds together.
class RadioButton : public TouchButton
{
    Q_OBJECT
    Q_PROPERTY(RadioButtonGroup *group READ group WRITE setGroup NOTIFY groupChanged)
    /// What the choice stands for.
    OBSERVABLE(QVariant, value, Value, {}, if (group()) group()->takeIn(this))
    QML_ELEMENT

public:
    explicit RadioButton(QQuickItem *parent = nullptr);
    ~RadioButton() override;

    RadioButtonGroup *group() const { return m_group; }
    void setGroup(RadioButtonGroup *group);

signals:
    void groupChanged();

protected:
    void onMouseClick() override;
    QAccessible::Role accessibleRole() const override { return QAccessible::RadioButton; }
    void describe(QObject &accessible) const override;
    /// The arrow keys choose the neighbour.
    void keyPressEvent(QKeyEvent *event) override;

private:
    QPointer<RadioButtonGroup> m_group;
};
