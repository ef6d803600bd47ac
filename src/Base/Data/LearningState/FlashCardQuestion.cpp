/*
 * Reads and writes a question's record as XML and folds the results of a run into it.
 * `applyPracticeData` works in a fixed order: first the kind of practice, then the student's mark,
 * then the single answers. A run that does not count yet brings in its mark and nothing else.
 */
#include "FlashCardQuestion.h"

#include "Edition.h"
#include "Enum.h"
#include "PracticeData.h"
#include "SessionData.h"
#include "Xml.h"

FlashCardQuestion::FlashCardQuestion(const pugi::xml_node &element)
    : m_questionId(Xml::id(element, "QuestionId")),
      m_box(Xml::number(element, "Box", 0)),
      m_flags(quint32(Xml::integer(element, "Flags"))),
      m_usage(quint32(Xml::integer(element, "Usage"))),
      m_correct(quint32(Xml::count(element, "Correct"))),
      m_wrong(quint32(Xml::count(element, "Wrong"))),
      m_continuousCorrect(quint32(Xml::count(element, "ContinuousCorrect")))
{
}

// Writes the same attributes that the constructor reads, so a record survives the round trip.
pugi::xml_node FlashCardQuestion::toXML(pugi::xml_node parent) const
{
    pugi::xml_node element = parent.append_child("Question");
    Xml::setAttribute(element, "QuestionId", QString::number(m_questionId));
    Xml::setNumber(element, "Box", m_box);
    Xml::setNumber(element, "Flags", m_flags);
    Xml::setNumber(element, "Usage", m_usage);
    Xml::setNumber(element, "Correct", m_correct);
    Xml::setNumber(element, "Wrong", m_wrong);
    Xml::setNumber(element, "ContinuousCorrect", m_continuousCorrect);
    return element;
}

void FlashCardQuestion::markUsage(const PracticeData &run)
{
    switch (run.practiceType()) {
    case Enum::PRACTICE_FlashCard:
    case Enum::PRACTICE_BKF_FlashCard:
        setUsedInFlashCard(true);
        break;
    case Enum::PRACTICE_GuidedLearnPath:
        setUsedInLearnPath(true);
        break;
    case Enum::PRACTICE_Topic:
    case Enum::PRACTICE_BKF_Topic: // also practice by knowledge, which has the same number
        setUsedInTopic(true);
        break;
    case Enum::PRACTICE_ExamSimulation:
        setUsedInExamSimulation(true);
        break;
    case Enum::PRACTICE_DifficultQuestions:
    case Enum::PRACTICE_BKF_DifficultQuestions:
        // Practising a difficult question takes its mark away, unless the edition keeps marks.
        if (!SessionData::edition().keepsMarks)
            setDifficult(false);
        break;
    }
}

void FlashCardQuestion::applyPracticeData(const PracticeData &run, const PracticeDataQuestion &question)
{
    if (run.counts() && !question.variantList().empty())
        markUsage(run);
    // Comes after `markUsage`, so that a mark set in the run wins over the clearing there.
    if (const auto mark = question.mark())
        setDifficult(*mark);
    if (!run.counts())
        return;
    for (const PracticeDataVariant &variant : question.variantList()) {
        if (!variant.isAnswered())
            continue;
        const bool correct = variant.isCorrect();
        // An open question goes to box 1 once it is answered, right or not.
        setBox(correct || isOpen() ? 1 : 0);
        setAnswered(true);
        if (variant.isLatestAnswered()) {
            setLastAnswerCorrect(correct);
            // A streak of 2 becomes 3 with a right answer and 0 with a wrong one.
            setContinuousCorrect(correct ? continuousCorrect() + 1 : 0);
        }
    }
}
