#pragma once

#include "AnswerDataBase.h"
#include "ElementBase.h"

class MultipleChoiceVote;

/// An option to choose.
class MultipleChoiceAnswerData : public AnswerDataBase
{
    Q_OBJECT

public:
    explicit MultipleChoiceAnswerData(const pugi::xml_node &data);

    bool correct() const { return m_correct; }

    /// Counts anew who chose it, among all votes of the element.
    void updateVotecount(const QList<std::shared_ptr<MultipleChoiceVote>> &votes);

private:
    bool m_correct;
};

/// A question with options, of which any number may be right.
class MultipleChoiceElement : public ElementBase
{
public:
    MultipleChoiceElement(const pugi::xml_node &data, int id)
        : ElementBase(data, id), m_answers(AnswerDataBase::readList<MultipleChoiceAnswerData>(data))
    {
    }

    const QList<std::shared_ptr<MultipleChoiceAnswerData>> &answers() const { return m_answers; }

private:
    QList<std::shared_ptr<MultipleChoiceAnswerData>> m_answers;
};

/// A question with options, of which the student selects one.
class SingleChoiceElement : public MultipleChoiceElement
{
public:
    using MultipleChoiceElement::MultipleChoiceElement;
};
