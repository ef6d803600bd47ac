#include "QuestionTextTable.h"

const QHash<qint64, int> &QuestionTextTable::lastRecords() const
{
    if (m_records.empty()) {
        for (const pugi::xml_node &record : Xml::Elements(m_element.node)) {
            const qint64 questionId = Xml::id(record, "QuestionId");
            const int previous = m_lastRecords.value(questionId, -1);
            m_lastRecords.insert(questionId, int(m_records.size()));
            m_records.push_back({record, Xml::integer(record, "VariantId"), previous});
        }
    }
    return m_lastRecords;
}
