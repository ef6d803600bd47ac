/*
 * Names the calendar as main tile and Roadlens as second tile for students who have it. The
 * calendar tile is dimmed while the school has none. Since that answer can change, the screen
 * rebuilds itself on each change of the management status for as long as it is in a window.
 */
#include "CalendarStartScreenView.h"

#include "Accessors.h"
#include "Enum.h"
#include "IDrivingSchool.h"
#include "ManagementStatusContainer.h"
#include "SessionData.h"
#include "Student.h"

QString CalendarStartScreenView::mainCommand() const
{
    return Enum::COMMAND_Calendar;
}

QString CalendarStartScreenView::secondaryCommand() const
{
    return student().hasRoadlens() ? QString(Enum::COMMAND_Roadlens) : QString();
}

bool CalendarStartScreenView::isDimmed(const QString &command) const
{
    return command == Enum::COMMAND_Calendar ? !IDrivingSchool::instance().hasCalendar()
                                             : StartScreenBase::isDimmed(command);
}

void CalendarStartScreenView::itemChange(ItemChange change, const ItemChangeData &value)
{
    StartScreenBase::itemChange(change, value);
    if (change != ItemSceneChange)
        return;
    // The school may answer only now.
    const ManagementStatusContainer &school = SessionData::managementStatus();
    // The window is null when the item leaves its scene; disconnecting then keeps a hidden screen
    // from rebuilding.
    if (value.window)
        connect(&school, &ManagementStatusContainer::change, this, &CalendarStartScreenView::rebuild);
    else
        disconnect(&school, nullptr, this, nullptr);
}

#include "moc_CalendarStartScreenView.cpp"
