#pragma once

#include <QUrl>

/// What an address from outside may stand for.
class WebAddress
{
public:
    /// Something in the web. Whatever else is loaded may be a file of this device, or a pipe that never ends.
    static bool isWeb(const QUrl &address)
    {
        return address.scheme() == QLatin1String("https") || address.scheme() == QLatin1String("http");
    }

    /// Something in the web, a mail address or a phone number: what another program may open.
    static bool isLink(const QUrl &address)
    {
        return isWeb(address) || address.scheme() == QLatin1String("mailto") ||
               address.scheme() == QLatin1String("tel");
    }
};
