#include "StringUtil.h"

#include <QRegularExpression>

#include <limits>

double StringUtil::toNumber(const QString &text)
{
    const QString trimmed = text.trimmed();
    if (trimmed.isEmpty())
        return 0;
    // QString::toDouble also takes "inf" and "nan", and no hexadecimal.
    static const QRegularExpression decimal(
        QStringLiteral("^[+-]?(\\d+\\.?\\d*|\\.\\d+)([eE][+-]?\\d+)?$"));
    static const QRegularExpression hexadecimal(QStringLiteral("^([+-]?)0[xX]([0-9a-fA-F]+)$"));
    if (decimal.match(trimmed).hasMatch())
        return trimmed.toDouble();
    if (const auto match = hexadecimal.match(trimmed); match.hasMatch()) {
        double value = 0;
        for (const QChar digit : match.captured(2))
            value = value * 16 + QString(digit).toInt(nullptr, 16);
        return match.captured(1) == QLatin1String("-") ? -value : value;
    }
    return std::numeric_limits<double>::quiet_NaN();
}
