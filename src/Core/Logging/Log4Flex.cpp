/*
 * Sends each log entry to all registered sinks, in the order in which they were added. The public
 * methods drop an entry whose level is switched off; log then adds one time and one function name
 * that all sinks share. The switches and the list are static, so they hold for the whole process.
 */
#include "Log4Flex.h"

#include "DateUtil.h"

#include <QLocale>

#include <utility>

using namespace Qt::StringLiterals;

namespace {

QList<std::shared_ptr<ILog4FlexLogger>> &loggers()
{
    // Built on first use, so a sink can be added even while other static objects are being
    // initialised.
    static QList<std::shared_ptr<ILog4FlexLogger>> list;
    return list;
}

/// "void Student::cleanup(bool)" becomes "Student::cleanup".
QString bareFunctionName(const char *signature)
{
    QString name = QString::fromUtf8(signature);
    // This cut comes first, because parameters and a trailing const can bring spaces of their own.
    name.truncate(name.indexOf(u'('));
    // A constructor has no return type: lastIndexOf gives -1, and mid(0) keeps the whole name.
    return name.mid(name.lastIndexOf(u' ') + 1);
}

} // namespace

QString ILog4FlexLogger::head(int level, const QDateTime &time, const QString &functionName)
{
    return u"[%1] - %2 - %3"_s.arg(Log4Flex::getLogLevelLabel(level), QLocale().toString(time.time()),
                                   functionName);
}

void Log4Flex::addLogger(std::shared_ptr<ILog4FlexLogger> logger)
{
    loggers().append(std::move(logger));
}

void Log4Flex::removeAllLoggers()
{
    loggers().clear();
}

void Log4Flex::debug(const LogMessage &message)
{
    if (isDebugLogEnabled)
        log(LOG_LEVEL_DEBUG, message);
}

void Log4Flex::info(const LogMessage &message)
{
    if (isInfoLogEnabled)
        log(LOG_LEVEL_INFO, message);
}

void Log4Flex::warn(const LogMessage &message)
{
    if (isWarningLogEnabled)
        log(LOG_LEVEL_WARNING, message);
}

void Log4Flex::error(const LogMessage &message)
{
    if (isErrorLogEnabled)
        log(LOG_LEVEL_ERROR, message);
}

QString Log4Flex::getLogLevelLabel(int level)
{
    // The order must match the LOG_LEVEL constants, which serve as indexes.
    static const QStringList labels{u"DEBUG"_s, u"INFO"_s, u"WARNING"_s, u"ERROR"_s};
    return labels.value(level, u"UNKNOWN"_s);
}

void Log4Flex::log(int level, const LogMessage &message)
{
    // A sink may change the list, so this entry keeps the one it began with.
    const auto sinks = loggers();
    if (sinks.isEmpty())
        return;
    const QDateTime time = DateUtil::now();
    const QString functionName = bareFunctionName(message.caller);
    for (const auto &sink : sinks)
        sink->log(level, time, functionName, message);
}
