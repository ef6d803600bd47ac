#pragma once

#include "MenuBase.h"

/// The menu of further ways to practise for the initial qualification.
class bGQ_AdditionalTrainingView : public MenuBase
{
    Q_OBJECT
    // QML wants a capital.
    QML_NAMED_ELEMENT(BGQ_AdditionalTrainingView)

public:
    explicit bGQ_AdditionalTrainingView(QQuickItem *parent = nullptr);

protected:
    QStringList buildMenuItemList() override;
};
