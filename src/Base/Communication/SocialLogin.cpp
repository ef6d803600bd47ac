/*
 * Runs the OAuth code flow with PKCE, using a small HTTP server on the loopback interface to catch
 * the browser's redirect. The constructor makes the secrets and queues start, which listens and
 * opens the page. read then waits for a request that is an answer, closes the server and queues
 * finish, which checks the state and emits the one signal that ends the log-in. Whether the server
 * still listens serves as the state shared by these steps.
 */
#include "SocialLogin.h"

#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"

#include <QCryptographicHash>
#include <QRandomGenerator>
#include <QTcpSocket>
#include <QUrlQuery>

using namespace Qt::StringLiterals;

namespace {

/// No browser asks for more.
constexpr qint64 MaxRequestSize = 16 << 10;

// The URL-safe alphabet without padding is the form PKCE prescribes for verifier and challenge.
QString toText(const QByteArray &bytes)
{
    return QString::fromLatin1(
        bytes.toBase64(QByteArray::Base64UrlEncoding | QByteArray::OmitTrailingEquals));
}

QString makeSecret()
{
    // Eight numbers of 4 bytes are 32 random bytes, which become 43 characters, the least PKCE
    // allows for a verifier.
    quint32 random[8];
    QRandomGenerator::system()->fillRange(random);
    return toText(QByteArray(reinterpret_cast<const char *>(random), sizeof random));
}

void reply(QTcpSocket &socket, const QByteArray &status, const QString &text)
{
    const QByteArray page =
        u"<!doctype html><meta charset=\"utf-8\"><meta name=\"viewport\" content=\"width=device-width\">"
        "<title>%1</title><p dir=\"auto\">%1</p>"_s.arg(text.toHtmlEscaped())
            .toUtf8();
    // The length counts bytes, so it is taken after the conversion to UTF-8.
    socket.write("HTTP/1.1 " + status +
                 "\r\nContent-Type: text/html; charset=utf-8\r\nCache-Control: no-store\r\nConnection: close"
                 "\r\nContent-Length: " +
                 QByteArray::number(page.size()) + "\r\n\r\n" + page);
    // The log-in may end before the event loop comes to it.
    socket.flush();
    // Closes once the pending bytes are written; the disconnected signal then deletes the socket.
    socket.disconnectFromHost();
}

} // namespace

// Two separate secrets: the state travels openly in the page's address, while of the verifier only
// a hash does.
SocialLogin::SocialLogin(const QUrl &page, QObject *parent)
    : QObject(parent), m_page(page), m_verifier(makeSecret()), m_state(makeSecret())
{
    connect(&m_server, &QTcpServer::newConnection, this, [this] {
        while (QTcpSocket *socket = m_server.nextPendingConnection()) {
            connect(socket, &QTcpSocket::disconnected, socket, &QObject::deleteLater);
            connect(socket, &QTcpSocket::readyRead, this, [this, socket] { read(*socket); });
        }
    });
    // Whoever began it has to hear of a failure.
    QMetaObject::invokeMethod(
        this, [this] { start(); }, Qt::QueuedConnection);
}

void SocialLogin::start()
{
    // Without a port given the system picks a free one, so the answer address can be built only
    // after listening has begun.
    if (!m_server.listen(QHostAddress::LocalHost)) {
        emit failed(Enum::FACEBOOK_LOGIN_FAILED);
        return;
    }
    m_answerAddress = u"http://127.0.0.1:%1/"_s.arg(m_server.serverPort());
    const QByteArray challenge = QCryptographicHash::hash(m_verifier.toLatin1(), QCryptographicHash::Sha256);
    // Starts from the query the page already has, so its own parameters survive.
    QUrlQuery query(m_page);
    query.addQueryItem(u"response_type"_s, u"code"_s);
    query.addQueryItem(u"redirect_uri"_s, m_answerAddress);
    query.addQueryItem(u"state"_s, m_state);
    query.addQueryItem(u"code_challenge"_s, toText(challenge));
    query.addQueryItem(u"code_challenge_method"_s, u"S256"_s);
    // Kept with all parameters, so that showPageAgain repeats the same request with the same state
    // and challenge.
    m_page.setQuery(query);
    IScreenServices::instance().openAddress(m_page);
}

bool SocialLogin::showPageAgain() const
{
    if (!m_server.isListening())
        return false;
    IScreenServices::instance().openAddress(m_page);
    return true;
}

void SocialLogin::read(QTcpSocket &socket)
{
    // peek leaves the bytes in place: a header that comes in pieces is seen whole at a later
    // readyRead. One that fills 16384 bytes without its closing blank line is cut off.
    const QByteArray request = socket.peek(MaxRequestSize);
    if (!request.contains("\r\n\r\n")) {
        if (request.size() == MaxRequestSize)
            socket.abort();
        return;
    }
    socket.readAll();
    // From "GET /?code=a&state=b HTTP/1.1" the second word is the address. value(1) gives an empty
    // one if the line has a single word.
    const QList<QByteArray> words = request.left(request.indexOf('\r')).split(' ');
    const QUrl address = QUrl::fromEncoded(words.value(1));
    const QUrlQuery answer(address);
    // Browsers also ask for the page's icon. The first answer is the only one, whatever connections are open.
    if (!m_server.isListening() || words[0] != "GET" || address.path() != "/"_L1 ||
        !answer.hasQueryItem(u"state"_s))
        return reply(socket, "404 Not Found", {});
    // Stops new connections but leaves this socket open for the reply. From here on other requests
    // get 404 and showPageAgain returns false.
    m_server.close();
    reply(socket, "200 OK", getText(u"Login.BackToApp"_s));
    // Whoever hears of it may delete the log-in, and this connection with it.
    QMetaObject::invokeMethod(
        this, [this, answer] { finish(answer); }, Qt::QueuedConnection);
}

void SocialLogin::finish(const QUrlQuery &answer)
{
    m_code = answer.queryItemValue(u"code"_s, QUrl::FullyDecoded);
    // Another page that guesses the port must not log the student in to an account of its own choice.
    const bool isAnswer = answer.queryItemValue(u"state"_s) == m_state;
    // A code counts only with the right state. access_denied is OAuth's word for a student who
    // refused, which is reported as cancelled; a wrong state, a missing code or another error is a
    // failure.
    if (isAnswer && !m_code.isEmpty())
        emit succeeded();
    else if (isAnswer && answer.queryItemValue(u"error"_s) == "access_denied"_L1)
        emit failed(Enum::FACEBOOK_LOGIN_CANCELED);
    else
        emit failed(Enum::FACEBOOK_LOGIN_FAILED);
}

#include "moc_SocialLogin.cpp"
