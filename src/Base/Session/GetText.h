#pragma once

#include "StringUtil.h"

/// The text of the key in the student's language.
QString getText(const QString &key);

/// The same with the values in the place of its "{0}" and "{1}".
template <typename... Values>
QString getText(const QString &key, const Values &...values)
{
    constexpr auto toText = []<typename Value>(const Value &value) -> QString {
        if constexpr (std::is_convertible_v<Value, double>)
            return StringUtil::fromNumber(value);
        else
            return value;
    };
    return StringUtil::fill(getText(key), toText(values)...);
}

/// The text of the key, or of the other one where there is none: it may hold a word of the service that the
/// app does not know.
QString getTextOr(const QString &key, const QString &otherKey);
