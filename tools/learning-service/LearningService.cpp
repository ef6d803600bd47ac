#include "LearningService.h"

#include "DateUtil.h"
#include "DemoStudent.h"
#include "Enum.h"
#include "FileUtil.h"
#include "RequestHandler.h"
#include "ServiceCourses.h"
#include "ServiceMedia.h"
#include "SoapMessage.h"
#include "Xml.h"

#include <QDeadlineTimer>
#include <QFileInfo>
#include <QHttpServerRequest>
#include <QHttpServerResponder>
#include <QMimeDatabase>
#include <QTcpServer>
#include <QTcpSocket>
#include <QTimer>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;
using StatusCode = QHttpServerResponder::StatusCode;

namespace {

const QString AssetsFolder = QStringLiteral(ASSETS_DIR);
const QString ServicePath = u"/Service.asmx"_s;
const QByteArray XmlType = "text/xml; charset=utf-8";
const QByteArray SessionCookie = "session=";
/// So long a poll for a vote may wait.
constexpr std::chrono::seconds PollTime = 20s;

QByteArray httpReply(const QByteArray &body)
{
    return "HTTP/1.1 200 OK\r\nContent-Type: " + XmlType +
           "\r\nContent-Length: " + QByteArray::number(body.size()) + "\r\n\r\n" + body;
}

void writeSlowly(QTcpSocket *socket, const QByteArray &reply)
{
    auto *timer = new QTimer(socket);
    QObject::connect(timer, &QTimer::timeout, socket, [socket, timer, reply, sent = 0]() mutable {
        socket->write(reply.mid(sent, 1));
        if (++sent == reply.size())
            timer->deleteLater();
    });
    timer->start(1000);
}

/// The same element with its attributes in another order.
void turnAttributes(pugi::xml_node element)
{
    for (pugi::xml_attribute last = element.last_attribute(), next; last; last = next) {
        next = last.previous_attribute();
        element.append_copy(last);
        element.remove_attribute(last);
    }
    for (const pugi::xml_node child : Xml::Elements(element))
        turnAttributes(child);
}

/// As every server tells it: devices may have a wrong clock.
QByteArray date()
{
    return QLocale::c().toString(DateUtil::now().toUTC(), u"ddd, dd MMM yyyy HH:mm:ss 'GMT'"_s).toLatin1();
}

/// Another form of the same result: with another name, in another order, without a time stamp, and with an
/// element of a later version.
void vary(pugi::xml_node answer)
{
    // A result without any element has nothing but its time stamp to tell it from a page of the network.
    if (qstrcmp(answer.name(), "ResultList") != 0 || !answer.first_child())
        return;
    answer.set_name("Response");
    answer.remove_attribute("DataFileTimestamp");
    turnAttributes(answer);
    const pugi::xml_node first = answer.prepend_child("SomethingNew");
    while (first.next_sibling())
        answer.prepend_move(first.next_sibling());
}

} // namespace

LearningService::LearningService(const QString &dataFolder, QObject *parent)
    : QAbstractHttpServer(parent),
      m_catalogue(catalogue(dataFolder)),
      m_pictures(AssetsFolder),
      m_book(m_catalogue, m_pictures),
      m_accounts(dataFolder + u"/accounts"_s),
      m_questionnaires(m_catalogue, dataFolder),
      m_votes(m_catalogue, dataFolder + u"/voting"_s)
{
    m_accounts.sendPassword = [this](const QString &login, const QString &password) {
        emit passwordSent(login, password);
    };
    m_accounts.askNetwork = [this](const pugi::xml_node &login) { return m_network.redeem(login); };
    if (m_accounts.isEmpty())
        addDemoAccounts();
}

ServiceCatalogue LearningService::catalogue(const QString &dataFolder)
{
    return ServiceCatalogue({AssetsFolder + u"/demo"_s, dataFolder + u"/school"_s});
}

void LearningService::addDemoAccounts()
{
    const QDateTime now = DateUtil::now();
    for (const QString &name : m_catalogue.demoAccounts()) {
        const pugi::xml_node kind = m_catalogue.element(name);
        const QString firstname = Xml::text(kind, "Firstname");
        const QString lastname = Xml::text(kind, "Lastname");
        // Candidates of the pretest have no other log-in and no password.
        const QString birthday = Xml::text(kind, "Birthday");
        const QString login = birthday.isEmpty() ? name : firstname + u'.' + lastname + u'.' + birthday;
        const bool hasLearnt = Xml::flag(kind, "HasLearnt");
        ServiceAccount *student =
            m_accounts.add(login, birthday.isEmpty() ? name : u""_s, firstname, lastname,
                           hasLearnt ? now.addDays(-DemoStudent::Days) : now, name);
        if (student && hasLearnt)
            DemoStudent(m_catalogue, *student).learn();
        if (student && Xml::flag(kind, "HasTakenDriverExam"))
            DemoStudent(m_catalogue, *student).takeDriverExam();
    }
}

bool LearningService::start(quint16 port)
{
    return !m_catalogue.questionIds().isEmpty() && !m_accounts.isEmpty() &&
           listen(QHostAddress::LocalHost, port) != 0;
}

void LearningService::drawPicturesAhead()
{
    auto *timer = new QTimer(this);
    connect(timer, &QTimer::timeout, this, [this, timer, names = m_catalogue.pictureNames()]() mutable {
        if (names.isEmpty())
            timer->deleteLater();
        else
            m_pictures.picture(ServicePictures::QuestionFolder + names.takeFirst());
    });
    timer->start(0);
}

void LearningService::offerRecordings()
{
    pugi::xml_node settings = m_catalogue.element(u"SettingList"_s);
    for (const QString &key : {u"URL.Audio"_s, u"URL.AudioForeignLanguage"_s}) {
        pugi::xml_node setting = settings.append_child("Setting");
        Xml::setAttribute(setting, "Key", key);
        Xml::setAttribute(setting, "Value", u"{service}/"_s + ServiceMedia::Recordings);
    }
}

QString LearningService::address() const
{
    return u"http://127.0.0.1:%1"_s.arg(servers().constFirst()->serverPort());
}

QString LearningService::descriptionAddress() const
{
    return address() + ServicePath + u"?WSDL"_s;
}

QString LearningService::questionnaireAddress() const
{
    return address() + ServiceQuestionnaires::Path + u"?WSDL"_s;
}

QString LearningService::votingAddress() const
{
    return address() + ServiceVotes::Path + u"?singleWSDL"_s;
}

QString LearningService::votingPictures() const
{
    return address() + u'/' + ServiceVotes::Pictures;
}

QString LearningService::networkAddress() const
{
    return address() + u'/' + SocialNetwork::Folder.chopped(1);
}

void LearningService::setFailure(Failure failure, int times)
{
    m_failure = failure;
    m_failuresLeft = times;
}

LearningService::Failure LearningService::nextFailure()
{
    if (m_failuresLeft == 0)
        return Failure::None;
    if (m_failuresLeft > 0)
        --m_failuresLeft;
    return m_failure;
}

bool LearningService::handleRequest(const QHttpServerRequest &request, QTcpSocket *socket)
{
    const QString path = request.url().path();
    if (path.startsWith(u'/' + ServiceCourses::Folder))
        return answerCourse(request, socket);
    if (path.startsWith(u'/' + SocialNetwork::Folder))
        return answerNetwork(request, socket);
    if (path == ServiceQuestionnaires::Path) {
        answerSchool(request, socket, ServiceQuestionnaires::description(address() + path),
                     [this, key = request.value("Idempotency-Key")](const QByteArray &call, bool &waits) {
                         waits = false;
                         return m_questionnaires.answer(call, key);
                     });
        return true;
    }
    if (path == ServiceVotes::Path) {
        answerSchool(request, socket, ServiceVotes::description(address() + path),
                     [this](const QByteArray &call, bool &waits) { return m_votes.answer(call, waits); });
        return true;
    }
    if (path != ServicePath)
        return answerFile(request, socket);
    if (request.method() == QHttpServerRequest::Method::Post)
        answerCall(request, socket);
    else
        makeResponder(request, socket)
            .write(SoapMessage::description(address() + ServicePath, m_varies), XmlType);
    return true;
}

void LearningService::missingHandler(const QHttpServerRequest &request, QTcpSocket *socket)
{
    makeResponder(request, socket).write(StatusCode::NotFound);
}

/// The newest of the news is always from yesterday. Their dates stay the same for a day: the app knows an
/// article by its date and title.
QByteArray LearningService::news() const
{
    pugi::xml_document feed;
    feed.append_copy(m_catalogue.element(u"News"_s));
    QDateTime date(DateUtil::now().date(), QTime(8, 0));
    for (pugi::xml_node item : feed.document_element()) {
        date = date.addDays(-1);
        const QString text = m_varies
                                 ? QLocale::c().toString(date.toUTC(), u"ddd, dd MMM yyyy HH:mm:ss 'GMT'"_s)
                                 : date.toString(Qt::RFC2822Date);
        item.append_child("pubDate").text().set(text.toUtf8().constData());
        if (pugi::xml_node image = item.child("image"))
            image.text().set(QUrl::toPercentEncoding(address() + u'/' + ServicePictures::QuestionFolder +
                                                     Xml::content(image))
                                 .constData());
    }
    return Xml::toBytes(feed.document_element());
}

QByteArray LearningService::votingPictureList()
{
    pugi::xml_document list;
    pugi::xml_node images = list.append_child("Images");
    const QStringList names = m_votes.pictureNames();
    for (const QString &name : names) {
        pugi::xml_node image = images.append_child("Image");
        Xml::setAttribute(image, "name", name);
        Xml::setAttribute(image, "fileSize",
                          QString::number(m_pictures.picture(ServiceVotes::Pictures + name).size()));
    }
    return Xml::toBytes(images);
}

QByteArray LearningService::file(const QString &path)
{
    if (path == ServiceVotes::Pictures + "image.xml"_L1)
        return votingPictureList();
    const QString themes = u"themes/Version3/"_s;
    if (path.startsWith(themes))
        return FileUtil::read(FileUtil::join(AssetsFolder + u"/demo/themes"_s, {path.mid(themes.size())}));
    if (path.startsWith(ServiceBook::Folder))
        return m_varies && path.endsWith(".swf"_L1) ? "CWS" : m_book.page(path);
    // Where the app leads students who use another offer.
    if (path.startsWith("visit/"_L1))
        return "<!doctype html><title>Welcome</title><h1>" +
               QFileInfo(path).baseName().toHtmlEscaped().toUtf8() +
               "</h1><p>Here begins what belongs to another offer. Close this page to go back to the "
               "app.</p>";
    if (path.startsWith(ServiceMedia::Films) || path.startsWith(ServiceMedia::ExerciseFilms) ||
        path.startsWith(ServiceMedia::LearningFilms) || path.startsWith(ServiceMedia::Recordings) ||
        path.startsWith(ServiceMedia::Documents))
        return ServiceMedia::file(path);
    return path == "news/transport.xml"_L1 ? news() : m_pictures.picture(path);
}

bool LearningService::answerCourse(const QHttpServerRequest &request, QTcpSocket *socket)
{
    const bool finishes = request.method() == QHttpServerRequest::Method::Post;
    const QByteArray page = ServiceCourses::page(request.url(), finishes, m_catalogue, m_book, m_accounts);
    if (page.isNull())
        return false;
    makeResponder(request, socket).write(page, "text/html; charset=utf-8");
    return true;
}

bool LearningService::answerNetwork(const QHttpServerRequest &request, QTcpSocket *socket)
{
    const SocialNetwork::Answer answer = m_network.visit(request.url());
    if (answer.address.isValid())
        makeResponder(request, socket).write({{"Location", answer.address.toEncoded()}}, StatusCode::Found);
    else if (!answer.page.isNull())
        makeResponder(request, socket).write(answer.page, "text/html; charset=utf-8");
    return answer.address.isValid() || !answer.page.isNull();
}

bool LearningService::answerFile(const QHttpServerRequest &request, QTcpSocket *socket)
{
    // The same machine, but another host for whoever asks.
    const QByteArray newHost = "localhost:" + QByteArray::number(servers().constFirst()->serverPort());
    if (m_varies && request.value("Host") != newHost) {
        const QByteArray target = request.url().toEncoded(QUrl::RemoveScheme | QUrl::RemoveAuthority);
        makeResponder(request, socket)
            .write(QHttpServerResponder::HeaderList{{"Location", "http://" + newHost + target}},
                   StatusCode::Found);
        return true;
    }
    const QString path = request.url().path().mid(1);
    const QByteArray bytes =
        path == ServiceMedia::Stream ? ServiceMedia::streamAddress(request.url(), address()) : file(path);
    if (bytes.isNull())
        return false;
    const QString type = path.startsWith(ServiceBook::Folder)
                             ? u"image/svg+xml"_s
                             : QMimeDatabase().mimeTypeForFile(path, QMimeDatabase::MatchExtension).name();
    ServiceMedia::write(makeResponder(request, socket), request, bytes, type.toLatin1());
    return true;
}

pugi::xml_document LearningService::answer(const QByteArray &envelope, Failure failure, QString &session)
{
    switch (failure) {
    case Failure::LoginInvalid:
        return RequestHandler::error(Enum::DOTNET_LoginInvalid);
    case Failure::LoginLocked:
        return RequestHandler::error(Enum::DOTNET_LoginLocked);
    case Failure::LoginAccessDenied:
        return RequestHandler::error(Enum::DOTNET_LoginAccessDenied);
    case Failure::Unavailable:
        return RequestHandler::error(
            Enum::DOTNET_ServiceUnavailable,
            u"The service is under maintenance. Please try again in a few minutes."_s);
    case Failure::DataObsolete: {
        pugi::xml_document document = RequestHandler::error(Enum::DOTNET_Failed);
        Xml::setAttribute(document.document_element(), "DataObsolete", u"true"_s);
        return document;
    }
    default:
        break;
    }
    const std::optional<SoapMessage::Call> call = SoapMessage::readCall(envelope);
    if (!call)
        return {};
    pugi::xml_document request;
    Xml::parse(request, call->request.toUtf8());
    RequestHandler handler(m_catalogue, m_pictures, m_book, m_accounts, call->login, call->password, session,
                           address(), m_refusesUnknown);
    pugi::xml_document answer = handler.handle(request.document_element());
    session = handler.session();
    if (m_varies)
        vary(answer.document_element());
    if (failure == Failure::NoEntries) {
        for (pugi::xml_node element : answer.document_element()) {
            element.remove_children();
            element.remove_attribute("Data");
        }
    }
    return answer;
}

void LearningService::answerCall(const QHttpServerRequest &request, QTcpSocket *socket)
{
    const Failure failure = nextFailure();
    if (failure == Failure::NoReply)
        return;
    if (failure == Failure::HtmlPage) {
        makeResponder(request, socket)
            .write("<html><body><p>Welcome to our network.<br></body></html>", "text/html");
        return;
    }
    const QString cookies = QString::fromLatin1(request.value("Cookie"));
    QString session = cookies.section(QString::fromLatin1(SessionCookie), 1).section(u';', 0, 0);
    const pugi::xml_document document =
        failure == Failure::Fault ? pugi::xml_document() : answer(request.body(), failure, session);
    if (!document.document_element()) {
        makeResponder(request, socket)
            .write(SoapMessage::fault(u"The request could not be read."_s), XmlType,
                   StatusCode::InternalServerError);
        return;
    }
    const QByteArray body = SoapMessage::answer(document.document_element(), m_varies);
    switch (failure) {
    case Failure::CutReply:
        socket->write(httpReply(body).chopped(body.size() / 2));
        socket->disconnectFromHost();
        break;
    case Failure::SlowReply:
        writeSlowly(socket, httpReply(body));
        break;
    case Failure::StoredNoReply:
        socket->disconnectFromHost();
        break;
    default:
        using Headers = QHttpServerResponder::HeaderList;
        auto responder = makeResponder(request, socket);
        if (session.isEmpty())
            responder.write(body, Headers{{"Content-Type", XmlType}, {"Date", date()}});
        else
            responder.write(body, Headers{{"Content-Type", XmlType},
                                          {"Date", date()},
                                          {"Set-Cookie", SessionCookie + session.toLatin1() + "; HttpOnly"}});
    }
}

void LearningService::answerSchool(const QHttpServerRequest &request, QTcpSocket *socket,
                                   const QByteArray &description, const SchoolAnswer &answer)
{
    if (request.method() != QHttpServerRequest::Method::Post) {
        makeResponder(request, socket).write(description, XmlType);
        return;
    }
    const Failure failure = nextFailure();
    if (failure == Failure::NoReply)
        return;
    const QByteArray call = request.body();
    bool waits = true;
    const QByteArray first = failure == Failure::None ? answer(call, waits) : QByteArray();
    if (first.isNull()) {
        makeResponder(request, socket)
            .write(SoapMessage::fault(u"The request could not be read."_s), XmlType,
                   StatusCode::InternalServerError);
        return;
    }
    if (!waits) {
        makeResponder(request, socket).write(first, XmlType);
        return;
    }
    // The app asks again at once, so it is the service that sets the pace.
    auto *timer = new QTimer(socket);
    connect(timer, &QTimer::timeout, socket,
            [socket, timer, call, answer, deadline = QDeadlineTimer(PollTime)] {
                bool waits = !deadline.hasExpired();
                const QByteArray reply = answer(call, waits);
                if (waits)
                    return;
                timer->deleteLater();
                timer->stop();
                if (socket->state() == QAbstractSocket::ConnectedState)
                    socket->write(httpReply(reply));
            });
    timer->start(100ms);
}

#include "moc_LearningService.cpp"
