#pragma once

#include "DataProviderBase.h"

class IHostPage;

/// Hands the requests to the web page that hosts the app. The page answers every call, in their order.
class ExternalInterfaceDataProvider : public DataProviderBase
{
    Q_OBJECT

public:
    explicit ExternalInterfaceDataProvider(IHostPage &page, QObject *parent = nullptr);

    bool initialize(const QString &login, const QString &hashedPassword, bool saveLoginData,
                    const QString &loginType) override;
    void processRequest(const Request &request) override;
    void cancel() override;

private:
    void onCallComplete(const QString &text);

    IHostPage &m_page;
    /// Calls that the page has not answered yet.
    int m_waiting = 0;
    /// Answers that still come for calls that were ended, by this transport or an earlier one.
    static inline int s_unwanted = 0;
    int m_generation = 0;
};
