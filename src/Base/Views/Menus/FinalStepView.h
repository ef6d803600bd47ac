#pragma once

#include "MenuBase.h"

/// The last step of the guided learning path: exams and flash cards, each with how the student stands.
class FinalStepView : public MenuBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using MenuBase::MenuBase;

protected:
    QStringList buildMenuItemList() override;
};
