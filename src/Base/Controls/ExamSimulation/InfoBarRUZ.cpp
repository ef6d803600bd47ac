/*
 * Writes an exam's remaining time into a label and narrows a bar along with it, first on entering
 * the screen and then with each frame that the clock reports.
 */
#include "InfoBarRUZ.h"

#include "ExamSimulationContainer.h"
#include "FrameClock.h"
#include "SessionData.h"
#include "StringUtil.h"
#include "WriteLabel.h"

void InfoBarRUZ::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&FrameClock::instance(), &FrameClock::frame, this, &InfoBarRUZ::updateTime);
    updateTime();
}

void InfoBarRUZ::updateTime()
{
    const ExamSimulationContainer &exam = SessionData::examSimulation();
    const int remaining = exam.remainingTime();
    const int limit = exam.timeLimit();
    setLimited(limit > 0);
    writeLabel(lblRemainingtime, StringUtil::formatDuration(remaining));
    // With 900 of 1800 left and a parent 200 wide, the bar is 100 wide. Without a limit it is
    // empty, which also avoids dividing by zero.
    if (fillRemainingtime)
        fillRemainingtime->setWidth(limit > 0 ? fillRemainingtime->parentItem()->width() * remaining / limit
                                              : 0);
}

#include "moc_InfoBarRUZ.cpp"
