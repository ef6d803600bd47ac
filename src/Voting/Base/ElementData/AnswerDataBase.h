#pragma once

#include "Xml.h"

#include <QObject>

/// An option of a voting element, with the number of votes that got it right or chose it.
class AnswerDataBase : public QObject
{
    Q_OBJECT

public:
    explicit AnswerDataBase(const pugi::xml_node &data)
        : m_index(Xml::integer(data, "index")), m_text(Xml::text(data, "text"))
    {
    }

    /// The options of an element in document order.
    template <typename AnswerData>
    static QList<std::shared_ptr<AnswerData>> readList(const pugi::xml_node &element)
    {
        QList<std::shared_ptr<AnswerData>> answers;
        for (const pugi::xml_node answer : Xml::Elements(element))
            answers.append(std::make_shared<AnswerData>(answer));
        return answers;
    }

    int index() const { return m_index; }
    QString text() const { return m_text; }
    qsizetype votecount() const { return m_votecount; }

signals:
    void votecountChanged();

protected:
    void setVotecount(qsizetype count);

private:
    int m_index;
    QString m_text;
    qsizetype m_votecount = 0;
};
