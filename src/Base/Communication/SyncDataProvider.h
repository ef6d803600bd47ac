#pragma once

#include "DataProviderBase.h"

#include <QPointer>
#include <QUrl>

class HttpCall;

/// Carries the requests to the endpoint of a presenting host, which needs no log-in.
class SyncDataProvider : public DataProviderBase
{
    Q_OBJECT

public:
    explicit SyncDataProvider(const QString &address, std::chrono::milliseconds limit = TIME_LIMIT,
                              QObject *parent = nullptr);

    void processRequest(const Request &request) override;
    void cancel() override;

private:
    QString m_address;
    std::chrono::milliseconds m_limit;
    QPointer<HttpCall> m_call;
};
