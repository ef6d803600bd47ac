/*
 * Builds one field's question list from XML and counts right and wrong answers lazily, keeping the
 * counts until a practice run is folded in.
 */
#include "KnowledgeStatusData.h"

#include "Enum.h"
#include "PracticeData.h"
#include "Xml.h"

KnowledgeStatusData::KnowledgeStatusData(const pugi::xml_node &element)
    : m_id(Xml::number(element, "LicenseClasses", 0)), m_key(Xml::text(element, "LicenseClassesKey"))
{
    for (const pugi::xml_node &question : Xml::Elements(element))
        m_questions.append(QuestionStatus(Enum::PRODUCT_TARNWICK, question));
}

const KnowledgeStatusData::Counts &KnowledgeStatusData::counts() const
{
    if (!m_counts) {
        m_counts = Counts();
        for (const QuestionStatus &question : questionList()) {
            if (question.isAnswered())
                ++(question.isCorrect() ? m_counts->correct : m_counts->wrong);
        }
    }
    return *m_counts;
}

void KnowledgeStatusData::applyPracticeData(const PracticeData &data)
{
    m_questions.applyPracticeData(data);
    // The kept counts came from the old answers, so the next read of correct() or wrong() must go
    // through the list again.
    m_counts.reset();
}
