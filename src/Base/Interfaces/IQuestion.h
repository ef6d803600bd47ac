#pragma once

#include <QList>
#include <QString>

#include <memory>

class IQuestionContainer;
class IQuestionVariant;

/// A question of the catalogue, or one element of an interactive trainer. Runs and screens share its
/// ownership, since a reload replaces the catalogue while they still show it; create it with
/// std::make_shared.
class IQuestion : public std::enable_shared_from_this<IQuestion>
{
public:
    virtual ~IQuestion() = default;

    /// Starts the question in a new run, which becomes its manager.
    virtual void preparePractice(IQuestionContainer *container) = 0;
    virtual IQuestionContainer *manager() const = 0;

    /// Counts from 1; 0 when the manager does not hold the question.
    virtual int position() const = 0;
    virtual bool isCurrent() const = 0;
    /// Makes the question its manager's current one.
    virtual void select() = 0;

    virtual int productId() const = 0;
    virtual qint64 questionId() const = 0;
    /// One of the QUESTIONTYPE_ values.
    virtual int type() const = 0;
    virtual QString licenseClassesText() const = 0;
    /// The question belongs to the knowledge that all classes share.
    virtual bool isBasicKnowledge() const = 0;
    virtual QString officialQuestionNr() const = 0;
    /// Null where the question has none.
    virtual QString internalQuestionNr() const = 0;
    virtual double weight() const = 0;
    /// Error points of a wrong answer.
    virtual double wrongValue() const = 0;

    /// The position in the list is the variant's id. Variants live as long as their question. Empty for the
    /// elements of trainers, which are their own single variant.
    virtual QList<IQuestionVariant *> variantList() const = 0;
    virtual IQuestionVariant *currentVariant() const = 0;
    virtual void setCurrentVariant(IQuestionVariant *variant) = 0;
    virtual IQuestionVariant *defaultVariant() const = 0;
    virtual bool allVariantsAnswered() const = 0;
    virtual bool allVariantsCorrect() const = 0;

    /// What the student's last tap made of the mark, for the run to record once; none without a new tap.
    virtual std::optional<bool> takeNewMark() = 0;

    /// Seen in the current review.
    virtual bool reviewed() const = 0;
    virtual void setReviewed(bool reviewed) = 0;

    /// Whole seconds spent on the question in this run.
    virtual quint32 timeUsed() const = 0;
    virtual void startTimeUsed() = 0;
    virtual void stopTimeUsed() = 0;
    virtual void resetTimeUsed() = 0;
};
