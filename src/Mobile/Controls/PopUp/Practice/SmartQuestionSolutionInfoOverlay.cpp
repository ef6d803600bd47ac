/*
 * Reuses the help overlay with another label and text key.
 */
#include "SmartQuestionSolutionInfoOverlay.h"

using namespace Qt::StringLiterals;

SmartQuestionSolutionInfoOverlay::SmartQuestionSolutionInfoOverlay(QQuickItem *parent)
    : SmartQuestionHelpInfoOverlay("lblSolution", u"FinalText"_s, parent)
{
}

void SmartQuestionSolutionInfoOverlay::onInfoClick()
{
    // Goes out before the toggle, while btnInfo still has its old selected state.
    bubble(u"click"_s);
    SmartQuestionHelpInfoOverlay::onInfoClick();
}

#include "moc_SmartQuestionSolutionInfoOverlay.cpp"
