#pragma once

#include "TouchButton.h"

/// Opens the learning progress from the header. A small picture of it can stand inside.
class DashboardRightButton : public TouchButton
{
    Q_OBJECT
    Q_PROPERTY(QQuickItem *statisticControl READ statisticControl WRITE setStatisticControl NOTIFY
                   statisticControlChanged)
    QML_ELEMENT

public:
    using TouchButton::TouchButton;

    QQuickItem *statisticControl() const { return m_statisticControl; }
    void setStatisticControl(QQuickItem *control);

signals:
    void statisticControlChanged();

protected:
    void partAdded(const SkinPartBase &part) override;
    void partRemoved(const SkinPartBase &part) override;

    SkinPart<QQuickItem> statisticContainer{this, "statisticContainer", SkinPartBase::Required};

private:
    QPointer<QQuickItem> m_statisticControl;
};
