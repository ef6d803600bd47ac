#pragma once

#include "MenuBase.h"

/// The menu of the ways to practise for the theory exam.
class TheoryTrainingView : public MenuBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit TheoryTrainingView(QQuickItem *parent = nullptr);

protected:
    QStringList buildMenuItemList() override;
};
