/*
 * Plays the OAuth code flow with PKCE. The "oauth" page offers the profiles, whose links lead to
 * "answer", and that sends the browser back to the app with a code or an error. What belongs to a
 * code waits in m_logins, in memory, until redeem() trades it for the profile.
 */
#include "SocialNetwork.h"

#include "Xml.h"

#include <QCryptographicHash>
#include <QUrlQuery>
#include <QUuid>

using namespace Qt::StringLiterals;

namespace {

const QStringList Profiles{u"Robin"_s, u"Sam"_s};

/// An app on this machine, since nobody else may learn a code.
bool isApp(const QUrl &address)
{
    // Any port will do, but the name "localhost" is refused.
    return address.scheme() == "http"_L1 && address.host() == "127.0.0.1"_L1;
}

QByteArray page(const QString &title, const QString &body)
{
    // Both texts go in as HTML, so callers escape them. They are inserted in one pass, which keeps
    // "%2F" in a link from being taken for a marker.
    return u"<!doctype html><html lang=\"en\"><meta charset=\"utf-8\">"
           "<meta name=\"viewport\" content=\"width=device-width\"><title>%1</title>"
           "<style>body { font: 1.2em/1.6 sans-serif; margin: 2em auto; max-width: 24em; padding: 0 1em }"
           "a { background: #1877f2; border-radius: .4em; color: white; display: block; margin: .6em 0;"
           "padding: .6em 1em; text-decoration: none }</style><h1>%1</h1>%2</html>"_s.arg(title, body)
               .toUtf8();
}

} // namespace

SocialNetwork::Answer SocialNetwork::visit(const QUrl &address)
{
    const QUrlQuery query(address);
    const auto value = [&](const QString &name) { return query.queryItemValue(name, QUrl::FullyDecoded); };
    const QString name = address.path().section(u'/', -1);
    if (name == "share"_L1)
        return {page(u"Shared"_s, u"<p>Your friends can see it now.</p>"_s), {}};
    // Guards both pages below, since "answer" can be opened without "oauth".
    QUrl app(value(u"redirect_uri"_s));
    if (!isApp(app) || value(u"code_challenge_method"_s) != "S256"_L1)
        return {};
    if (name == "oauth"_L1) {
        QString links;
        // The null name at the end becomes the Cancel link. Each link repeats the whole query,
        // from which "answer" takes the state, challenge and redirect address.
        for (const QString &profile : Profiles + QStringList(QString())) {
            QUrlQuery choice = query;
            choice.addQueryItem(u"profile"_s, profile);
            links += u"<a href=\"answer?%1\">%2</a>"_s.arg(
                choice.toString(QUrl::FullyEncoded).toHtmlEscaped(),
                profile.isNull() ? u"Cancel"_s : u"Continue as %1"_s.arg(profile));
        }
        return {page(u"Log in to your learning app"_s, links), {}};
    }
    if (name != "answer"_L1)
        return {};
    QUrlQuery answer;
    answer.addQueryItem(u"state"_s, value(u"state"_s));
    if (const QString profile = value(u"profile"_s); profile.isEmpty()) {
        answer.addQueryItem(u"error"_s, u"access_denied"_s);
    } else {
        const QString code = QUuid::createUuid().toString(QUuid::WithoutBraces);
        m_logins.insert(code, {profile, value(u"code_challenge"_s), value(u"redirect_uri"_s)});
        answer.addQueryItem(u"code"_s, code);
    }
    // Replaces any query that the redirect address had.
    app.setQuery(answer);
    return {{}, app};
}

QString SocialNetwork::redeem(const pugi::xml_node &login)
{
    // Taking removes the code even if the checks below fail. An unknown code gives an empty
    // challenge, which no hash equals.
    const Login known = m_logins.take(Xml::text(login, "Code"));
    const QByteArray challenge =
        QCryptographicHash::hash(Xml::text(login, "Verifier").toUtf8(), QCryptographicHash::Sha256)
            .toBase64(QByteArray::Base64UrlEncoding | QByteArray::OmitTrailingEquals);
    const bool isSame =
        known.challenge.toLatin1() == challenge && known.redirectUri == Xml::text(login, "RedirectUri");
    return isSame ? known.profile : QString();
}
