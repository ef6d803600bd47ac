#pragma once

#include <pugixml.hpp>

#include <limits>
#include <optional>

#include "IPracticeDataVariant.h"

class IQuestionVariant;
class PracticeDataQuestion;

/// What a run holds of one variant: the answer, how it was shown, the change of the mark and the rating.
class PracticeDataVariant : public IPracticeDataVariant
{
public:
    PracticeDataVariant(PracticeDataQuestion &question, int variantId);

    /// Takes over a "Variant" element.
    void readXML(const pugi::xml_node &element);
    pugi::xml_node toXML(pugi::xml_node parent) const;

    /// Takes over the answer of a later run.
    void applyPracticeData(const PracticeDataVariant &later);

    /// Takes the answer that the student has given, with the order in which the options stood. False when it
    /// was given before.
    bool setAnswer(IQuestionVariant &variant);

    int variantId() const override { return m_variantId; }
    bool isMarked() const override { return m_isMarked; }
    bool isUnmarked() const override { return m_isUnmarked; }
    void setMark(std::optional<bool> marked);
    bool isLearnTextShown() const override { return m_isLearnTextShown; }
    void setLearnTextShown(bool shown);
    double singleChoiceAnswer() const override { return m_singleChoiceAnswer; }
    QList<int> singleChoiceSortArray() const override { return m_singleChoiceSortArray; }
    double multipleChoiceAnswer() const override { return m_multipleChoiceAnswer; }
    QList<int> multipleChoiceSortArray() const override { return m_multipleChoiceSortArray; }
    double numericAnswer1() const override { return m_numericAnswer1; }
    double numericAnswer2() const override { return m_numericAnswer2; }
    QString openAnswer() const override { return m_openAnswer; }
    double studentRating() const override { return m_studentRating; }
    void setStudentRating(double points);

    bool isLatestAnswered() const;
    /// False for a question that the catalogue no longer holds.
    bool isAnswered() const override;
    /// Judged against the catalogue; open answers are rated, not judged.
    bool isCorrect() const;

private:
    static constexpr double None = std::numeric_limits<double>::quiet_NaN();

    /// Tells the question when the value is a new one.
    template <typename T>
    bool assign(T &field, const T &value);

    PracticeDataQuestion &m_question;
    int m_variantId;
    bool m_isMarked = false;
    bool m_isUnmarked = false;
    bool m_isLearnTextShown = false;
    double m_singleChoiceAnswer = None;
    QList<int> m_singleChoiceSortArray;
    double m_multipleChoiceAnswer = None;
    QList<int> m_multipleChoiceSortArray;
    double m_numericAnswer1 = None;
    double m_numericAnswer2 = None;
    QString m_openAnswer;
    double m_studentRating = None;
};
