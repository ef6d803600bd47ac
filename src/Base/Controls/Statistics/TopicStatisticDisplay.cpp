/*
 * Gives C++ and QML the same static object.
 */
#include "TopicStatisticDisplay.h"

#include <QJSEngine>

TopicStatisticDisplay &TopicStatisticDisplay::instance()
{
    static TopicStatisticDisplay display;
    return display;
}

TopicStatisticDisplay *TopicStatisticDisplay::create(QQmlEngine *, QJSEngine *)
{
    // The engine would otherwise take ownership and delete an object of static lifetime.
    QJSEngine::setObjectOwnership(&instance(), QJSEngine::CppOwnership);
    return &instance();
}

#include "moc_TopicStatisticDisplay.cpp"
