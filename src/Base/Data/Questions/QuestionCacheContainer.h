#pragma once

#include <QHash>

#include "DelayedActionCollector.h"
#include "QuestionBase.h"

/// The question catalogue of one product.
class QuestionCacheContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using Question = std::shared_ptr<QuestionBase>;

    /// Null for a type that is not known.
    static Question createQuestion(int productId, Xml::KeptElement element);

    explicit QuestionCacheContainer(int productId, QObject *parent = nullptr);

    /// Replaces every question. Those of the previous load live on while a run holds them.
    void loadFromXML(const pugi::xml_node &element);
    void cleanup();
    bool isLoaded() const;

    /// In the order of the service.
    const QList<Question> &questionList() const { return m_questionList; }
    bool hasQuestion(qint64 questionId) const { return m_questionMap.contains(questionId); }
    /// Null when the catalogue does not hold it.
    Question getQuestion(qint64 questionId) const;
    Question getQuestionByOfficialQuestionNr(const QString &number) const;

    /// The ids of the questions whose official number or texts, in the active language, contain one of the
    /// parts that ";" separates.
    QList<qint64> search(const QString &searchText) const;

private:
    int m_productId;
    QList<Question> m_questionList;
    /// By id, the place of the last question that has it.
    QHash<qint64, int> m_questionMap;
};
