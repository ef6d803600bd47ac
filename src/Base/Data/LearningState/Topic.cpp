/*
 * Counts a topic's answers twice over: by the answers stored in the topic, and by the flash cards
 * of the same questions. A leaf goes through its own questions, while a topic with subtopics adds
 * up their results. The outcome is kept per topic together with the kind of question it was
 * counted for. resetValues() drops it, and has to follow applyPracticeData(), which changes
 * answers but not counts.
 */
#include "Topic.h"

#include "Enum.h"
#include "FlashCard.h"
#include "QuestionCacheContainer.h"
#include "SessionData.h"
#include "StatusData.h"
#include "TopicTreeContainer.h"

using namespace Enum;

namespace {

/// The trainers of single kinds of questions count only these.
Topic::Kind practisedKind()
{
    const QString state = StatusData::instance().currentState();
    if (Screen::is(state, Screen::SingleChoice))
        return Topic::Kind::Choice;
    if (Screen::is(state, Screen::OpenQuestions))
        return Topic::Kind::Open;
    return Topic::Kind::All;
}

bool isOfKind(Topic::Kind kind, const FlashCard &flashCard, const FlashCardQuestion &card)
{
    switch (kind) {
    case Topic::Kind::Choice:
        return flashCard.checkQuestionType(card, QUESTIONTYPE_SingleChoice) ||
               flashCard.checkQuestionType(card, QUESTIONTYPE_MultipleChoice);
    case Topic::Kind::Open:
        return flashCard.checkQuestionType(card, QUESTIONTYPE_Open);
    default:
        return true;
    }
}

} // namespace

Topic::Topic(qint64 topicId, Topic *parent, TopicTreeContainer *container)
    : DelayedActionCollector(parent), m_topicId(topicId), m_parent(parent), m_container(container)
{
    if (parent)
        parent->m_subTopics.append(this);
}

QString Topic::text() const
{
    return m_container->getTopicText(m_topicId);
}

void Topic::setSelected(bool selected)
{
    if (m_selected == selected)
        return;
    m_selected = selected;
    // Only selecting climbs to the parents; deselecting leaves them as they are, since another
    // subtopic may still be selected.
    if (selected && m_parent)
        m_parent->setSelected(true);
}

const QList<QuestionStatus> &Topic::questions() const
{
    const QuestionCacheContainer &catalogue = SessionData::getQuestionsByProductId(m_container->productId());
    // An unloaded catalogue has to be skipped here, as the removal is lasting and could drop
    // questions that merely are not known yet.
    if (catalogue.isLoaded())
        m_questions.removeMissing(catalogue);
    return m_questions.list();
}

QList<QuestionStatus> Topic::allQuestions() const
{
    if (m_subTopics.isEmpty())
        return questions();
    QList<QuestionStatus> all;
    for (const Topic *topic : m_subTopics)
        all += topic->allQuestions();
    return all;
}

double Topic::wrongFlashCardPercentage() const
{
    // With 1 wrong card of 300 the share is 0.33 and becomes 1. With no cards, 0 / 0 gives NaN,
    // which ceil() passes on.
    return std::ceil(wrongFlashCardCount() * 100.0 / values().flashCards.total());
}

const Topic::Values &Topic::values() const
{
    const Kind kind = practisedKind();
    // The current screen decides the kind, so moving to another trainer makes kept counts stale
    // even when no answer has changed.
    if (!m_values || m_values->kind != kind) {
        Values values{kind, {}, {}};
        if (m_subTopics.isEmpty()) {
            for (const QuestionStatus &status : questions())
                count(status, values);
        }
        for (const Topic *topic : m_subTopics) {
            values.answers += topic->values().answers;
            values.flashCards += topic->values().flashCards;
        }
        m_values = values;
    }
    return *m_values;
}

void Topic::count(const QuestionStatus &status, Values &values) const
{
    const FlashCard &flashCard = SessionData::getFlashCardByProductId(m_container->productId());
    const auto card = flashCard.getQuestion(status.id());
    // A question without a flash card, or of another kind, enters neither count, so totalCount()
    // can be smaller than the number of questions.
    if (!card || !isOfKind(values.kind, flashCard, *card))
        return;
    values.flashCards.add(*card);
    if (!status.isAnswered())
        ++values.answers.unanswered;
    else if (card->isOpen())
        ++values.answers.open;
    else
        ++(status.isCorrect() ? values.answers.correct : values.answers.wrong);
}

void Topic::resetValues()
{
    // Subtopics must drop their counts too, otherwise this topic would add up their old ones
    // again.
    m_values.reset();
    for (Topic *topic : std::as_const(m_subTopics))
        topic->resetValues();
    enqueueDelayedChangeEvent();
}

void Topic::applyPracticeData(const PracticeData &data)
{
    m_questions.applyPracticeData(data);
    for (Topic *topic : std::as_const(m_subTopics))
        topic->applyPracticeData(data);
}

#include "moc_Topic.cpp"
