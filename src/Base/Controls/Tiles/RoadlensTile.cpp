/*
 * Shows the exam figures of the Roadlens status as a ring and labels. They are rewritten in full
 * for each added part, on entering the screen and on each status change, so the order in which the
 * parts come does not matter.
 */
#include "RoadlensTile.h"

#include "RoadlensStatusContainer.h"
#include "SessionData.h"
#include "WriteLabel.h"

void RoadlensTile::partAdded(const SkinPartBase &part)
{
    TileBase::partAdded(part);
    showExams();
}

void RoadlensTile::enterScreen()
{
    TileBase::enterScreen();
    subscribe(&SessionData::roadlensStatus(), &RoadlensStatusContainer::change, this,
              &RoadlensTile::onStatusChange);
    showExams();
}

void RoadlensTile::onStatusChange()
{
    showExams();
    // The first attempt changes the title.
    refresh();
}

void RoadlensTile::showExams()
{
    const ExamCollection &exams = SessionData::roadlensStatus().exams();
    setHasFigures(exams.count() > 0);
    // Runs while parts are still being added, when the ring may not exist yet.
    if (progressRing)
        progressRing->setCorrectPercentage(exams.progressPercentage());
    writeLabel(lblProgress, exams.progressPercentageText());
    writeLabel(lblPassedTwice, QString::number(exams.passedTwice()));
    writeLabel(lblPassedOnce, QString::number(exams.passedOnce()));
    writeLabel(lblNeverPassed, QString::number(exams.neverPassed()));
}

#include "moc_RoadlensTile.cpp"
