#include "EventLoop.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "Log4Flex.h"

bool EventLoop::notify(QObject *receiver, QEvent *event)
{
    try {
        return QGuiApplication::notify(receiver, event);
    } catch (const std::exception &error) {
        Log4Flex::error(error);
        if (!config().preventDefaultUncaughtErrorHandling)
            throw;
        return true;
    }
}
