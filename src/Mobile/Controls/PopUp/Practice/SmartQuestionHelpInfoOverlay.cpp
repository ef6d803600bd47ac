/*
 * Keeps whether the text is open in the selected flag of btnInfo alone: the skin state is derived
 * from it, so each change of the flag must be followed by invalidateSkinState(). The text is
 * looked up by m_textKey when the label part arrives.
 */
#include "SmartQuestionHelpInfoOverlay.h"

#include "SessionData.h"
#include "SmartQuestionHelpContainer.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

SmartQuestionHelpInfoOverlay::SmartQuestionHelpInfoOverlay(QQuickItem *parent)
    : SmartQuestionHelpInfoOverlay("lblInformation", u"Text"_s, parent)
{
}

SmartQuestionHelpInfoOverlay::SmartQuestionHelpInfoOverlay(const char *label, const QString &textKey,
                                                           QQuickItem *parent)
    : SkinnedComponent(parent), m_label(this, label, SkinPartBase::Required), m_textKey(textKey)
{
}

QString SmartQuestionHelpInfoOverlay::currentSkinState() const
{
    // Until the skin has delivered btnInfo, the text counts as closed.
    return btnInfo && btnInfo->selected() ? u"selected"_s : u"normal"_s;
}

void SmartQuestionHelpInfoOverlay::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == m_label)
        writeLabel(m_label, SessionData::smartQuestionHelp().getText(m_textKey));
    onClick(part, btnInfo, &SmartQuestionHelpInfoOverlay::onInfoClick);
    onClick(part, btnClose, &SmartQuestionHelpInfoOverlay::hide);
}

void SmartQuestionHelpInfoOverlay::onInfoClick()
{
    btnInfo->setSelected(!btnInfo->selected());
    invalidateSkinState();
}

void SmartQuestionHelpInfoOverlay::hide()
{
    // onInfoClick() toggles, so without this check a second hide() would open the text again. The
    // qualified call skips overrides: closing this way does not send the "click" of
    // SmartQuestionSolutionInfoOverlay.
    if (btnInfo && btnInfo->selected())
        SmartQuestionHelpInfoOverlay::onInfoClick();
}

#include "moc_SmartQuestionHelpInfoOverlay.cpp"
