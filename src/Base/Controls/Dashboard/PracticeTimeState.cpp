/*
 * Shows the time practised in the chosen period as days, hours and minutes. A button sets the
 * period, which is at once the skin state and the choice of the sum.
 */
#include "PracticeTimeState.h"

#include "Accessors.h"
#include "Student.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

void PracticeTimeState::partAdded(const SkinPartBase &part)
{
    DashboardBlock::partAdded(part);
    onClick(part, btnToday, [this] { setState(u"today"_s); });
    onClick(part, btnWeek, [this] { setState(u"week"_s); });
    onClick(part, btnTotal, [this] { setState(u"total"_s); });
}

void PracticeTimeState::enterScreen()
{
    DashboardBlock::enterScreen();
    subscribe(&student(), &Student::change, this, &PracticeTimeState::refreshInSight);
}

void PracticeTimeState::setState(const QString &period)
{
    if (m_period == period)
        return;
    m_period = period;
    // The skin state is read from m_period, which must therefore be set before.
    applySkinState();
    refresh();
}

void PracticeTimeState::refresh()
{
    const PracticeTimeSummary &times = student().practiceTime();
    const double seconds = m_period == "today"_L1  ? times.today()
                           : m_period == "week"_L1 ? times.week()
                                                   : times.total();
    // Seconds are cut off: 100000 seconds make 1666 minutes, 27 hours and 1 day, shown as 1, 3 and
    // 46.
    const qint64 minutes = qint64(seconds) / 60;
    const qint64 hours = minutes / 60;
    const qint64 days = hours / 24;
    writeLabel(lblMinutes, QString::number(minutes % 60));
    writeLabel(lblHours, QString::number(hours % 24));
    // Tests the whole hours, so exactly one day still shows "0" hours.
    lblHours->setVisible(hours > 0);
    writeLabel(lblDays, QString::number(days));
    lblDays->setVisible(days > 0);
}

#include "moc_PracticeTimeState.cpp"
