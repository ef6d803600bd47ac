#pragma once

#include <QPropertyAnimation>

/// Lets a scroller glide to another place, so that the student sees where the content has gone.
class ScrollGlide : public QPropertyAnimation
{
public:
    /// The property is "contentX" or "contentY".
    void start(QObject *scroller, const char *property, const QVariant &from, const QVariant &to)
    {
        stop();
        setTargetObject(scroller);
        setPropertyName(property);
        setStartValue(from);
        setEndValue(to);
        setDuration(240);
        setEasingCurve(QEasingCurve::OutCubic);
        QPropertyAnimation::start();
    }
};
