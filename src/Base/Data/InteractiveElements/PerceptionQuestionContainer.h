#pragma once

#include "ISimpleQuestionContainer.h"
#include "TrainerResults.h"

#include <QHash>
#include <QMap>

#include <pugixml.hpp>

#include <memory>
#include <optional>

class PerceptionQuestion;

/// What a perception question says in one language.
struct PerceptionQuestionText
{
    QString question;
    QString answer1;
    QString answer2;
};

/// The perception questions of the account, their texts, and the one on the screen. Answers wait on the
/// device until the service has taken them, and count meanwhile.
class PerceptionQuestionContainer : public ISimpleQuestionContainer
{
    Q_OBJECT

public:
    using ISimpleQuestionContainer::ISimpleQuestionContainer;

    void loadPerceptionQuestionsFromXML(const pugi::xml_node &list);
    void loadPerceptionQuestionAnswerListFromXML(const pugi::xml_node &list);
    void loadPerceptionQuestionTextsFromXML(const pugi::xml_node &list);
    void cleanup();

    /// Those of the menu, in its order.
    const QList<std::shared_ptr<PerceptionQuestion>> &mainQuestions() const { return m_mainQuestions; }
    std::shared_ptr<PerceptionQuestion> getQuestionById(qint64 id) const { return m_questions.value(id); }
    /// In the student's language, else in the fallback language.
    std::optional<PerceptionQuestionText> getText(qint64 id) const;

    /// Answers that the service does not have yet.
    TrainerResults &results() { return m_results; }
    /// As they travel.
    static QString toText(const QList<UnsentChange> &answers);
    void keepAnswer(const PerceptionQuestion &question);

    std::shared_ptr<IQuestion> currentQuestion() const override;
    void setCurrentQuestion(const std::shared_ptr<IQuestion> &question) override;
    double practiceType() const override;
    double reviewMode() const override;
    int indexOf(const IQuestion *question) const override;

private:
    void applyUnsentAnswers();

    TrainerResults m_results{UnsentChanges::PERCEPTION};
    QList<std::shared_ptr<PerceptionQuestion>> m_mainQuestions;
    QHash<qint64, std::shared_ptr<PerceptionQuestion>> m_questions;
    /// By language and question.
    QMap<QString, QHash<qint64, PerceptionQuestionText>> m_texts;
    std::shared_ptr<IQuestion> m_currentQuestion;
};
