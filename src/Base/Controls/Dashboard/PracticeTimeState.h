/*
 * Declares a block whose single piece of state, the chosen period, serves both as the skin state
 * and as the key to the time shown. Entering the screen, a click on another period and changed
 * student data all end in refresh().
 */
#pragma once

#include "DashboardBlock.h"
#include "TouchButton.h"

/// How long the student has practised today, this week or in total.
class PracticeTimeState : public DashboardBlock
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DashboardBlock::DashboardBlock;

protected:
    void partAdded(const SkinPartBase &part) override;
    /// "today", "week" or "total".
    QString currentSkinState() const override { return m_period; }
    void enterScreen() override;
    void refresh() override;

private:
    static constexpr auto Required = SkinPartBase::Required;

    void setState(const QString &period);

    SkinPart<TouchButton> btnToday{this, "btnToday", Required};
    SkinPart<TouchButton> btnWeek{this, "btnWeek", Required};
    SkinPart<TouchButton> btnTotal{this, "btnTotal", Required};
    SkinPart<QQuickItem> lblDays{this, "lblDays", Required};
    SkinPart<QQuickItem> lblHours{this, "lblHours", Required};
    SkinPart<QQuickItem> lblMinutes{this, "lblMinutes", Required};

    // Has to be the name of a skin state; refresh() takes whatever is neither "today" nor "week"
    // as the total.
    QString m_period = QStringLiteral("total");
};
