#pragma once

#include <QList>
#include <QString>

/// A stored answer to one variant of a question. NaN, a null text and an empty list stand for "none".
class IPracticeDataVariant
{
public:
    virtual ~IPracticeDataVariant() = default;

    virtual int variantId() const = 0;

    virtual bool isMarked() const = 0;
    /// The mark was taken away although the question counted as difficult.
    virtual bool isUnmarked() const = 0;
    virtual bool isLearnTextShown() const = 0;
    virtual bool isAnswered() const = 0;

    /// Choices are bit sets, bit 0 for the first answer; sort arrays tell in which order the answers stood.
    virtual double singleChoiceAnswer() const = 0;
    virtual QList<int> singleChoiceSortArray() const = 0;
    virtual double multipleChoiceAnswer() const = 0;
    virtual QList<int> multipleChoiceSortArray() const = 0;

    virtual double numericAnswer1() const = 0;
    virtual double numericAnswer2() const = 0;
    virtual QString openAnswer() const = 0;
    virtual double studentRating() const = 0;
};
