#pragma once

#include <deque>
#include <memory>
#include <optional>

#include <pugixml.hpp>

#include "PracticeDataVariant.h"
#include "QuestionMaterial.h"

class QuestionBase;

/// What a run holds of one question: the time spent on it and its variants.
class PracticeDataQuestion
{
public:
    PracticeDataQuestion(int productId, qint64 questionId,
                         const QuestionMaterial &material = QuestionMaterial::ofSession());
    PracticeDataQuestion(const PracticeDataQuestion &) = delete;
    PracticeDataQuestion &operator=(const PracticeDataQuestion &) = delete;

    /// Takes over a "Question" element.
    void readXML(const pugi::xml_node &element);
    pugi::xml_node toXML(pugi::xml_node parent) const;

    /// Adds what a later run holds of the question.
    void applyPracticeData(const PracticeDataQuestion &later);

    int productId() const { return m_productId; }
    qint64 questionId() const { return m_questionId; }
    /// Null when the question is not there any more.
    std::shared_ptr<QuestionBase> question() const
    {
        return m_material.findQuestion(m_productId, m_questionId);
    }

    /// Seconds.
    quint32 timeUsed() const { return m_timeUsed; }
    void setTimeUsed(quint32 seconds);
    /// The variant that was answered last; -1 when there is none.
    int latestVariantId() const { return m_latestVariantId; }
    void setLatestVariantId(int variantId);

    const std::deque<PracticeDataVariant> &variantList() const { return m_variantList; }
    bool hasVariantData(int variantId) const { return getVariant(variantId); }
    /// Null when the run has no record of the variant.
    const PracticeDataVariant *getVariant(int variantId) const;
    PracticeDataVariant *getVariant(int variantId);
    /// Creates a missing record.
    PracticeDataVariant &provideVariant(int variantId);

    /// What the student answered last, else the only variant that the run has; null when there is neither.
    const PracticeDataVariant *lastVariant() const;

    /// Takes the answer that the student has given or cleared.
    void setAnswer(IQuestionVariant &variant);

    /// Whether the student marked the question or took the mark away; none when this run changed neither.
    std::optional<bool> mark() const;
    /// The variant carries the mark to the service.
    void setMark(int variantId, bool marked);
    /// False when there was none.
    bool clearMark();

    /// The stored copy of the run lacks something of this question.
    bool isChanged() const { return m_isChanged; }
    void setChanged(bool changed) { m_isChanged = changed; }

    /// The answer given last counts.
    bool isAnswered() const { return latestAnswer(); }
    bool isCorrect() const;
    /// The ticked answers as a bit mask; 0 when there are none or the question offers no choice.
    int givenChoice() const;
    /// NaN while no variant has a rating.
    double studentRating() const;

private:
    const PracticeDataVariant *latestAnswer() const;

    const QuestionMaterial &m_material;
    int m_productId;
    qint64 m_questionId;
    quint32 m_timeUsed = 0;
    int m_latestVariantId = -1;
    bool m_isChanged = true;
    std::deque<PracticeDataVariant> m_variantList;
};
