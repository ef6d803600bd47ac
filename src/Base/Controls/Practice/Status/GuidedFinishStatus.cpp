/*
 * Fills the closing page of the guided path: partAdded wires the button and loads the picture,
 * updateTexts writes the labels, and leaveScreen gives the picture up again. The way on is left to
 * GuidedStatusBase::askAndContinuePath.
 */
#include "GuidedFinishStatus.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "Enum.h"
#include "GetText.h"
#include "ImageCacheManager.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

void GuidedFinishStatus::partAdded(const SkinPartBase &part)
{
    GuidedStatusBase::partAdded(part);
    onClick(part, btnContinueGuidedLearnpath, &GuidedFinishStatus::askAndContinuePath);
    if (part == congratulationImage)
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Theme, u"guidedLearnPathFinished.png"_s,
                                                     congratulationImage);
}

void GuidedFinishStatus::leaveScreen()
{
    // Undoes the setImageByName of partAdded, before the base class handles the leaving.
    ImageCacheManager::instance().clearImage(congratulationImage);
    GuidedStatusBase::leaveScreen();
}

QString GuidedFinishStatus::decoImageName() const
{
    return u"statusGuidedFinished.jpg"_s;
}

void GuidedFinishStatus::updateTexts()
{
    writeLabel(lblFinishTitle, getText(u"GuidedResult.FinishTitle"_s));
    writeLabel(lblFinishSubtitle, getText(u"GuidedResult.Step9FinishSubtitle"_s));
    // A school may offer neither exams nor flash cards.
    const bool leadsOn = features().examSimulation() || features().flashCards();
    // With neither feature there is nothing to lead on to, so the hint gets a null text and the
    // button is hidden. One of the two is enough to show both.
    writeLabel(lblContinueHint, leadsOn ? getText(u"GuidedResult.Step9ContinueHint"_s) : QString());
    btnContinueGuidedLearnpath->setShown(leadsOn);
    btnContinueGuidedLearnpath->setLabel(getText(u"GuidedResult.StartExamTraining"_s));
}

#include "moc_GuidedFinishStatus.cpp"
