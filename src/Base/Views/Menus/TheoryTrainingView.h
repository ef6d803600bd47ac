#pragma once

#include "MenuBase.h"

/// The menu of the ways to practise for the theory exam.
class TheoryTrainingView : public MenuBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit TheoryTrainingView(QQuickItem *parent = nullptr);

    /// What the account may practise here.
    static QStringList commands();

protected:
    QStringList buildMenuItemList() override { return commands(); }
};
