#include "ClientVotingManager.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "Credentials.h"
#include "DataProviderBase.h"
#include "DateUtil.h"
#include "ElapsedClock.h"
#include "ElementBase.h"
#include "Enum.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SoapClient.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "StudentTime.h"
#include "VotingParser.h"
#include "VotingType.h"

using namespace Qt::StringLiterals;
using namespace std::chrono;

namespace {

constexpr milliseconds TimeLimit = 45s;
/// The service may hold a poll for as long as nothing happens; after this time the app asks once more.
constexpr milliseconds PollInterval = 30s;

const QString LastAnswered = u"lastAnswered"_s;

/// Several students may use the device, also of different schools.
QString lessonOf(const QString &loginCode)
{
    return QStringList{config().httpVotingServiceUrl(), QString::number(student().accountId()), loginCode}
        .join(u' ');
}

/// The service may have more results than the app knows.
QString errorText(const QString &result)
{
    return getTextOr(u"Error."_s + result, u"Error.InternalServer"_s);
}

} // namespace

ClientVotingManager &ClientVotingManager::instance()
{
    // Never deleted: the network it may still use ends with the application.
    static auto *const manager = new ClientVotingManager;
    return *manager;
}

ClientVotingManager::ClientVotingManager()
{
    connect(&status(), &StatusManager::stateChanged, this, [this](const QString &state) {
        if (state != Enum::STATE_VotingWithBlendedLearning)
            exit();
    });
    connect(&StudentTime::instance(), &StudentTime::ended, this, &ClientVotingManager::reset);
}

void ClientVotingManager::reset()
{
    exit();
    m_service = nullptr;
    // The call may come from one of their own signals.
    for (SoapClient *service : findChildren<SoapClient *>(Qt::FindDirectChildrenOnly))
        service->deleteLater();
    m_lastVotingId = -1;
    m_currentVote = nullptr;
    m_votingEnd.reset();
}

void ClientVotingManager::startListening(const QString &loginCode)
{
    // What is still open asks for another code.
    endPolls();
    m_isListening = true;
    setLoginCode(loginCode.toUpper());
    if (m_lastVotingId == -1)
        m_lastVotingId = answeredVotingId();
    m_images.initialize();
    poll(true);
    connect(&FrameClock::instance(), &FrameClock::frame, this, &ClientVotingManager::pollWhenOverdue,
            Qt::UniqueConnection);
}

void ClientVotingManager::exit()
{
    if (!m_isListening)
        return;
    m_isListening = false;
    disconnect(&FrameClock::instance(), nullptr, this, nullptr);
    endPolls();
    m_currentVote = nullptr;
    // Whoever comes back can still answer it.
    if (m_votingElement)
        m_lastVotingId = -1;
    setVotingElement(nullptr);
    setLoginCode({});
}

void ClientVotingManager::setLoginCode(const QString &loginCode)
{
    m_loginCode = loginCode;
    emit loginCodeChanged();
}

void ClientVotingManager::setVotingElement(const std::shared_ptr<ElementBase> &element)
{
    if (element == m_votingElement)
        return;
    m_votingElement = element;
    if (element)
        m_currentVote = nullptr;
    emit votingElementReceived();
}

QString ClientVotingManager::timer() const
{
    if (!m_votingEnd)
        return u"--"_s;
    const auto left = duration_cast<seconds>(*m_votingEnd - ElapsedClock::now());
    return QString::number(std::max<qint64>(0, left.count()));
}

bool ClientVotingManager::timeout() const
{
    return m_votingEnd && *m_votingEnd <= ElapsedClock::now();
}

// Questions

void ClientVotingManager::endPolls()
{
    // Nobody listens any more. To abort them would break the connection that the next call is about to take.
    for (SoapCall *poll : std::exchange(m_polls, {}))
        poll->disconnect(this);
}

void ClientVotingManager::poll(bool isFirst)
{
    m_lastPoll = ElapsedClock::now();
    SoapCall *poll =
        call(u"ListVoting"_s, {{u"AccountId"_s, qint32(student().accountId())},
                               {u"DeviceGUID"_s, status().credentials().guid()},
                               {u"DrivingSchoolId"_s, qint32(student().drivingSchoolId())},
                               {u"Firstname"_s, student().firstname()},
                               {u"LanguageKey"_s, SessionData::stringTable().activeLanguageKey()},
                               {u"LastVotingId"_s, m_lastVotingId},
                               {u"Lastname"_s, student().lastname()},
                               {u"LogRequest"_s, isFirst},
                               {u"LoginCode"_s, m_loginCode}});
    m_polls.append(poll);
    connect(poll, &SoapCall::finished, this, [this, poll] {
        // An earlier poll can only bring older news now, or none.
        while (m_polls.constFirst() != poll)
            m_polls.takeFirst()->disconnect(this);
        m_polls.removeFirst();
        onListVoting(*poll);
    });
}

void ClientVotingManager::pollWhenOverdue()
{
    if (ElapsedClock::now() - m_lastPoll > PollInterval)
        poll(false);
}

void ClientVotingManager::onListVoting(const SoapCall &call)
{
    if (!call.succeeded())
        return onFault(call);
    const QString result = call.field(u"Result"_s);
    if (result == "Success"_L1) {
        if (!takeOver(call))
            return;
    } else if (result != "NotFound"_L1) {
        exit();
        const bool isCodeWrong = result == "LoginInvalid"_L1 || result == "NotAuthenticated"_L1;
        if (isCodeWrong)
            emit loginCodeRefused();
        return showError(isCodeWrong ? getText(u"Voting.LoginInvalid"_s) : errorText(result));
    }
    // The answer to a poll that took too long comes beside the next poll, which goes on by itself.
    if (m_isListening && m_polls.isEmpty())
        poll(false);
}

/// False when the answer is not to be followed by a poll at once.
bool ClientVotingManager::takeOver(const SoapCall &answer)
{
    const int votingId = answer.field(u"VotingId"_s).toInt();
    if (votingId == m_lastVotingId)
        return true;
    const auto data = Xml::parseShared(answer.field(u"Data"_s).toUtf8());
    if (!data)
        Log4Flex::error(u"The voting element %1 cannot be read"_s.arg(votingId));
    const auto element =
        data ? VotingParser::parseVotingElement(data->document_element(), votingId) : nullptr;
    if (!element) {
        // The service would answer with it again and again.
        m_lastVotingId = votingId;
        return true;
    }
    // Whoever starts a course still needs the code. It can be started again with the same code.
    if (element->type() == VotingType::BlendedLearning) {
        setVotingElement(element);
        exit();
        return false;
    }
    m_lastVotingId = votingId;
    m_votingEnd = ElapsedClock::now() + milliseconds(answer.field(u"RemainingTime"_s).toInt());
    setVotingElement(element);
    return true;
}

// Answers

void ClientVotingManager::sendVote()
{
    // After a second tap there is no question any more, and an empty vote would replace the first.
    if (!m_votingElement)
        return;
    emit saveVote();
    if (!m_currentVote)
        return;
    const QString login = requests().dataProvider()->login();
    SoapCall *vote =
        call(u"SendVote"_s, {{u"Data"_s, m_currentVote->toXMLString()},
                             {u"DrivingSchoolId"_s, qint32(student().drivingSchoolId())},
                             {u"LoginCode"_s, m_loginCode},
                             {u"StudentLogin"_s, login == "$TOKEN$"_L1 ? student().name() : login},
                             {u"StudentName"_s, student().name()},
                             {u"VotingId"_s, m_votingElement->id()}});
    connect(vote, &SoapCall::finished, this,
            [this, vote, question = answeredQuestion()] { onSendVote(*vote, question); });
    setVotingElement(nullptr);
}

QJsonObject ClientVotingManager::answeredQuestion() const
{
    const milliseconds left = m_votingEnd ? *m_votingEnd - ElapsedClock::now() : 0ms;
    return {{u"lesson"_s, lessonOf(m_loginCode)},
            {u"votingId"_s, m_votingElement->id()},
            {u"end"_s, DateUtil::now().toMSecsSinceEpoch() + qint64(left.count())}};
}

/// Whoever starts the app anew in class is not asked again while the question is open; -1 for none.
int ClientVotingManager::answeredVotingId() const
{
    const QJsonObject question = m_store.value(LastAnswered).toObject();
    const bool isOpen = question.value("end"_L1).toInteger() > DateUtil::now().toMSecsSinceEpoch();
    return isOpen && question.value("lesson"_L1) == lessonOf(m_loginCode)
               ? question.value("votingId"_L1).toInt()
               : -1;
}

void ClientVotingManager::onSendVote(const SoapCall &call, const QJsonObject &question)
{
    const QString result = call.field(u"Result"_s);
    if (call.succeeded() && result == "Success"_L1) {
        m_store.setValue(LastAnswered, question);
        m_store.flush();
        return;
    }
    // The question is still without an answer.
    const bool isLast = question.value("votingId"_L1) == m_lastVotingId;
    if (isLast)
        m_lastVotingId = -1;
    if (call.succeeded())
        showError(errorText(result));
    else
        onFault(call);
    if (isLast && m_isListening) {
        // The open poll waits for another question.
        endPolls();
        poll(false);
    }
}

// The service

SoapCall *ClientVotingManager::call(const QString &operation, const QVariantMap &request)
{
    if (!m_service)
        m_service = new SoapClient(QUrl(config().httpVotingServiceUrl()), TimeLimit, this);
    return m_service->call(operation, {request});
}

void ClientVotingManager::onFault(const SoapCall &call)
{
    // A vote may still be on its way with an old service, which therefore stays until log-off. When that
    // fails, it must not end what the student has started since, who has confirmed the same error already.
    if (call.parent() != m_service)
        return;
    m_service = nullptr;
    exit();
    showError(getText(u"Error.VotingServerNotFound"_s));
}

#include "moc_ClientVotingManager.cpp"
