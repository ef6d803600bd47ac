#include "ExternalInterfaceDataProvider.h"

#include "Enum.h"
#include "IHostPage.h"
#include "Request.h"

#include <QPointer>

using namespace Qt::StringLiterals;

ExternalInterfaceDataProvider::ExternalInterfaceDataProvider(IHostPage &page, QObject *parent)
    : DataProviderBase(parent), m_page(page)
{
    m_page.addCallback(u"onCallComplete"_s, [self = QPointer(this)](const QString &text) {
        if (self)
            self->onCallComplete(text);
    });
}

bool ExternalInterfaceDataProvider::initialize(const QString &login, const QString &hashedPassword,
                                               bool saveLoginData, const QString &loginType)
{
    DataProviderBase::initialize(login, hashedPassword, saveLoginData, loginType);
    ++m_waiting;
    m_page.call(u"StartOnlineSession"_s, {login, hashedPassword, saveLoginData, loginType});
    return false;
}

void ExternalInterfaceDataProvider::processRequest(const Request &request)
{
    log(request.document().document_element());
    ++m_waiting;
    m_page.call(u"GetData"_s, request.toObjects());
}

void ExternalInterfaceDataProvider::cancel()
{
    s_unwanted += std::exchange(m_waiting, 0);
    ++m_generation;
}

void ExternalInterfaceDataProvider::onCallComplete(const QString &text)
{
    if (s_unwanted > 0) {
        --s_unwanted;
        return;
    }
    m_waiting = qMax(0, m_waiting - 1);
    // The page may answer while it is still being called.
    QMetaObject::invokeMethod(
        this,
        [this, text, generation = m_generation] {
            if (generation == m_generation)
                receive(text.toUtf8(), Enum::FLEX_HttpServiceFailed);
        },
        Qt::QueuedConnection);
}

#include "moc_ExternalInterfaceDataProvider.cpp"
