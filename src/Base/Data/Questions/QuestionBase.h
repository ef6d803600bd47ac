#pragma once

#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "Xml.h"

#include <chrono>
#include <optional>

class IPracticeDataVariant;
class QuestionVariantBase;

/// One question of the catalogue, with its variants and the time that the student spent on it.
class QuestionBase : public IQuestion
{
public:
    QuestionBase(int productId, Xml::KeptElement element);
    ~QuestionBase() override;
    QuestionBase(const QuestionBase &) = delete;
    QuestionBase &operator=(const QuestionBase &) = delete;

    void preparePractice(IQuestionContainer *container) override;
    IQuestionContainer *manager() const override { return m_manager; }
    int position() const override;
    bool isCurrent() const override;

    int productId() const override { return m_productId; }
    qint64 questionId() const override { return m_questionId; }
    QString licenseClassesText() const override;
    bool isBasicKnowledge() const override;
    QString officialQuestionNr() const override;
    QString internalQuestionNr() const override;
    double weight() const override;
    double wrongValue() const override;
    /// Questions that belong together share a group; 0 means none.
    qint64 questionGroupId() const;
    /// The points that the question counts when a professional-driver exam is put together.
    double bGQPoints() const;
    /// One bit for each licence class.
    int licenseClasses() const;

    QList<IQuestionVariant *> variantList() const override { return variants(); }
    IQuestionVariant *currentVariant() const override;
    void setCurrentVariant(IQuestionVariant *variant) override;
    IQuestionVariant *defaultVariant() const override { return variants().first(); }
    /// The variant after or before the current one, in a circle.
    IQuestionVariant *nextVariant() const { return neighbour(1); }
    IQuestionVariant *previousVariant() const { return neighbour(-1); }

    /// The student's last tap in this run, else what the learning state says.
    bool marked() const { return m_mark.value_or(defaultVariant()->difficult()); }
    void setMarked(bool marked);
    /// The student has marked the question or taken the mark off in this run.
    bool isMarkChanged() const { return m_mark.has_value(); }
    std::optional<bool> takeNewMark() override;

    bool reviewed() const override { return m_reviewed; }
    void setReviewed(bool reviewed) override { m_reviewed = reviewed; }
    /// Judges a stored answer to one of the variants. An open answer is never correct.
    bool isCorrect(const IPracticeDataVariant &answer) const;
    bool allVariantsAnswered() const override;
    bool allVariantsCorrect() const override;

    quint32 timeUsed() const override { return quint32(m_millisecondsUsed / 1000); }
    void startTimeUsed() override;
    void stopTimeUsed() override;
    /// The fraction of a second counts on.
    void resetTimeUsed() override { m_millisecondsUsed %= 1000; }

    void select() override;

protected:
    virtual QuestionVariantBase *createVariant(const pugi::xml_node &element, int variantId) = 0;
    const pugi::xml_node &element() const { return m_element.node; }

private:
    void createVariants();
    /// Made at the first use: most questions of a catalogue are not opened in a session.
    const QList<IQuestionVariant *> &variants() const;
    IQuestionVariant *neighbour(qsizetype step) const;

    int m_productId;
    qint64 m_questionId;
    Xml::KeptElement m_element;
    QList<IQuestionVariant *> m_variantList;
    IQuestionVariant *m_currentVariant = nullptr;
    IQuestionContainer *m_manager = nullptr;
    bool m_reviewed = false;
    std::optional<bool> m_mark;
    bool m_isMarkNew = false;
    qint64 m_millisecondsUsed = 0;
    std::optional<std::chrono::milliseconds> m_startTime;
};
