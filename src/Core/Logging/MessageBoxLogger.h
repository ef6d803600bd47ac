#pragma once

#include "Log4Flex.h"

/// Shows every error in a message box, for those who look for faults in the running app.
class MessageBoxLogger : public ILog4FlexLogger
{
public:
    void log(int level, const QDateTime &time, const QString &functionName,
             const LogMessage &message) override;
};
