/*
 * Supplies the student's name and the numbered Answer children that choice and sort votes are made
 * of.
 */
#include "VoteBase.h"

#include "GetText.h"

QString VoteBase::studentName() const
{
    return m_record ? m_record->studentName : getText(QStringLiteral("Voting.PCPModuleName"));
}

void VoteBase::addAnswer(const char *attribute, int number)
{
    data().append_child("Answer").append_attribute(attribute) = number;
}

bool VoteBase::hasNumber(const pugi::xml_node &answer, const char *attribute, int number)
{
    // A missing attribute matches no number, not even 0.
    return answer.attribute(attribute) && Xml::integer(answer, attribute) == number;
}
