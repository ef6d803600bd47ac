/*
 * Adds a panel for the long help, open while btnHint2 is selected, whose page is given by
 * m_lastInfoPageId. onHint2Click() stores that id and hands it to the page; a page that the skin
 * creates later fetches it in partAdded(). The id is NaN while there is no page to release, and
 * clearInfoPage() brings it back to NaN when the display is renewed or the bar leaves the screen.
 */
#include "QuestionToolBarSmartphone.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "InfoPageContainer.h"
#include "SessionData.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

namespace {

bool hasOnlineAids()
{
    return features().questionLearningAidLevel2() || features().questionLearningAidLevel3();
}

} // namespace

QuestionToolBarSmartphone::QuestionToolBarSmartphone(QQuickItem *parent) : QuestionToolBar(parent)
{
    // Only professional drivers pay for the list of terms.
    if (status().isBrindleCheckActive())
        setSkinClass(u"bGQ_QuestionToolBarSmartphoneSkin"_s);
}

QString QuestionToolBarSmartphone::currentSkinState() const
{
    // The long help comes before whatever state the base class would report.
    return btnHint2->selected() ? u"hint2"_s : QuestionToolBar::currentSkinState();
}

void QuestionToolBarSmartphone::partAdded(const SkinPartBase &part)
{
    QuestionToolBar::partAdded(part);
    onClick(part, btnCloseHint2, [this] { select(btnHint2, false); });
    if (part == hint2Page)
        hint2Page->setInfoPageId(m_lastInfoPageId);
}

void QuestionToolBarSmartphone::leaveScreen()
{
    clearInfoPage();
    QuestionToolBar::leaveScreen();
}

void QuestionToolBarSmartphone::updateDisplay(bool languageOnly)
{
    QuestionToolBar::updateDisplay(languageOnly);
    if (!question() || !skin())
        return;
    // Offline alone is not enough: the note appears only if an online aid or the picture help
    // would otherwise be there.
    if (grpOfflineInfo)
        grpOfflineInfo->setVisible(status().offlineMode() && (hasOnlineAids() || hasSmartQuestionHelp()));
    // A mere change of language keeps the open panel and its page.
    if (languageOnly)
        return;
    clearInfoPage();
    select(btnHint2, false);
}

void QuestionToolBarSmartphone::onHint1Click()
{
    // Closed first, so that the two panels are not open together.
    select(btnHint2, false);
    QuestionToolBar::onHint1Click();
}

void QuestionToolBarSmartphone::onHint2Click()
{
    // A second tap only closes the panel. The page id stays, to be released by clearInfoPage()
    // later.
    if (btnHint2->selected())
        return select(btnHint2, false);
    IQuestionVariant *variant = question()->currentVariant();
    variant->setLearnTextShown(true);
    select(learnTextButton(), false);
    select(btnHint2, true);
    // The page may come only now that it is asked for.
    m_lastInfoPageId = variant->hint2InfoPageId();
    if (hint2Page)
        hint2Page->setInfoPageId(m_lastInfoPageId);
}

void QuestionToolBarSmartphone::clearInfoPage()
{
    // The id is already NaN when clearById() runs, so a repeated call does nothing. NaN is unequal
    // even to itself, hence qIsNaN() and not a comparison.
    if (!qIsNaN(m_lastInfoPageId))
        SessionData::infoPages().clearById(std::exchange(m_lastInfoPageId, qQNaN()));
}

#include "moc_QuestionToolBarSmartphone.cpp"
