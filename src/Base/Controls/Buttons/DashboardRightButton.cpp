/*
 * Shows an item supplied from elsewhere inside the skin's container, and takes it out again when
 * the container goes.
 */
#include "DashboardRightButton.h"

void DashboardRightButton::setStatisticControl(QQuickItem *control)
{
    if (m_statisticControl == control)
        return;
    // The old control leaves first, so the container does not hold two.
    if (m_statisticControl)
        m_statisticControl->setParentItem(nullptr);
    m_statisticControl = control;
    // Without a container the control stays unparented until partAdded attaches it.
    if (control)
        control->setParentItem(statisticContainer);
    emit statisticControlChanged();
}

void DashboardRightButton::partAdded(const SkinPartBase &part)
{
    TouchButton::partAdded(part);
    if (part == statisticContainer && m_statisticControl)
        m_statisticControl->setParentItem(statisticContainer);
}

void DashboardRightButton::partRemoved(const SkinPartBase &part)
{
    TouchButton::partRemoved(part);
    // It outlives the skin.
    if (part == statisticContainer && m_statisticControl)
        m_statisticControl->setParentItem(nullptr);
}

#include "moc_DashboardRightButton.cpp"
