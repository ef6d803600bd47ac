/*
 * Reports changes of selected, enabled and group to the button's group, which deselects the former
 * button. A click on an unselected button selects it and emits the group's change, which setting
 * selected from code does not. Arrow keys ask the group for the neighbour, focus it and click it.
 */
#include "RadioButton.h"

RadioButton::RadioButton(QQuickItem *parent) : TouchButton(parent)
{
    connect(this, &RadioButton::selectedChanged, this, [this] {
        if (m_group)
            m_group->onSelectedChanged(this);
    });
    connect(this, &RadioButton::enabledChanged, this, [this] {
        if (m_group)
            m_group->updateTabStops();
    });
}

RadioButton::~RadioButton()
{
    if (m_group)
        m_group->letGo(this);
}

void RadioButton::setGroup(RadioButtonGroup *group)
{
    if (m_group == group)
        return;
    if (m_group)
        m_group->letGo(this);
    m_group = group;
    if (m_group)
        m_group->takeIn(this);
    emit groupChanged();
}

void RadioButton::onMouseClick()
{
    if (selected())
        return;
    // This runs through the group's setSelection, so selectedValue is already the new one when
    // change is emitted.
    setSelected(true);
    if (m_group)
        emit m_group->change();
}

void RadioButton::describe(QObject &accessible) const
{
    TouchButton::describe(accessible);
    accessible.setProperty("checkable", true);
}

void RadioButton::keyPressEvent(QKeyEvent *event)
{
    const bool forwards = event->key() == Qt::Key_Down || event->key() == Qt::Key_Right;
    const bool backwards = event->key() == Qt::Key_Up || event->key() == Qt::Key_Left;
    RadioButton *neighbour =
        m_group && (forwards || backwards) ? m_group->neighbour(this, forwards) : nullptr;
    if (!neighbour) {
        TouchButton::keyPressEvent(event);
        return;
    }
    neighbour->forceActiveFocus(Qt::TabFocusReason);
    neighbour->click();
}

#include "moc_RadioButton.cpp"
