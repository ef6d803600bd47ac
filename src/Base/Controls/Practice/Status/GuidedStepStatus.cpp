/*
 * Shows the figures of a step that is not finished yet. The counts and percentages come from
 * GuidedLearnPath, and the string table turns them into texts. One button goes on with the path,
 * the other practises the difficult questions, both through GuidedStatusBase.
 */
#include "GuidedStepStatus.h"

#include "GetText.h"
#include "GuidedLearnPath.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

void GuidedStepStatus::partAdded(const SkinPartBase &part)
{
    GuidedStatusBase::partAdded(part);
    // The wrong questions are not started here: continuePath hands over to GuidedLearnPath::start,
    // without the rating box.
    onClick(part, btnTrainWrongQuestions, &GuidedStepStatus::continuePath);
    onClick(part, btnTrainMarkedQuestions, &GuidedStepStatus::trainDifficultQuestions);
}

QString GuidedStepStatus::subtitleKey() const
{
    return u"State.Result"_s;
}

void GuidedStepStatus::updateTexts()
{
    writeLabel(lblResultTitle, getText(u"GuidedResult.Title"_s));
    writeLabel(lblResultSubtitle, stepText(u"GuidedResult.Subtitle"_s));
    btnTrainWrongQuestions->setLabel(getText(u"Common.PracticeQuestions"_s));
    btnTrainMarkedQuestions->setLabel(getText(u"LearnPath.Difficult"_s));
    btnTrainMarkedQuestions->setShown(hasDifficultQuestions());
    // The divider follows the same condition as the button, so that it does not stay behind when
    // the button is hidden.
    dottedDivider->setVisible(hasDifficultQuestions());

    const GuidedLearnPath &path = SessionData::guidedLearnPath();
    const StringTableContainer &counts = SessionData::stringTable();
    writeLabel(lblWrongAnsweredPercentage,
               SessionData::stringTable().getShareString(path.statusWrongPercentage()));
    writeLabel(lblWrongAnsweredCount, counts.getWrongCountText(path.statusWrongCount()));
    writeLabel(lblCorrectAnsweredPercentage,
               SessionData::stringTable().getShareString(path.statusCorrectPercentage()));
    writeLabel(lblCorrectAnsweredCount, counts.getCorrectCountText(path.statusCorrectCount()));
    // The bars are optional parts and may be null. They get the same percentages as the labels
    // above, so text and bar agree.
    if (wrongAnsweredDisplay)
        wrongAnsweredDisplay->setWrongPercentage(path.statusWrongPercentage());
    if (correctAnsweredDisplay)
        correctAnsweredDisplay->setCorrectPercentage(path.statusCorrectPercentage());
}

#include "moc_GuidedStepStatus.cpp"
