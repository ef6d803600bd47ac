#pragma once

#include "Observable.h"

#include <QObject>
#include <QtQml/qqmlregistration.h>

class QJSEngine;
class QQmlEngine;

/// What all topic statistics show where there is no room for both: the counts or the bar.
class TopicStatisticDisplay : public QObject
{
    Q_OBJECT
    OBSERVABLE(bool, showNumbers, ShowNumbers, true)
    Q_PROPERTY(bool showPercentage READ showPercentage NOTIFY showNumbersChanged)
    QML_ELEMENT
    QML_SINGLETON

public:
    static TopicStatisticDisplay &instance();
    static TopicStatisticDisplay *create(QQmlEngine *, QJSEngine *);

    bool showPercentage() const { return !showNumbers(); }

private:
    TopicStatisticDisplay() = default;
};
