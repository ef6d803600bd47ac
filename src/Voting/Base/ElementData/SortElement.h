#pragma once

#include "AnswerDataBase.h"
#include "ElementBase.h"

class SortVote;

/// An option that has its place in an order.
class SortAnswerData : public AnswerDataBase
{
    Q_OBJECT

public:
    explicit SortAnswerData(const pugi::xml_node &data)
        : AnswerDataBase(data), m_sortIndex(Xml::integer(data, "sortIndex"))
    {
    }

    /// The right place, counted from 0.
    int sortIndex() const { return m_sortIndex; }

    /// Counts anew who put it there, among all votes of the element.
    void updateVotecount(const QList<std::shared_ptr<SortVote>> &votes);

private:
    int m_sortIndex;
};

/// A question whose options the student brings into their order.
class SortElement : public ElementBase
{
public:
    SortElement(const pugi::xml_node &data, int id)
        : ElementBase(data, id), m_answers(AnswerDataBase::readList<SortAnswerData>(data))
    {
    }

    /// As they are shown at first.
    const QList<std::shared_ptr<SortAnswerData>> &answers() const { return m_answers; }

private:
    QList<std::shared_ptr<SortAnswerData>> m_answers;
};
