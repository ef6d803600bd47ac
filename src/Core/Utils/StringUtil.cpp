#include "StringUtil.h"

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
