#pragma once

#include "MenuBase.h"

/// The menu of further ways to practise for the further training.
class BKF_AdditionalTrainingView : public MenuBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit BKF_AdditionalTrainingView(QQuickItem *parent = nullptr);

protected:
    QStringList buildMenuItemList() override;
};
