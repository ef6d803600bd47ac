/*
 * Packs what is known of one question into a small value that is cheap to copy and to keep in a
 * list. Two words of bits carry most of it: `m_flags` tells the kind of question and how the last
 * answer went, `m_usage` where it was practised and whether it is marked. The getters each test
 * one bit, and the setters go through `set`, which leaves the other bits alone. The kind has no
 * setters, so it stays as it was constructed.
 */
#pragma once

#include <pugixml.hpp>

#include <QtGlobal>

class PracticeData;
class PracticeDataQuestion;

/// What the service knows of the student's answers to one question.
class FlashCardQuestion
{
public:
    /// A question that nothing is known of but its kind, as in the attribute "Flags".
    explicit FlashCardQuestion(qint64 questionId, quint32 flags = 0)
        : m_questionId(questionId), m_flags(flags)
    {
    }
    explicit FlashCardQuestion(const pugi::xml_node &element);
    pugi::xml_node toXML(pugi::xml_node parent) const;

    /// Folds in what a run holds of the question.
    void applyPracticeData(const PracticeData &run, const PracticeDataQuestion &question);

    qint64 questionId() const { return m_questionId; }
    /// 1 holds what was learned, 0 what was answered wrongly or not at all.
    double box() const { return m_box; }
    void setBox(double box) { m_box = box; }
    quint32 correct() const { return m_correct; }
    void setCorrect(quint32 count) { m_correct = count; }
    quint32 wrong() const { return m_wrong; }
    void setWrong(quint32 count) { m_wrong = count; }
    /// Right answers in a row, up to the latest answer.
    quint32 continuousCorrect() const { return m_continuousCorrect; }
    void setContinuousCorrect(quint32 count) { m_continuousCorrect = count; }

    bool hasAnimation() const { return m_flags & Animation; }
    bool isRoadSign() const { return m_flags & RoadSign; }
    bool isNumeric() const { return m_flags & Numeric; }
    bool hasVariants() const { return m_flags & Variants; }
    bool isChangedQuestion() const { return m_flags & ChangedQuestion; }
    bool isOpen() const { return m_flags & Open; }
    bool isSingleChoice() const { return m_flags & SingleChoice; }
    bool isImage() const { return m_flags & Image; }

    bool isAnswered() const { return m_flags & Answered; }
    void setAnswered(bool on) { set(m_flags, Answered, on); }
    // Also false before the first answer, so ask `isAnswered` first to tell wrong from unanswered.
    bool isLastAnswerCorrect() const { return m_flags & LastAnswerCorrect; }
    void setLastAnswerCorrect(bool on) { set(m_flags, LastAnswerCorrect, on); }

    bool isUsedInTopic() const { return m_usage & UsedInTopic; }
    void setUsedInTopic(bool on) { set(m_usage, UsedInTopic, on); }
    bool isUsedInExamSimulation() const { return m_usage & UsedInExamSimulation; }
    void setUsedInExamSimulation(bool on) { set(m_usage, UsedInExamSimulation, on); }
    bool isUsedInLearnPath() const { return m_usage & UsedInLearnPath; }
    void setUsedInLearnPath(bool on) { set(m_usage, UsedInLearnPath, on); }
    bool isUsedInFlashCard() const { return m_usage & UsedInFlashCard; }
    void setUsedInFlashCard(bool on) { set(m_usage, UsedInFlashCard, on); }
    /// Marked by the student.
    bool isDifficult() const { return m_usage & Difficult; }
    void setDifficult(bool on) { set(m_usage, Difficult, on); }

private:
    // These values are read from and written to the attribute "Flags" as they are, so they must
    // not be renumbered. A numeric question whose last answer was right has 8 + 64 + 128 = 200.
    enum Flag : quint32 {
        Animation = 2,
        RoadSign = 4,
        Numeric = 8,
        Variants = 16,
        ChangedQuestion = 32,
        Answered = 64,
        LastAnswerCorrect = 128,
        Open = 256,
        SingleChoice = 512,
        Image = 1024
    };
    // Stored in the attribute "Usage" in the same way: 1 + 8 = 9 means used in a topic and in the
    // learning path.
    enum Usage : quint32 {
        UsedInTopic = 1,
        UsedInExamSimulation = 4,
        UsedInLearnPath = 8,
        UsedInFlashCard = 16,
        Difficult = 1u << 30
    };

    // Switching 128 off in 192 leaves 64; switching on a bit that is already set changes nothing.
    // Bits without a name here are kept and written back.
    static void set(quint32 &bits, quint32 bit, bool on) { bits = on ? bits | bit : bits & ~bit; }
    void markUsage(const PracticeData &run);

    qint64 m_questionId;
    double m_box = 0;
    quint32 m_flags = 0;
    quint32 m_usage = 0;
    quint32 m_correct = 0;
    quint32 m_wrong = 0;
    quint32 m_continuousCorrect = 0;
};
