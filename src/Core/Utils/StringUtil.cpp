#include "StringUtil.h"

#include <QLocale>
#include <QRegularExpression>

#include <algorithm>
#include <cmath>
#include <limits>

using namespace Qt::StringLiterals;

namespace {

constexpr QChar NoBreakSpace(0x00a0);

struct SizeUnit
{
    qint64 bytes;
    QString name;

    QString format(qint64 value, int decimals) const
    {
        if (bytes == 1)
            return QString::number(value);
        return QString::number(double(value) / double(bytes), 'f', decimals).replace(u'.', u',');
    }
};

SizeUnit unitFor(qint64 bytes)
{
    if (bytes < StringUtil::KB)
        return {1, u"Byte"_s};
    if (bytes < StringUtil::MB)
        return {StringUtil::KB, u"KB"_s};
    if (bytes < StringUtil::GB)
        return {StringUtil::MB, u"MB"_s};
    return {StringUtil::GB, u"GB"_s};
}

bool isWordCharacter(QChar character)
{
    return character.isLetterOrNumber() || character == u'_';
}

/// The codes of one letter; null for a letter without a code. At the ends of the text its neighbour is null.
QString soundCode(QChar previous, QChar letter, QChar next)
{
    const auto isOneOf = [](QChar character, const QString &letters) {
        return !character.isNull() && letters.contains(character);
    };
    if (isOneOf(letter, u"AEIJOUYÄÖÜ"_s))
        return u"0"_s;
    if (letter == u'B')
        return u"1"_s;
    if (letter == u'P')
        return next == u'H' ? u"3"_s : u"1"_s;
    if (isOneOf(letter, u"DT"_s))
        return isOneOf(next, u"CSZ"_s) ? u"8"_s : u"2"_s;
    if (isOneOf(letter, u"FVW"_s))
        return u"3"_s;
    if (isOneOf(letter, u"GKQ"_s))
        return u"4"_s;
    if (letter == u'C') {
        if (isOneOf(previous, u"SZ"_s))
            return {};
        const bool isHard = isOneOf(next, u"AHKOQUX"_s) || (previous.isNull() && isOneOf(next, u"LR"_s));
        return isHard ? u"4"_s : u"8"_s;
    }
    if (letter == u'X')
        return isOneOf(previous, u"CKQ"_s) ? u"8"_s : u"48"_s;
    if (letter == u'L')
        return u"5"_s;
    if (isOneOf(letter, u"MN"_s))
        return u"6"_s;
    if (letter == u'R')
        return u"7"_s;
    if (isOneOf(letter, u"SZß"_s))
        return u"8"_s;
    if (letter == u' ')
        return u"9"_s;
    return {};
}

} // namespace

double StringUtil::toNumber(const QString &text)
{
    const QString trimmed = text.trimmed();
    if (trimmed.isEmpty())
        return 0;
    // QString::toDouble also takes "inf" and "nan", and no hexadecimal.
    static const QRegularExpression decimal(u"^[+-]?(\\d+\\.?\\d*|\\.\\d+)([eE][+-]?\\d+)?$"_s);
    static const QRegularExpression hexadecimal(u"^([+-]?)0[xX]([0-9a-fA-F]+)$"_s);
    if (decimal.match(trimmed).hasMatch())
        return trimmed.toDouble();
    if (const auto match = hexadecimal.match(trimmed); match.hasMatch()) {
        double value = 0;
        for (const QChar digit : match.captured(2))
            value = value * 16 + QString(digit).toInt(nullptr, 16);
        return match.captured(1) == "-"_L1 ? -value : value;
    }
    return std::numeric_limits<double>::quiet_NaN();
}

double StringUtil::parseIdFromName(const QString &name)
{
    if (name.isEmpty())
        return std::numeric_limits<double>::quiet_NaN();
    return toNumber(name.left(std::max<qsizetype>(name.indexOf(u'.'), 0)));
}

bool StringUtil::hasWhitespace(const QString &text)
{
    return std::any_of(text.begin(), text.end(), [](QChar character) { return character.isSpace(); });
}

QString StringUtil::trimLeft(const QString &text)
{
    const auto start = std::find_if_not(text.begin(), text.end(), [](QChar c) { return c.isSpace(); });
    return text.mid(start - text.begin());
}

QString StringUtil::padString(const QString &text, const QString &fill, int minimumLength, bool atLeft)
{
    const qsizetype missing = minimumLength - text.size();
    if (missing <= 0)
        return text;
    const QString padding = fill.repeated((missing + fill.size() - 1) / fill.size());
    return atLeft ? padding + text : text + padding;
}

QString StringUtil::addLeadingZero(int value, int minimumLength)
{
    return padString(QString::number(value), u"0"_s, minimumLength);
}

QString StringUtil::capitalize(const QString &text, bool allWords)
{
    QString result = trimLeft(text);
    bool isInWord = false;
    for (QChar &character : result) {
        if (isWordCharacter(character) && !isInWord)
            character = character.toUpper();
        isInWord = isWordCharacter(character);
        if (!allWords)
            break;
    }
    return result;
}

QString StringUtil::getGermanSoundex(const QString &text)
{
    // QString::toUpper would turn "ß" into two letters.
    QString upper = text;
    std::transform(upper.begin(), upper.end(), upper.begin(), [](QChar letter) { return letter.toUpper(); });

    QString result;
    QChar last = u'0';
    for (qsizetype i = 0; i < upper.size(); ++i) {
        const QChar previous = i > 0 ? upper.at(i - 1) : QChar();
        const QChar next = i + 1 < upper.size() ? upper.at(i + 1) : QChar();
        for (const QChar code : soundCode(previous, upper.at(i), next)) {
            if (code != u'0' && code != last)
                result += code;
            last = code;
        }
    }
    return result;
}

QString StringUtil::formatFileSize(qint64 bytes, int decimals)
{
    const SizeUnit unit = unitFor(bytes);
    return unit.format(bytes, decimals) + NoBreakSpace + unit.name;
}

QString StringUtil::formatDownloadProgress(qint64 done, qint64 total, int decimals)
{
    const SizeUnit unit = unitFor(std::max(done, total));
    return unit.format(done, decimals) + NoBreakSpace + u'/' + NoBreakSpace + unit.format(total, decimals) +
           NoBreakSpace + unit.name;
}

QString StringUtil::formatDuration(double seconds)
{
    const int whole = int(seconds);
    const QString rest = addLeadingZero(whole / 60 % 60, 2) + u':' + addLeadingZero(whole % 60, 2);
    const int hours = whole / 3600;
    return hours > 0 ? addLeadingZero(hours, 2) + u':' + rest : rest;
}

QString StringUtil::toOptionalFixed(double value, int decimals, const QString &separator)
{
    if (value == std::trunc(value))
        return QString::number(value, 'f', 0);
    return QString::number(value, 'f', decimals).replace(u'.', separator);
}

QString StringUtil::fromArray(const QByteArray &bytes, bool colons)
{
    return QString::fromLatin1(colons ? bytes.toHex(':') : bytes.toHex());
}

QString StringUtil::withLatinDigits(QString text)
{
    for (qsizetype i = 0; i < text.size(); ++i) {
        // The digits of some scripts take two QChars.
        const bool isPair = text[i].isHighSurrogate() && i + 1 < text.size();
        const char32_t character =
            isPair ? QChar::surrogateToUcs4(text[i], text[i + 1]) : char32_t(text[i].unicode());
        if (QChar::isDigit(character))
            text.replace(i, isPair ? 2 : 1, QChar(u'0' + QChar::digitValue(character)));
        else if (character == u'\u066B')
            text[i] = u',';
    }
    return text;
}

QString StringUtil::fromNumber(double value)
{
    return QString::number(value, 'f', QLocale::FloatingPointShortest);
}

QString StringUtil::fill(const QString &text, const QString &first, const QString &second)
{
    // Both places are found before either value is in the text, and the later one is filled first.
    std::pair<qsizetype, QString> places[] = {
        {text.indexOf("{0}"_L1), first},
        {second.isNull() ? -1 : text.indexOf("{1}"_L1), second},
    };
    if (places[0].first < places[1].first)
        std::swap(places[0], places[1]);
    QString filled = text;
    for (const auto &[position, value] : places)
        if (position >= 0)
            filled.replace(position, 3, value);
    return filled;
}
