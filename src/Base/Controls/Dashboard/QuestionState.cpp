/*
 * Offers the counts and percentages of the current product's flash card, and follows that card's
 * changes. When the product changes, updateFlashCard() moves the subscription to the other card
 * and refreshes.
 */
#include "QuestionState.h"

#include "Accessors.h"
#include "FlashCard.h"
#include "SessionData.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

namespace {

const FlashCard &currentFlashCard()
{
    return SessionData::getFlashCardByProductId(status().currentProductId());
}

int whole(double percentage)
{
    // Converting NaN to int is undefined in C++, so it becomes 0 here. Fractions are cut off, and
    // the shares may add up to less than 100: three times 33.3 gives 99.
    return qIsNaN(percentage) ? 0 : int(percentage);
}

} // namespace

// The card is set from the start, because the getters use it unchecked and may be read before the
// block enters the screen.
QuestionState::QuestionState(QQuickItem *parent) : DashboardBlock(parent), m_flashCard(&currentFlashCard()) {}

int QuestionState::correctCount() const
{
    return m_flashCard->dashboardCorrectCount();
}

int QuestionState::correctPercentage() const
{
    return whole(m_flashCard->dashboardCorrectPercentage());
}

int QuestionState::wrongCount() const
{
    return m_flashCard->dashboardWrongCount();
}

int QuestionState::wrongPercentage() const
{
    return whole(m_flashCard->dashboardWrongPercentage());
}

int QuestionState::openAnsweredCount() const
{
    return m_flashCard->dashboardOpenAnsweredCount();
}

int QuestionState::openAnsweredPercentage() const
{
    return whole(m_flashCard->dashboardOpenAnsweredPercentage());
}

int QuestionState::unansweredCount() const
{
    return m_flashCard->dashboardUnansweredCount();
}

int QuestionState::unansweredPercentage() const
{
    return whole(m_flashCard->dashboardUnansweredPercentage());
}

void QuestionState::partAdded(const SkinPartBase &part)
{
    DashboardBlock::partAdded(part);
    onClick(part, btnInfo, [] { explain(u"Info.LearningState.QuestionStatistic"_s); });
}

void QuestionState::enterScreen()
{
    DashboardBlock::enterScreen();
    subscribe(&status(), &StatusManager::productChanged, this, &QuestionState::updateFlashCard);
    // The product may have changed while the block was not subscribed.
    updateFlashCard();
}

void QuestionState::updateFlashCard()
{
    // Has to come before the pointer is replaced, or the old card would go on refreshing this
    // block.
    disconnect(m_flashCard, nullptr, this, nullptr);
    m_flashCard = &currentFlashCard();
    subscribe(m_flashCard, &FlashCard::change, this, &QuestionState::refreshInSight);
    refreshInSight();
}

#include "moc_QuestionState.cpp"
