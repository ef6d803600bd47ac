#pragma once

#include <QStringList>

#include <optional>

#include "StringUtil.h"

/// Looks up the members of an enumeration whose names arrive as texts. The enumeration counts from 0 and
/// gives the names in that order in its specialisation of names().
template <typename Enumeration>
class Enumerable
{
public:
    static const QStringList &names();

    /// The member of that name. The text may have white space around it and a small first letter.
    static std::optional<Enumeration> retrieveValueFromString(const QString &text)
    {
        return retrieveValue(names().indexOf(StringUtil::capitalize(text.trimmed(), true)));
    }

    static std::optional<Enumeration> retrieveValue(qsizetype index)
    {
        if (index < 0 || index >= names().size())
            return {};
        return Enumeration(index);
    }
};

/// Kinds of documents of the driving school.
enum class DataTypes { Pdf, Docx, Image, Doc };

template <>
const QStringList &Enumerable<DataTypes>::names();

/// What the service answers when it looks for the student at the driving school.
enum class GetStudentStatusResult {
    Success,
    Failed,
    StudentNotFound,
    MultipleStudentsFound,
    NoCloudCustomer,
    NoStudentContainerFound
};

template <>
const QStringList &Enumerable<GetStudentStatusResult>::names();
