/*
 * Writes the solution of the current open question into the rich text and has the screen reader
 * say it. showSolution runs on entering the screen, when the question changes and when the text
 * part arrives; it needs both the container and the part, so whichever comes last fills the text.
 * Speech goes through saySoon, asked for when the component becomes visible or its spoken text
 * changes.
 */
#include "ScrollableRichText.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "FrameClock.h"
#include "OpenQuestion.h"
#include "OpenQuestionVariant.h"
#include "ScreenReader.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "TermTranslationContainer.h"

#include <cmath>

ScrollableRichText::ScrollableRichText(QQuickItem *parent) : SkinnedComponent(parent)
{
    // For those who hear the screen
    setActiveFocusOnTab(true);
}

QString ScrollableRichText::accessibleText() const
{
    return richText ? richText->spokenText() : QString();
}

void ScrollableRichText::itemChange(ItemChange change, const ItemChangeData &value)
{
    SkinnedComponent::itemChange(change, value);
    if (change == ItemVisibleHasChanged && value.boolValue)
        saySoon();
}

void ScrollableRichText::saySoon()
{
    // The student has answered, and the question may still be about to change.
    FrameClock::instance().callLater(this, [this] {
        // Visibility and text are read when the call runs, so a component hidden meanwhile stays
        // silent and the latest text is spoken.
        if (isVisible())
            ScreenReader::say(this, accessibleText());
    });
}

void ScrollableRichText::enterScreen()
{
    if (!questions())
        return;
    subscribe(questions(), &IQuestionContainer::questionChanged, this, &ScrollableRichText::showSolution);
    showSolution();
}

void ScrollableRichText::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == richText)
        showSolution();
}

void ScrollableRichText::showSolution()
{
    if (!richText || !questions())
        return;
    // A question of another kind yields no variant, and the text shown before stays as it is.
    const auto question = std::dynamic_pointer_cast<OpenQuestion>(questions()->currentQuestion());
    const auto *variant =
        question ? qobject_cast<OpenQuestionVariant *>(question->currentVariant()) : nullptr;
    if (!variant)
        return;
    const QString before = accessibleText();
    // An exam simulation counts as running only while reviewMode is NaN; once it holds a number,
    // terms may be underlined there too.
    const bool isExamRunning = questions()->isExamSimulationMode() && std::isnan(questions()->reviewMode());
    const bool underlinesTerms =
        status().isBrindleCheckActive() && features().questionLearningAidLevel1() && !isExamRunning;
    if (underlinesTerms)
        richText->setTextFlow(SessionData::nvTermTranslation().highlightTermTranslation(
            question->questionId(), variant->solution()));
    else
        richText->setText(variant->solution());
    updateAccessible();
    // In a review it stays in sight from one open question to the next.
    if (accessibleText() != before)
        saySoon();
}

#include "moc_ScrollableRichText.cpp"
