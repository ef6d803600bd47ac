#include "StringUtil.h"

#include <QLocale>
#include <QRegularExpression>

#include <limits>

using namespace Qt::StringLiterals;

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
