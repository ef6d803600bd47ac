#pragma once

#include <QString>

/// Helpers for texts. A null QString stands for "no text".
class StringUtil
{
public:
    /// Reads a number as the service and the configuration write it: white space around it is ignored, an
    /// empty text is 0, hexadecimal with "0x" is accepted, and what is not wholly a number is NaN.
    static double toNumber(const QString &text);

    /// The number in plain decimal form, as short as it can be written exactly.
    static QString fromNumber(double value);

    /// Puts the values in the place of the first "{0}" and the first "{1}".
    static QString fill(const QString &text, const QString &first, const QString &second = {});
};
