#pragma once

#include <QDateTime>
#include <QList>
#include <QString>

#include <exception>
#include <memory>
#if __has_include(<source_location>)
#include <source_location>
#endif

// The function in which a default argument is used. Clang knows it only without its class.
#ifdef __cpp_lib_source_location
#define LOG_CALLER std::source_location::current().function_name()
#else
#define LOG_CALLER __builtin_FUNCTION()
#endif

/// What an entry says: a text, the compact text of an XML element, or an error.
struct LogMessage
{
    enum class Kind { Text, Xml, Error };

    LogMessage(const QString &text, const char *from = LOG_CALLER)
        : text(text), caller(from)
    {
    }
    LogMessage(const char *text, const char *from = LOG_CALLER)
        : text(QString::fromUtf8(text)), caller(from)
    {
    }
    LogMessage(const std::exception &error, const char *from = LOG_CALLER)
        : kind(Kind::Error), text(QString::fromUtf8(error.what())), caller(from)
    {
    }

    static LogMessage xml(const QString &compactText,
                          const char *from = LOG_CALLER)
    {
        LogMessage message(compactText, from);
        message.kind = Kind::Xml;
        return message;
    }

    Kind kind = Kind::Text;
    QString text;
    /// The function that logs.
    const char *caller;
};

/// Takes the entries of the log.
class ILog4FlexLogger
{
public:
    virtual ~ILog4FlexLogger() = default;
    virtual void log(int level, const QDateTime &time, const QString &functionName,
                     const LogMessage &message) = 0;

protected:
    /// "[ERROR] - 10:42:07 - Student::cleanup".
    static QString head(int level, const QDateTime &time, const QString &functionName);
};

/// The logger of the whole app: one switch per level and an ordered list of sinks.
class Log4Flex
{
public:
    static constexpr int LOG_LEVEL_DEBUG = 0;
    static constexpr int LOG_LEVEL_INFO = 1;
    static constexpr int LOG_LEVEL_WARNING = 2;
    static constexpr int LOG_LEVEL_ERROR = 3;

    static inline bool isDebugLogEnabled = false;
    static inline bool isInfoLogEnabled = false;
    static inline bool isWarningLogEnabled = false;
    static inline bool isErrorLogEnabled = false;

    static void addLogger(std::shared_ptr<ILog4FlexLogger> logger);
    static void removeAllLoggers();

    /// Build the text of a debug entry only behind a test of isDebugLogEnabled.
    static void debug(const LogMessage &message);
    static void info(const LogMessage &message);
    static void warn(const LogMessage &message);
    static void error(const LogMessage &message);

    static QString getLogLevelLabel(int level);

private:
    static void log(int level, const LogMessage &message);
};
