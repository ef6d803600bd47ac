#pragma once

#include <QString>

/// Texts in the active language, for parts that need no more of the string tables.
class IStringTable
{
public:
    virtual ~IStringTable() = default;

    virtual QString getText(const QString &key) const = 0;
    virtual QString activeLanguageKey() const = 0;
};
