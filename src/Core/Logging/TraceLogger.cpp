/*
 * Writes entries to Qt's logging under one category, whose default threshold hides debug and info.
 */
#include "TraceLogger.h"

#include <QLoggingCategory>

using namespace Qt::StringLiterals;

// QT_LOGGING_RULES="app=true" shows all of it.
Q_LOGGING_CATEGORY(trace, "app", QtWarningMsg)

void TraceLogger::log(int level, const QDateTime &time, const QString &functionName,
                      const LogMessage &message)
{
    // Errors and XML begin on a line of their own, below the head.
    const QLatin1String separator = message.kind == LogMessage::Kind::Text ? ": "_L1 : ":\n"_L1;
    const QString entry = head(level, time, functionName) + separator + message.text;
    switch (level) {
    case Log4Flex::LOG_LEVEL_DEBUG:
        qCDebug(trace).noquote() << entry;
        break;
    case Log4Flex::LOG_LEVEL_INFO:
        qCInfo(trace).noquote() << entry;
        break;
    // Errors go out as warnings too, as does an unknown level.
    default:
        qCWarning(trace).noquote() << entry;
    }
}
