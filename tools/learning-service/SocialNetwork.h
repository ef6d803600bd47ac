#pragma once

#include <QHash>
#include <QUrl>

#include <pugixml.hpp>

/// Plays a social network: its pages in the browser, and the codes with which the learning service learns who
/// has logged in there.
class SocialNetwork
{
public:
    /// Where the pages are.
    static constexpr QLatin1String Folder{"network/"};

    /// What the browser gets: a page, or another address to go to.
    struct Answer
    {
        QByteArray page;
        QUrl address;
    };
    /// Empty where there is no such page.
    Answer visit(const QUrl &address);

    /// The profile of who was given the code; null unless it is the first time, and by whoever asked for it.
    QString redeem(const pugi::xml_node &login);

private:
    struct Login
    {
        QString profile;
        QString challenge;
        QString redirectUri;
    };
    QHash<QString, Login> m_logins;
};
