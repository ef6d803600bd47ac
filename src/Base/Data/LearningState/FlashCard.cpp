/*
 * Holds one learning record per question of a product and derives from them the counts and the
 * practice lists. `loadFromXML` fills the list and an index from question id to place;
 * `applyPracticeData` and the marks then change single records through that index. Such changes
 * only queue a calculation, and `calculate` later rebuilds all counts in one pass. What lands in
 * the boxes depends on the current screen as well as on the topic and variant filters, so a change
 * of screen can queue a calculation too.
 */
#include "FlashCard.h"

#include <algorithm>

#include "ApplicationFeatureContainer.h"
#include "Edition.h"
#include "FSGroupClass.h"
#include "Log4Flex.h"
#include "PracticeData.h"
#include "QuestionCacheContainer.h"
#include "RandomUtil.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusData.h"
#include "Topic.h"
#include "Xml.h"

using namespace Enum;
using namespace Qt::StringLiterals;

namespace {

bool isVariantTrainingForced()
{
    return SessionData::settings().studentForceVariantTraining &&
           SessionData::applicationFeatures().variantTrainer;
}

bool isAnimationTrainingForced()
{
    return SessionData::settings().studentForceAnimationTraining &&
           SessionData::applicationFeatures().animationTrainer;
}

/// The screen practises a choice of the product's questions.
bool isFiltered(const QString &state)
{
    // The start screen counts only while a training is forced, because otherwise it lets every
    // question through.
    return Screen::is(state, Screen::TopicChoice | Screen::TopicFilter | Screen::AnyKind) ||
           (state == STATE_StartScreen && (isVariantTrainingForced() || isAnimationTrainingForced()));
}

} // namespace

FlashCard::FlashCard(int productId, QObject *parent) : DelayedActionCollector(parent), m_productId(productId)
{
    const StatusData &status = StatusData::instance();
    connect(&status, &StatusData::stateChanged, this, [this, &status](const QString &state) {
        // The box counts follow the screen, so entering one that filters means counting again. The
        // cards of other products stay as they are.
        if (isFiltered(state) && &SessionData::getFlashCardByProductId(status.currentProductId()) == this)
            enqueueDelayedCalculation();
    });
}

void FlashCard::loadFromXML(const pugi::xml_node &element)
{
    // The topic and variant filters survive a reload; only `cleanup` resets them.
    m_loaded = true;
    m_kinds = Kinds();
    m_questions.clear();
    m_questionMap.clear();
    for (const pugi::xml_node &child : Xml::Elements(element)) {
        const FlashCardQuestion card(child);
        // Each bool adds 0 or 1. Counting once per load is enough, since a run changes none of
        // these flags.
        m_kinds.variants += card.hasVariants();
        m_kinds.animations += card.hasAnimation();
        m_kinds.animationVariants += card.hasVariants() && card.hasAnimation();
        m_kinds.numeric += card.isNumeric();
        m_kinds.roadSigns += card.isRoadSign();
        m_kinds.images += card.isImage();
        m_kinds.changed += card.isChangedQuestion();
        // Taken before the append, the size is the place this card is about to get: 0 for the
        // first, 1 for the second.
        m_questionMap.insert(card.questionId(), m_questions.size());
        m_questions.append(card);
    }
    // The counts are not recalculated yet, so a slot that runs directly still sees the old ones.
    emit loaded();
    enqueueDelayedCalculation();
}

void FlashCard::cleanup()
{
    m_loaded = false;
    m_kinds = Kinds();
    m_counts = Counts();
    m_questions.clear();
    m_questionMap.clear();
    m_topicFilter.reset();
    m_variantFilter = VARIANTFILTER_All;
}

bool FlashCard::isLoaded() const
{
    return m_loaded && SessionData::isLoaded();
}

void FlashCard::applyPracticeData(const PracticeData &data)
{
    for (const PracticeDataQuestion &question : data.questionList()) {
        const auto place = m_questionMap.constFind(question.questionId());
        // A run may hold questions without a record here; they are skipped.
        if (place != m_questionMap.cend())
            m_questions[*place].applyPracticeData(data, question);
    }
    enqueueDelayedCalculation();
}

bool FlashCard::isDifficult(qint64 questionId) const
{
    const auto place = m_questionMap.constFind(questionId);
    return place != m_questionMap.cend() && m_questions.at(*place).isDifficult();
}

void FlashCard::setDifficult(qint64 questionId, bool difficult)
{
    const auto place = m_questionMap.constFind(questionId);
    // An unknown question or an unchanged mark returns early, which saves a needless calculation.
    if (place == m_questionMap.cend() || m_questions.at(*place).isDifficult() == difficult)
        return;
    m_questions[*place].setDifficult(difficult);
    enqueueDelayedCalculation();
}

void FlashCard::applyMarks(const PracticeData &data)
{
    for (const PracticeDataQuestion &question : data.questionList()) {
        // This tests whether a mark is there, not its value: a mark of false goes through and
        // clears the old one, while no mark leaves it alone.
        if (const auto mark = question.mark())
            setDifficult(question.questionId(), *mark);
    }
}

std::optional<FlashCardQuestion> FlashCard::getQuestion(qint64 questionId) const
{
    // Before the first load a missing question is expected, so this returns without logging an
    // error.
    if (!m_loaded)
        return std::nullopt;
    const auto place = m_questionMap.constFind(questionId);
    if (place != m_questionMap.cend())
        return m_questions.at(*place);
    // This edition also asks questions of class F, of which the service keeps no learning state.
    if (SessionData::edition().ownExamQuestions) {
        auto question = SessionData::getQuestionsByProductId(PRODUCT_TARNWICK).getQuestion(questionId);
        if (!question)
            question = SessionData::getMRExamQuestions().getQuestion(questionId);
        // The record made here has no flags set, so it reads as unanswered and lies in box 0. It
        // is a copy for the caller and is not added to the list.
        if (question && (question->licenseClasses() & FSGroupClass::F))
            return FlashCardQuestion(questionId);
    }
    Log4Flex::error(u"Question %1 not found!"_s.arg(questionId));
    return std::nullopt;
}

bool FlashCard::checkQuestionType(const FlashCardQuestion &card, int type) const
{
    const auto question = SessionData::getQuestionsByProductId(m_productId).getQuestion(card.questionId());
    return question && question->type() == type;
}

bool FlashCard::passesTopicFilter(const FlashCardQuestion &card) const
{
    return !m_topicFilter || m_topicFilter->getQuestion(card.questionId());
}

// The start screen is decided first, and there forced variants win over forced animations.
// Elsewhere the topic filter applies on top of the kind, and of the kinds from variants to changes
// the first one the screen has decides alone. Question types come last, and a card needs to match
// only one of them.
bool FlashCard::doesQuestionMeetAllFilters(const FlashCardQuestion &card) const
{
    const QString state = StatusData::instance().currentState();
    if (state == STATE_StartScreen) {
        if (isVariantTrainingForced())
            return card.hasVariants();
        return !isAnimationTrainingForced() || card.hasAnimation();
    }
    const Screen *screen = Screen::find(state);
    // A state without a screen has no traits, and then every card passes.
    const Screen::Traits practised = screen ? screen->traits : Screen::Traits();
    if (practised & Screen::TopicFilter && !passesTopicFilter(card))
        return false;
    // The filter that would exclude the card is picked by its animation: an animated card fails
    // under the image filter, one without animation under the animation filter. Under any other
    // value both pass.
    if (practised & Screen::Variants)
        return card.hasVariants() &&
               m_variantFilter != (card.hasAnimation() ? VARIANTFILTER_Image : VARIANTFILTER_Animation);
    if (practised & Screen::Films)
        return card.hasAnimation();
    if (practised & Screen::RoadSigns)
        return card.isRoadSign();
    if (practised & Screen::Pictures)
        return card.isImage() && !card.isRoadSign();
    if (practised & Screen::Numbers)
        return card.isNumeric();
    if (practised & Screen::Changes)
        return card.isChangedQuestion();
    const auto isOfType = [&](Screen::Trait trait, int type) {
        return practised & trait && checkQuestionType(card, type);
    };
    return !(practised & Screen::AnyKind) || isOfType(Screen::SingleChoice, QUESTIONTYPE_SingleChoice) ||
           isOfType(Screen::MultipleChoice, QUESTIONTYPE_MultipleChoice) ||
           isOfType(Screen::OpenQuestions, QUESTIONTYPE_Open);
}

// Collects the ids of the accepted cards in list order, then shuffles them. The public lists
// differ only in the test they pass in.
template <typename Accepts>
QList<qint64> FlashCard::randomQuestions(Accepts accepts) const
{
    QList<qint64> ids;
    for (const FlashCardQuestion &card : m_questions) {
        if (accepts(card))
            ids.append(card.questionId());
    }
    return buildRandomQuestionList(ids);
}

QList<qint64> FlashCard::getQuestionList(double box) const
{
    return randomQuestions([&](const FlashCardQuestion &card) {
        // The box is compared first, so the screen's filters are evaluated only for cards that are
        // in it.
        return (box < 0 || card.box() == box) && doesQuestionMeetAllFilters(card);
    });
}

// Looks at the mark alone; the filters of the screen and the topic play no part here.
QList<qint64> FlashCard::getDifficultQuestionList() const
{
    return randomQuestions([](const FlashCardQuestion &card) { return card.isDifficult(); });
}

QList<qint64> FlashCard::getChangedQuestionList() const
{
    return randomQuestions([](const FlashCardQuestion &card) { return card.isChangedQuestion(); });
}

QList<qint64> FlashCard::getAnimationTrainerQuestionList() const
{
    return randomQuestions([](const FlashCardQuestion &card) { return card.hasAnimation(); });
}

QList<qint64> FlashCard::buildRandomQuestionList(QList<qint64> questionIds)
{
    std::ranges::shuffle(questionIds, RandomUtil::generator());
    return questionIds;
}

void FlashCard::calculate()
{
    m_counts = Counts();
    // Leaves the counts at zero and keeps the division for the status away from an empty list.
    if (m_questions.isEmpty())
        return;
    const double multiCorrect = SessionData::settings().generalMultiCorrectCount;
    int learned = 0;
    for (const FlashCardQuestion &card : std::as_const(m_questions)) {
        m_counts.all.add(card);
        m_counts.difficult += card.isDifficult();
        // Open questions are left out even if their last answer counts as correct. With a setting
        // of 3, a streak of 2 does not count and one of 3 does.
        m_counts.multiCorrect += card.isAnswered() && !card.isOpen() && card.isLastAnswerCorrect() &&
                                 card.continuousCorrect() >= multiCorrect;
        // Learned counts over all questions, whatever the filters say, while the boxes below hold
        // only what the screen practises.
        learned += card.box() > 0;
        if (doesQuestionMeetAllFilters(card)) {
            if (card.box() == 0)
                ++m_counts.box0;
            else if (card.box() == 1)
                ++m_counts.box1;
            else
                Log4Flex::error(u"Box '%1' not implemented!"_s.arg(card.box()));
        }
        // The dashboard follows the topic filter alone, not the kind of question the screen is
        // about.
        if (passesTopicFilter(card))
            m_counts.dashboard.add(card);
    }
    // 30 learned cards of 120 give 25.
    m_counts.status = learned * 100.0 / double(m_questions.size());
    // Answered open questions are on neither side: 50 correct against 30 wrong and 20 unanswered
    // is just enough. The setting is only switched on here, not off again when the balance tips.
    if (m_productId == PRODUCT_TARNWICK && correctCount() >= wrongCount() + unansweredCount())
        SessionData::settings().setEvalShowTopic1(true);
}

void FlashCard::setTopicFilter(std::shared_ptr<Topic> topic)
{
    // Compares the pointers, not the contents, so handing in the same topic object again queues
    // nothing.
    if (m_topicFilter == topic)
        return;
    m_topicFilter = std::move(topic);
    enqueueDelayedCalculation();
}

void FlashCard::setVariantFilter(const QString &filter)
{
    if (m_variantFilter == filter)
        return;
    m_variantFilter = filter;
    enqueueDelayedCalculation();
}

#include "moc_FlashCard.cpp"
