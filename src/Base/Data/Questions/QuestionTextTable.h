#pragma once

#include <QHash>

#include <string_view>
#include <vector>

#include "Xml.h"

/// The question texts of one language. They stay in the document that they came in: only what is shown is
/// ever converted, and only a language that is shown is indexed.
class QuestionTextTable
{
public:
    QuestionTextTable() = default;
    explicit QuestionTextTable(const pugi::xml_node &element) : m_element(Xml::keep(element)) {}

    /// The text by the name of its attribute, from variant 0 where the variant has none; empty without one.
    std::string_view text(qint64 questionId, int variantId, const char *attribute) const
    {
        pugi::xml_attribute text;
        find(questionId, variantId,
             [&](const pugi::xml_node &record) { return text = record.attribute(attribute); });
        return text.value();
    }

    /// The record of the variant where it fits, else the one of variant 0 where that fits.
    template <typename Fits>
    pugi::xml_node find(qint64 questionId, int variantId, Fits fits) const
    {
        const int last = lastRecords().value(questionId, -1);
        for (const int id : {variantId, 0}) {
            int place = last;
            while (place >= 0 && m_records[size_t(place)].variantId != id)
                place = m_records[size_t(place)].previous;
            if (place >= 0 && fits(m_records[size_t(place)].element))
                return m_records[size_t(place)].element;
            if (variantId == 0)
                break;
        }
        return {};
    }

private:
    struct Record
    {
        pugi::xml_node element;
        int variantId;
        /// The place of the question's record before this one; -1 for its first.
        int previous;
    };
    const QHash<qint64, int> &lastRecords() const;

    Xml::KeptElement m_element;
    mutable std::vector<Record> m_records;
    /// By question, the place of its last record: a later one replaces an earlier one of the same variant.
    mutable QHash<qint64, int> m_lastRecords;
};
