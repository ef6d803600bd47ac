#include "AGBView.h"

#include "Accessors.h"
#include "SettingContainer.h"
#include "Student.h"
#include "TileCommands.h"

void AGBView::accept()
{
    settings().setStudentAGBAccepted(true);
    // A new student has enough to read: the start screen's hint at the driving videos is left out.
    settings().setStudentRoadlensWithPraxisHintShown(student().hasRoadlens() &&
                                                     TileCommands::isAnyPraxisTrainingAvailable());
}

#include "moc_AGBView.cpp"
