#include "ScreenServices.h"

#include "Log4Flex.h"
#include "PopUpStack.h"

#include <QDesktopServices>

using namespace Qt::StringLiterals;

ScreenServices::ScreenServices(PopUpStack &popUps) : m_popUps(popUps)
{
    install(this);
}

ScreenServices::~ScreenServices()
{
    install(nullptr);
}

void ScreenServices::showMessage(const MessageRequest &request)
{
    m_popUps.showMessage(request);
}

void ScreenServices::openAddress(const QUrl &address)
{
    if (address.scheme() != "https"_L1 && address.scheme() != "http"_L1)
        Log4Flex::error(u"No web address: "_s + address.scheme());
    else if (!QDesktopServices::openUrl(address))
        Log4Flex::error(u"The web address cannot be opened: "_s + address.host());
}
