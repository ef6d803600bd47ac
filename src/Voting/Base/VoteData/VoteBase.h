#pragma once

#include "Xml.h"

#include <optional>

class ElementBase;

/// A vote as the voting service keeps it.
struct Vote
{
    /// The vote itself, as XML.
    QString data;
    QString studentLogin;
    QString studentName;
};

/// A student's answer to a voting element.
class VoteBase
{
public:
    virtual ~VoteBase() = default;
    Q_DISABLE_COPY_MOVE(VoteBase)

    QString toXMLString() const { return Xml::toString(data()); }

    virtual bool isAnswered() const = 0;
    /// An element of another kind is never answered correctly.
    virtual bool isCorrect(const ElementBase &element) const = 0;

    /// Who voted; by itself, the course program did.
    QString studentName() const;
    QString studentLogin() const { return m_record ? m_record->studentLogin : QStringLiteral(""); }

protected:
    /// A new vote without an answer.
    explicit VoteBase(const char *name) { m_document.append_child(name); }
    VoteBase(const pugi::xml_node &data, const std::optional<Vote> &record) : m_record(record)
    {
        m_document.append_copy(data);
    }

    pugi::xml_node data() const { return m_document.document_element(); }

    /// Adds an option by its number.
    void addAnswer(const char *attribute, int number);
    static bool hasNumber(const pugi::xml_node &answer, const char *attribute, int number);

private:
    pugi::xml_document m_document;
    std::optional<Vote> m_record;
};
