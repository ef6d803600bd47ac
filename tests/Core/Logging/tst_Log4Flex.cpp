/*
 * Checks logging through static level switches to a list of added loggers. A message passes its
 * level's switch first and then reaches the loggers, which here record it, write it to the trace
 * or show it in a message box. Switches, loggers and clock belong to the whole process, so
 * cleanup() resets them after each test.
 */
#include <QTest>

#include <QLocale>

#include "DateUtil.h"
#include "Log4Flex.h"
#include "MessageBoxLogger.h"
#include "TestApplication.h"
#include "TraceLogger.h"

using namespace Qt::StringLiterals;

namespace {

// Keeps level, function and text of a message as one line and leaves out the time.
class RecordingLogger : public ILog4FlexLogger
{
public:
    void log(int level, const QDateTime &, const QString &functionName, const LogMessage &message) override
    {
        entries += Log4Flex::getLogLevelLabel(level) + u' ' + functionName + u' ' + message.text;
    }
    QStringList entries;
};

// The name of this function is part of the expected entries, so renaming it or moving the calls
// changes them.
void logAllLevels()
{
    Log4Flex::debug("a");
    Log4Flex::info("b");
    Log4Flex::warn("c");
    Log4Flex::error("d");
}

} // namespace

class TestLog4Flex : public QObject
{
    Q_OBJECT

private slots:
    void init()
    {
        // A fixed time makes the expected trace line predictable.
        const QDateTime now(QDate(2026, 5, 4), QTime(10, 42, 7));
        DateUtil::setClock([now] { return now; });
    }
    void cleanup()
    {
        Log4Flex::removeAllLoggers();
        Log4Flex::isDebugLogEnabled = Log4Flex::isInfoLogEnabled = false;
        Log4Flex::isWarningLogEnabled = Log4Flex::isErrorLogEnabled = false;
        DateUtil::setClock({});
    }

    void logsOnlyTheLevelsThatAreOn()
    {
        const auto logger = std::make_shared<RecordingLogger>();
        Log4Flex::addLogger(logger);
        logAllLevels();
        QCOMPARE(logger->entries, QStringList());
        Log4Flex::isDebugLogEnabled = Log4Flex::isWarningLogEnabled = true;
        logAllLevels();
        QCOMPARE(logger->entries, (QStringList{u"DEBUG {anonymous}::logAllLevels a"_s,
                                               u"WARNING {anonymous}::logAllLevels c"_s}));
        QCOMPARE(Log4Flex::getLogLevelLabel(7), u"UNKNOWN"_s);
    }

    void writesTheTrace()
    {
        Log4Flex::isWarningLogEnabled = true;
        Log4Flex::addLogger(std::make_shared<TraceLogger>());
        const QString head =
            u"[WARNING] - "_s + QLocale().toString(QTime(10, 42, 7)) + u" - TestLog4Flex::writesTheTrace:"_s;
        // The expectation has to be set before the call. The test fails if exactly this text does
        // not arrive.
        QTest::ignoreMessage(QtWarningMsg, qPrintable(head + u" text"_s));
        Log4Flex::warn("text");
        // XML starts on a line of its own, while plain text follows the colon.
        QTest::ignoreMessage(QtWarningMsg, qPrintable(head + u"\n<A><B/></A>"_s));
        Log4Flex::warn(LogMessage::xml(u"<A><B/></A>"_s));
    }

    void showsErrorsInAMessageBox()
    {
        Log4Flex::isInfoLogEnabled = Log4Flex::isErrorLogEnabled = true;
        Log4Flex::addLogger(std::make_shared<MessageBoxLogger>());
        // With no application to show it, this error is dropped without a failure and is not shown
        // later either.
        Log4Flex::error("before there is an application");
        TestApplication application;
        Log4Flex::info("text");
        Log4Flex::error(std::runtime_error("broken"));
        // The info message passed its switch, but the message box is for errors.
        QCOMPARE(application.errorMessages.size(), 1);
        QVERIFY(application.errorMessages.first().startsWith("[ERROR] - "_L1));
        QVERIFY(
            application.errorMessages.first().endsWith("TestLog4Flex::showsErrorsInAMessageBox: broken"_L1));
    }
};

QTEST_GUILESS_MAIN(TestLog4Flex)
#include "tst_Log4Flex.moc"
