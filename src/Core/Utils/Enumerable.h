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

    /// The member whose text form it is, in the same way.
    static std::optional<Enumeration> stringRetrieveValue(const QString &text)
    {
        const QString wanted = StringUtil::capitalize(text.trimmed(), true);
        for (qsizetype index = 0; index < names().size(); ++index) {
            if (toString(Enumeration(index)) == wanted)
                return Enumeration(index);
        }
        return {};
    }

    static std::optional<Enumeration> retrieveValue(qsizetype index)
    {
        if (index < 0 || index >= names().size())
            return {};
        return Enumeration(index);
    }

    /// The member for people to read: words with a large first letter.
    static QString toString(Enumeration member)
    {
        return StringUtil::capitalize(
            names().value(qsizetype(member)).toLower().replace(u'_', u' ').trimmed(), true);
    }

private:
    /// The names for names(), in the order of the members: as given, or by the alphabet.
    static QStringList initEnum(QStringList names, bool numberByName = true)
    {
        if (numberByName)
            names.sort();
        return names;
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
