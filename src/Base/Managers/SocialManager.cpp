#include "SocialManager.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "HttpCall.h"
#include "IScreenServices.h"
#include "SocialLogin.h"

#include <QUrlQuery>

using namespace Qt::StringLiterals;

namespace {

QUrl pageAddress(const QString &name)
{
    QUrl address(config().linkSocialNetwork());
    address.setPath(address.path() + u'/' + name);
    return address;
}

} // namespace

bool SocialManager::isFacebookSupported() const
{
    // A host page has log-ins of its own.
    return HttpCall::isProtected(QUrl(config().linkSocialNetwork())) && !config().useExternalInterface;
}

SocialLogin *SocialManager::authenticateWithFacebook(QObject *parent)
{
    return new SocialLogin(pageAddress(u"oauth"_s), parent);
}

void SocialManager::showFacebookShareDialog(const QString &url)
{
    QUrl page = pageAddress(u"share"_s);
    QUrlQuery query(page);
    query.addQueryItem(u"href"_s, QString::fromLatin1(QUrl::toPercentEncoding(url)));
    page.setQuery(query);
    screen().openAddress(page);
}
