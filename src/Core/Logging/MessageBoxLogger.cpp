/*
 * Passes errors on to the application's message display and drops all other levels, as well as
 * errors that come before the application is initialised.
 */
#include "MessageBoxLogger.h"

#include "VarnApplication.h"

using namespace Qt::StringLiterals;

void MessageBoxLogger::log(int level, const QDateTime &time, const QString &functionName,
                           const LogMessage &message)
{
    if (level != Log4Flex::LOG_LEVEL_ERROR || !VarnApplication::isInitialized())
        return;
    const QLatin1String separator = message.kind == LogMessage::Kind::Xml ? ": \n"_L1 : ": "_L1;
    VarnApplication::instance().showErrorMessage(head(level, time, functionName) + separator + message.text);
}
