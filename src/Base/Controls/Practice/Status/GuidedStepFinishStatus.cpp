/*
 * Wires the two buttons at the end of a completed step and writes its texts. Going on and
 * practising difficult questions are both done by GuidedStatusBase.
 */
#include "GuidedStepFinishStatus.h"

#include "GetText.h"
#include "GuidedLearnPath.h"
#include "SessionData.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

void GuidedStepFinishStatus::partAdded(const SkinPartBase &part)
{
    GuidedStatusBase::partAdded(part);
    // stepIndex counts from 0, so 2 is the step that stepText shows as 3. The ends of steps 1 and
    // 2 go on directly, later ones through askAndContinuePath.
    onClick(part, btnContinueGuidedLearnpath, [this] {
        // Whoever has done three steps knows the app.
        if (SessionData::guidedLearnPath().stepIndex() >= 2)
            askAndContinuePath();
        else
            continuePath();
    });
    onClick(part, btnFinishTrainMarkedQuestions, &GuidedStepFinishStatus::trainDifficultQuestions);
}

void GuidedStepFinishStatus::updateTexts()
{
    writeLabel(lblFinishTitle, getText(u"GuidedResult.FinishTitle"_s));
    writeLabel(lblFinishSubtitle, stepText(u"GuidedResult.FinishSubtitle"_s));
    btnContinueGuidedLearnpath->setLabel(getText(u"MainMenu.ContinueGuided"_s));
    btnFinishTrainMarkedQuestions->setLabel(getText(u"LearnPath.Difficult"_s));
    btnFinishTrainMarkedQuestions->setShown(hasDifficultQuestions());
}

#include "moc_GuidedStepFinishStatus.cpp"
