#pragma once

#include <QString>

/// Helpers for texts. A null QString stands for "no text".
class StringUtil
{
public:
    static constexpr qint64 KB = 1024;
    static constexpr qint64 MB = 1024 * KB;
    static constexpr qint64 GB = 1024 * MB;

    /// Reads a number as the service and the configuration write it: white space around it is ignored, an
    /// empty text is 0, hexadecimal with "0x" is accepted, and what is not wholly a number is NaN.
    static double toNumber(const QString &text);

    /// With the digits 0 to 9 and a decimal comma in place of those of other scripts.
    static QString withLatinDigits(QString text);

    /// The number in plain decimal form, as short as it can be written exactly.
    static QString fromNumber(double value);

    /// The number before the first "." of a picture's or film's file name; NaN where there is none.
    static double parseIdFromName(const QString &name);

    static bool isNullOrEmpty(const QString &text) { return text.isEmpty(); }
    static bool hasWhitespace(const QString &text);
    static QString trimLeft(const QString &text);

    /// Adds whole copies of the fill text until the text has the length or more.
    static QString padString(const QString &text, const QString &fill, int minimumLength, bool atLeft = true);
    static QString addLeadingZero(int value, int minimumLength);

    /// Upper-cases the first letter of the text, or of every word.
    static QString capitalize(const QString &text, bool allWords = false);

    /// Digits that are alike for German words that sound alike.
    static QString getGermanSoundex(const QString &text);

    /// "1,5 MB": a decimal comma, and a blank that does not break, in every language.
    static QString formatFileSize(qint64 bytes, int decimals);
    /// "0,5 / 2,0 MB": both in one unit.
    static QString formatDownloadProgress(qint64 done, qint64 total, int decimals);
    /// "59:07", and "1:59:07" with two digits for the hours from one hour on.
    static QString formatDuration(double seconds);
    /// A whole value without decimals, any other one with them.
    static QString toOptionalFixed(double value, int decimals,
                                   const QString &separator = QStringLiteral(","));

    /// Two lower-case hexadecimal digits for each byte.
    static QString fromArray(const QByteArray &bytes, bool colons = false);

    /// Puts the values in the place of the first "{0}" and the first "{1}".
    static QString fill(const QString &text, const QString &first, const QString &second = {});
};
