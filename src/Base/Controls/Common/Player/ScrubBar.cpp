/*
 * Turns slider values into the texts shown for them, as times or as whole numbers.
 */
#include "ScrubBar.h"

using namespace Qt::StringLiterals;

QString ScrubBar::dataTipText(double value) const
{
    return showsTime() ? timeText(value) : QString::number(qRound(value));
}

QString ScrubBar::timeText(double seconds)
{
    if (qIsNaN(seconds))
        return u"--:--"_s;
    const int time = qRound(seconds);
    const int hours = time / 3600 % 24;
    // Minutes are padded only behind an hour: 65 gives 1:05, 3725 gives 1:02:05.
    const QString text = u"%1:%2"_s.arg(time / 60 % 60, hours ? 2 : 1, 10, QLatin1Char('0'))
                             .arg(time % 60, 2, 10, QLatin1Char('0'));
    return hours ? u"%1:%2"_s.arg(hours).arg(text) : text;
}

#include "moc_ScrubBar.cpp"
