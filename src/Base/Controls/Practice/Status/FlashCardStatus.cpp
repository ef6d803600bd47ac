/*
 * Shows how many flash cards of the current product are in box 0, wrong or not answered, and in
 * box 1, answered correctly, and starts practice with either box. A change of the flash card data
 * leads through updateTexts() to updateBoxes(), which sets labels, shares and buttons anew. In the
 * state with a topic filter the page also names the chosen topic and leaves out the usual picture.
 */
#include "FlashCardStatus.h"

#include "Accessors.h"
#include "Enum.h"
#include "FlashCard.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "PracticeQuestionContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "TopicTreeContainer.h"
#include "WriteLabel.h"

using namespace Enum;
using namespace Qt::StringLiterals;

// Cards and topics are looked up once, for the product that is current at construction.
FlashCardStatus::FlashCardStatus(QQuickItem *parent)
    : IStatusComponent(parent),
      m_flashCard(SessionData::getFlashCardByProductId(status().currentProductId())),
      m_topicTree(SessionData::getTopicTreeByProductId(status().currentProductId()))
{
}

bool FlashCardStatus::hasTopicFilter() const
{
    return Screen::is(state(), Screen::TopicFilter);
}

void FlashCardStatus::partAdded(const SkinPartBase &part)
{
    IStatusComponent::partAdded(part);
    onClick(part, btnInfo, [this] { showInfo(textName()); });
    onClick(part, btnTrainWrongQuestions, [this] { practise(0); });
    onClick(part, btnTrainCorrectQuestions, [this] { practise(1); });
    onClick(part, btnShowTopicSelection, [] { screen().showPopUp(u"FlashCardFilterPopUpElement"_s); });
    if (part == btnShowTopicSelection) {
        btnShowTopicSelection->setShown(hasTopicFilter());
    } else if (part == cntFilter && integratedFilter()) {
        // The QObject parent governs the lifetime of the filter, the parent item where it is
        // drawn; Qt Quick keeps the two apart, so both are set.
        integratedFilter()->setParent(this);
        integratedFilter()->setParentItem(cntFilter);
    }
}

void FlashCardStatus::componentComplete()
{
    IStatusComponent::componentComplete();
    updateTexts();
}

void FlashCardStatus::enterScreen()
{
    IStatusComponent::enterScreen();
    subscribe(&m_flashCard, &FlashCard::change, this, &FlashCardStatus::updateTexts);
}

void FlashCardStatus::updateElements(QQuickItem *lblTitle, QQuickItem *breadcrumb, QQuickItem *lblSubtitle)
{
    writeLabel(lblTitle,
               getText(hasTopicFilter() ? u"FlashCard.TopicFilter"_s : u"StatusView.QuestionSelection"_s));
    breadcrumb->setVisible(false);
    lblSubtitle->setVisible(false);
    updateTexts();
}

void FlashCardStatus::updateTexts()
{
    // Calls can come before the skin has its parts. The title stands for the rest, as the two
    // practice buttons are used below without a check.
    if (!lblResultTitle)
        return;
    writeLabel(lblResultTitle, getText(textName() + u".Title"_s));
    if (hasTopicFilter()) {
        writeLabel(lblResultSubtitle, topicText());
        if (btnShowTopicSelection)
            btnShowTopicSelection->setLabel(topicText());
    }
    const QString practise = getText(u"Common.PracticeQuestions"_s);
    btnTrainWrongQuestions->setLabel(practise);
    btnTrainCorrectQuestions->setLabel(practise);
    // Comes last, since the accessible names in updateBoxes() are built from the labels just set.
    updateBoxes();
}

void FlashCardStatus::updateBoxes()
{
    // An empty box has nothing to practise, so its button is hidden.
    btnTrainWrongQuestions->setShown(m_flashCard.box0Count() > 0);
    btnTrainCorrectQuestions->setShown(m_flashCard.box1Count() > 0);
    // Of nothing there is no share.
    const double correct = m_flashCard.filteredCount() > 0 ? m_flashCard.box1Percentage() : 0;
    // Wrong is the rest, so that the two shares add up to 100: 30 correct gives 70. With no cards
    // selected it becomes 100, hence the test of box 0 before showRest().
    const double wrong = 100 - correct;
    writeLabel(lblWrongAnsweredPercentage, SessionData::stringTable().getShareString(wrong));
    writeLabel(lblWrongAnsweredCount, wrongAnsweredText());
    btnTrainWrongQuestions->setAccessibleName(btnTrainWrongQuestions->label() + u", "_s +
                                              wrongAnsweredText());
    writeLabel(lblCorrectAnsweredPercentage, SessionData::stringTable().getShareString(correct));
    writeLabel(lblCorrectAnsweredCount, correctAnsweredText());
    btnTrainCorrectQuestions->setAccessibleName(btnTrainCorrectQuestions->label() + u", "_s +
                                                correctAnsweredText());
    if (wrongAnsweredDisplay)
        showRest(*wrongAnsweredDisplay, m_flashCard.box0Count() > 0 ? wrong : 0);
    if (correctAnsweredDisplay)
        correctAnsweredDisplay->setCorrectPercentage(correct);
}

QString FlashCardStatus::topicText() const
{
    // No topic set means that the cards come from all of them.
    const auto topic = m_flashCard.topicFilter();
    if (!topic)
        return getText(u"FlashCard.AllTopics"_s);
    return getText(u"FlashCard.ByTopic"_s, m_topicTree.getTopicText(topic->topicId()));
}

QString FlashCardStatus::textName() const
{
    // The state itself is the prefix of the text keys. Only the single-choice trainer of
    // PRODUCT_BGQ has another prefix, which makes its title key bGQ_MultipleChoiceFlashCard.Title.
    const bool hasMultipleChoice =
        status().currentProductId() == PRODUCT_BGQ && state() == STATE_bGQ_SingleChoiceTrainer;
    return hasMultipleChoice ? u"bGQ_MultipleChoiceFlashCard"_s : state();
}

QString FlashCardStatus::decoImageName() const
{
    // The choice of topics stands in its place.
    return hasTopicFilter() ? QString() : IStatusComponent::decoImageName();
}

QString FlashCardStatus::wrongAnsweredText() const
{
    return SessionData::stringTable().getWrongOrUnansweredCountText(m_flashCard.box0Count());
}

QString FlashCardStatus::correctAnsweredText() const
{
    return SessionData::stringTable().getCorrectCountText(m_flashCard.box1Count());
}

void FlashCardStatus::practise(int box) const
{
    const bool isFurtherTraining = status().currentProductId() == PRODUCT_BKF;
    PracticeQuestionContainer &practice = SessionData::practiceQuestions();
    // The kind of practice is set before the questions are handed over; PRODUCT_BKF has a kind of
    // its own.
    practice.initialize(isFurtherTraining ? PRACTICE_BKF_FlashCard : PRACTICE_FlashCard);
    practice.startPractice(m_flashCard.getQuestionList(box));
}

#include "moc_FlashCardStatus.cpp"
