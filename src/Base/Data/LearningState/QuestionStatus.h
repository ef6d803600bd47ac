#pragma once

#include <pugixml.hpp>

#include "IPracticeDataVariant.h"

/// The last answer to one question, as the service keeps it for a topic or a field of knowledge.
class QuestionStatus : public IPracticeDataVariant
{
public:
    QuestionStatus(int productId, const pugi::xml_node &element);

    qint64 id() const { return m_id; }
    /// Judged against the catalogue; an open answer is never correct.
    bool isCorrect() const;
    /// Takes over the answer of a run.
    void applyPracticeData(const IPracticeDataVariant &data);

    int variantId() const override { return m_variantId; }
    bool isMarked() const override { return false; }
    bool isUnmarked() const override { return false; }
    bool isLearnTextShown() const override { return false; }
    bool isAnswered() const override { return m_isAnswered; }
    double singleChoiceAnswer() const override { return m_singleChoiceAnswer; }
    QList<int> singleChoiceSortArray() const override { return m_singleChoiceSortArray; }
    double multipleChoiceAnswer() const override { return m_multipleChoiceAnswer; }
    QList<int> multipleChoiceSortArray() const override { return m_multipleChoiceSortArray; }
    double numericAnswer1() const override { return m_numericAnswer1; }
    double numericAnswer2() const override { return m_numericAnswer2; }
    QString openAnswer() const override { return m_openAnswer; }
    double studentRating() const override { return qQNaN(); }

private:
    int m_productId;
    qint64 m_id;
    int m_variantId;
    bool m_isAnswered;
    double m_singleChoiceAnswer;
    QList<int> m_singleChoiceSortArray;
    double m_multipleChoiceAnswer;
    QList<int> m_multipleChoiceSortArray;
    double m_numericAnswer1 = qQNaN();
    double m_numericAnswer2 = qQNaN();
    QString m_openAnswer;
};
