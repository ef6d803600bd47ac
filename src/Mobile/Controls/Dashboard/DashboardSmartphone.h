#pragma once

#include "Dashboard.h"

/// The learning progress on phones, which have room for one part of it at a time: tabs choose it.
class DashboardSmartphone : public Dashboard
{
    Q_OBJECT
    QML_ELEMENT

public:
    using Dashboard::Dashboard;

    /// Shows the first tab of the account.
    void update() override;

protected:
    void partAdded(const SkinPartBase &part) override;

private:
    /// Null for none.
    void selectTab(const TouchButton *tab);
    const TouchButton *firstTab() const;

    SkinPart<TouchButton> btnGuided{this, "btnGuided", SkinPartBase::Required};
    SkinPart<TouchButton> btnFlashcard{this, "btnFlashcard", SkinPartBase::Required};
    SkinPart<TouchButton> btnExam{this, "btnExam", SkinPartBase::Required};
    SkinPart<TouchButton> btnPracticeTime{this, "btnPracticeTime", SkinPartBase::Required};
};
