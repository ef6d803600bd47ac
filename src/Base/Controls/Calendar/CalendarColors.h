/*
 * Offers the calendar style config's colours to QML as read-only properties of a singleton. It
 * keeps no colour itself: each getter asks the config at the time of the call, so a binding that
 * reads again gets the present value. Two of the colours also depend on whether the app runs in
 * its mobile form.
 */
#pragma once

#include <QColor>
#include <QObject>
#include <QtQml/qqmlregistration.h>

#include "CalendarStyleConfig.h"

/// The calendars' colours for skins.
class CalendarColors : public QObject
{
    Q_OBJECT
    Q_PROPERTY(QColor confirmed READ confirmed NOTIFY changed)
    Q_PROPERTY(QColor today READ today NOTIFY changed)
    Q_PROPERTY(QColor selected READ selected NOTIFY changed)
    /// Days and times at which no lesson can be requested.
    Q_PROPERTY(QColor shaded READ shaded NOTIFY changed)
    Q_PROPERTY(QColor free READ free NOTIFY changed)
    Q_PROPERTY(QColor divider READ divider NOTIFY changed)
    Q_PROPERTY(QColor caption READ caption NOTIFY changed)
    Q_PROPERTY(QColor holiday READ holiday NOTIFY changed)
    QML_ELEMENT
    QML_SINGLETON

public:
    explicit CalendarColors(QObject *parent = nullptr);

    QColor confirmed() const { return styles().confirmedColor(); }
    QColor today() const { return styles().todayBackgroundFill(); }
    QColor selected() const { return styles().selectedBackgroundFill(); }
    QColor shaded() const;
    QColor free() const { return styles().activeBackgroundFill(); }
    QColor divider() const;
    QColor caption() const { return styles().headerFontColor(); }
    QColor holiday() const { return styles().holidayFontColor(); }

signals:
    // One notifier serves all properties, so a change of any style makes QML read every bound
    // colour again.
    void changed();

private:
    static const CalendarStyleConfig &styles() { return CalendarStyleConfig::instance(); }
};
