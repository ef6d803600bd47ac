#include "TraceLogger.h"

#include <QDebug>

using namespace Qt::StringLiterals;

void TraceLogger::log(int level, const QDateTime &time, const QString &functionName,
                      const LogMessage &message)
{
    const QLatin1String separator = message.kind == LogMessage::Kind::Text ? ": "_L1 : ":\n"_L1;
    qDebug().noquote() << head(level, time, functionName) + separator + message.text;
}
