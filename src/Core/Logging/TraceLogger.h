#pragma once

#include "Log4Flex.h"

/// Writes every entry to the debug output.
class TraceLogger : public ILog4FlexLogger
{
public:
    void log(int level, const QDateTime &time, const QString &functionName,
             const LogMessage &message) override;
};
