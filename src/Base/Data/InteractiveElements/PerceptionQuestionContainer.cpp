#include "PerceptionQuestionContainer.h"

#include "Account.h"
#include "Enum.h"
#include "InLanguage.h"
#include "PerceptionQuestion.h"
#include "Xml.h"

#include <algorithm>

void PerceptionQuestionContainer::loadPerceptionQuestionsFromXML(const pugi::xml_node &list)
{
    const auto earlier = std::exchange(m_questions, {});
    m_mainQuestions.clear();
    m_texts.clear();
    for (const pugi::xml_node element : Xml::Elements(list)) {
        const qint64 id = Xml::id(element, "PerceptionQuestionId");
        // The menu and the player may show the earlier one.
        std::shared_ptr<PerceptionQuestion> question = m_questions.contains(id) ? nullptr : earlier.value(id);
        if (question)
            question->load(element);
        else
            question = std::make_shared<PerceptionQuestion>(element);
        m_questions.insert(id, question);
        if (question->type() == 0)
            m_mainQuestions += question;
    }
    applyUnsentAnswers();
    enqueueDelayedChangeEvent();
}

void PerceptionQuestionContainer::loadPerceptionQuestionAnswerListFromXML(const pugi::xml_node &list)
{
    for (const pugi::xml_node element : Xml::Elements(list)) {
        if (const auto question = getQuestionById(Xml::id(element, "PerceptionQuestionId")))
            question->setGivenAnswer(Xml::integer(element, "GivenMultipleChoiceAnswer"));
    }
    applyUnsentAnswers();
    enqueueDelayedChangeEvent();
}

void PerceptionQuestionContainer::loadPerceptionQuestionTextsFromXML(const pugi::xml_node &list)
{
    auto &texts = m_texts[Xml::text(list, "LanguageKey")];
    texts.clear();
    for (const pugi::xml_node element : Xml::Elements(list))
        texts.insert(
            Xml::id(element, "PerceptionQuestionId"),
            {Xml::text(element, "Question"), Xml::text(element, "Answer1"), Xml::text(element, "Answer2")});
    enqueueDelayedChangeEvent();
}

void PerceptionQuestionContainer::cleanup()
{
    m_mainQuestions.clear();
    m_questions.clear();
    m_texts.clear();
    m_currentQuestion = nullptr;
}

std::optional<PerceptionQuestionText> PerceptionQuestionContainer::getText(qint64 id) const
{
    const auto *texts =
        inLanguage(m_texts, [id](const auto &questions) { return !questions.value(id).question.isEmpty(); });
    return texts ? std::optional(texts->value(id)) : std::nullopt;
}

void PerceptionQuestionContainer::keepAnswer(const PerceptionQuestion &question)
{
    pugi::xml_document document;
    pugi::xml_node answer = document.append_child("Question");
    const QString id = QString::number(question.questionId());
    Xml::setAttribute(answer, "QuestionId", id);
    Xml::setAttribute(answer, "MultipleChoiceAnswer", QString::number(question.givenAnswer().value_or(0)));
    UnsentChanges::instance().add(SessionData::account().accountKey(), UnsentChanges::PERCEPTION, answer, id);
}

QString PerceptionQuestionContainer::toText(const QList<UnsentChange> &answers)
{
    QByteArray questions;
    for (const UnsentChange &answer : answers)
        questions += answer.data;
    return QString::fromUtf8("<Questions>" + questions + "</Questions>");
}

/// The service does not know them yet.
void PerceptionQuestionContainer::applyUnsentAnswers()
{
    for (const UnsentChange &answer : m_results.list()) {
        const pugi::xml_document document = answer.document();
        const pugi::xml_node element = document.document_element();
        if (const auto question = getQuestionById(Xml::id(element, "QuestionId")))
            question->setGivenAnswer(Xml::integer(element, "MultipleChoiceAnswer"));
    }
}

std::shared_ptr<IQuestion> PerceptionQuestionContainer::currentQuestion() const
{
    return m_currentQuestion;
}

void PerceptionQuestionContainer::setCurrentQuestion(const std::shared_ptr<IQuestion> &question)
{
    if (m_currentQuestion == question)
        return;
    m_currentQuestion = question;
    emit questionChanged();
}

double PerceptionQuestionContainer::practiceType() const
{
    return Enum::PRACTICE_PerceptionQuestions;
}

double PerceptionQuestionContainer::reviewMode() const
{
    return std::numeric_limits<double>::quiet_NaN();
}

int PerceptionQuestionContainer::indexOf(const IQuestion *question) const
{
    const auto found = std::ranges::find_if(
        m_mainQuestions, [question](const auto &entry) { return entry.get() == question; });
    return found == m_mainQuestions.end() ? -1 : int(found - m_mainQuestions.begin());
}

#include "moc_PerceptionQuestionContainer.cpp"
