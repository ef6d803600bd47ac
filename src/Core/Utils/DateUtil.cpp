#include "DateUtil.h"

#include <QRegularExpression>

#include <utility>

using namespace Qt::StringLiterals;

namespace {
std::function<QDateTime()> s_clock;
}

QDateTime DateUtil::now()
{
    return s_clock ? s_clock() : QDateTime::currentDateTime();
}

void DateUtil::setClock(std::function<QDateTime()> clock)
{
    s_clock = std::move(clock);
}

QDateTime DateUtil::parseDate_DD_MM_YYYY_HH_MM(const QString &text)
{
    static const QRegularExpression pattern(u"(\\d\\d).(\\d\\d).(\\d{4}) (\\d\\d):(\\d\\d)"_s);
    const auto match = pattern.match(text);
    if (!match.hasMatch())
        return {};
    const auto part = [&match](int index) { return match.captured(index).toInt(); };
    return QDateTime(QDate(part(3), part(2), part(1)), QTime(part(4), part(5)));
}
