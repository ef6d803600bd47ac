/*
 * Chooses the label and icon of the way back from the current state, the previous state and the
 * flags that tell whether a task is finished. Entering the screen subscribes to changes of state
 * and of texts, and both lead to updateDisplay.
 */
#include "BackButton.h"

#include "Accessors.h"
#include "Edition.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "GetText.h"
#include "PracticeData.h"
#include "PracticeDataContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Texts.h"

#include <QPointer>

using namespace Qt::StringLiterals;

namespace {
// Becomes null when the button is destroyed, so that one made later can take its place.
QPointer<BackButton> s_instance;
}

BackButton::BackButton(QQuickItem *parent) : IconButton(parent)
{
    // The header comes first and stays; forms bring further ones for a while.
    if (!s_instance)
        s_instance = this;
}

BackButton *BackButton::instance()
{
    return s_instance;
}

void BackButton::enterScreen()
{
    IconButton::enterScreen();
    subscribe(&status(), &StatusManager::stateChanged, this, &BackButton::onStateChanged);
    subscribe(&Texts::instance(), &Texts::changed, this, &BackButton::updateDisplay);
    updateDisplay();
}

void BackButton::onStateChanged()
{
    // Written to the fields directly, as each setter could run updateDisplay; the one call at the
    // end covers all three.
    m_isPracticalModuleFinished = false;
    m_isPerceptionQuestionFinished = false;
    m_isPracticalPackageFinished = false;
    updateDisplay();
}

void BackButton::updateDisplay()
{
    const QString state = status().currentState();
    if (state == Enum::STATE_ExamSimulationResult) {
        // Without a run or an exam, the result is treated like one that has no additional parts.
        const auto run = SessionData::practiceData().examData();
        if (run && run->exam() && run->exam()->hasAdditionalParts())
            showCancel();
        else if (edition().ownLook)
            setLabel(getText(u"Command.Back"_s));
        else
            showComplete();
        return;
    }
    const std::pair<QString, bool> tasks[] = {
        {Enum::STATE_PracticalModule, isPracticalModuleFinished()},
        {Enum::STATE_PerceptionQuestion, isPerceptionQuestionFinished()},
        {Enum::STATE_PracticalPackage, isPracticalPackageFinished()},
    };
    // A flag counts only in its own state: a finished task offers Complete, an unfinished one
    // Cancel.
    for (const auto &[task, isFinished] : tasks) {
        if (state == task)
            return isFinished ? showComplete() : showCancel();
    }
    const bool toStart = status().previousState() == Enum::STATE_StartScreen;
    setLabel(getText(toStart ? u"State.StartScreen"_s : u"Command.Back"_s));
    setIconSource(u"iconBack"_s);
    // Clears the "ltr" that showComplete may have left, so that the icon follows the layout again.
    setIconMaskLayoutDirection({});
}

void BackButton::showCancel()
{
    setLabel(getText(u"MessageBox.Cancel"_s));
    setIconSource(u"symbolCancel"_s);
    setIconMaskLayoutDirection({});
}

void BackButton::showComplete()
{
    setLabel(getText(u"Command.Complete"_s));
    setIconSource(u"symbolComplete"_s);
    // Keeps this symbol from being mirrored where the layout runs from right to left.
    setIconMaskLayoutDirection(u"ltr"_s);
}

#include "moc_BackButton.cpp"
