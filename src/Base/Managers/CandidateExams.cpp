#include "CandidateExams.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "FileUtil.h"
#include "FrameClock.h"
#include "GetText.h"
#include "HttpServiceDataProvider.h"
#include "IKeychain.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "PracticeData.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Student.h"
#include "Xml.h"

#include <QJsonDocument>

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

// What is kept of a session
constexpr QLatin1String Login{"login"};
constexpr QLatin1String HashedPassword{"hashedPassword"};
constexpr QLatin1String Cookies{"cookies"};
constexpr QLatin1String DataFileTimestamp{"dataFileTimestamp"};
constexpr QLatin1String Languages{"languages"};
constexpr QLatin1String LicenseClasses{"licenseClasses"};
/// The service has not taken the exam.
constexpr QLatin1String IsRefused{"isRefused"};

/// Whose sessions may lie in the keychain, which has no list of them.
constexpr QLatin1String KeptSessions{"keptSessions"};

QString entryOf(const QString &candidate)
{
    return edition().title + "-candidate-"_L1 + candidate;
}

QList<UnsentChange> examsOf(const QString &candidate)
{
    return UnsentChanges::instance().list(candidate, UnsentChanges::PRACTICE);
}

/// To hand an exam on, nobody has to know its questions.
class NoMaterial : public QuestionMaterial
{
public:
    std::shared_ptr<QuestionBase> findQuestion(int, qint64) const override { return nullptr; }
    std::shared_ptr<const ExamModel> findExamModel(double) const override { return nullptr; }
};

QString resultsOf(const UnsentChange &run)
{
    static const NoMaterial material;
    const pugi::xml_document stored = run.document();
    pugi::xml_document document;
    pugi::xml_node results = document.append_child("Results");
    PracticeData::fromXML(stored.document_element(), material)->toXML(results, true);
    return Xml::toString(results);
}

} // namespace

void CandidateExams::startup(IKeychain &keychain)
{
    m_keychain = &keychain;
    requests().follow(RequestEvent::SAVED_ANSWERS, this, [this](const RequestEvent &) { onSaved(); });
    const QStringList candidates = UnsentChanges::instance().accounts(UnsentChanges::PRACTICE);
    m_unreadCount = candidates.size();
    for (const QString &candidate : candidates) {
        keychain.read(entryOf(candidate),
                      [guard = QPointer(this), candidate](const std::optional<QByteArray> &session) {
                          if (guard)
                              guard->onRead(candidate, session);
                      });
    }
    // The keychain may have been locked since their exams were sent.
    writeAll();
}

void CandidateExams::onSaved()
{
    const QString candidate = student().accountKey();
    // Other parts of the exam may follow, and the service may have sent another cookie.
    if (!examsOf(candidate).isEmpty())
        keepSession();
    else if (m_sessions.remove(candidate))
        write(candidate);
}

void CandidateExams::onRead(const QString &candidate, const std::optional<QByteArray> &session)
{
    m_isLocked = !session;
    if (session && !session->isEmpty())
        m_sessions.insert(candidate, QJsonDocument::fromJson(*session).object());
    if (--m_unreadCount > 0)
        return;
    // The keychain may have waited to be unlocked, and somebody have begun meanwhile.
    if (!student().isDataLoaded())
        tellOfLostExams();
    send();
}

void CandidateExams::tellOfLostExams() const
{
    int count = 0;
    for (const QString &candidate : UnsentChanges::instance().accounts(UnsentChanges::PRACTICE)) {
        const auto session = m_sessions.constFind(candidate);
        if (session == m_sessions.cend() || session->contains(IsRefused))
            ++count;
    }
    if (count == 0)
        return;
    const QString folder =
        FileUtil::join(FileUtil::applicationStorageDirectory(), {QString(UnsentChanges::PRACTICE)});
    const QString reason = m_isLocked ? u"ExamTerminal.KeyringLocked"_s : u"ExamTerminal.NotSent"_s;
    showMessage(getText(reason, QString::number(count)) + u'\n' + folder);
}

void CandidateExams::keepSession()
{
    // A hosting page keeps its sessions itself.
    const auto *provider = qobject_cast<HttpServiceDataProvider *>(requests().dataProvider());
    if (!m_keychain || !provider || !student().isDataLoaded())
        return;
    const QString candidate = student().accountKey();
    const QJsonObject session{{Login, provider->login()},
                              {HashedPassword, provider->hashedPassword()},
                              {Cookies, QString::fromLatin1(provider->cookies())},
                              {DataFileTimestamp, SessionData::dataFileTimestamp()},
                              {Languages, Request::demoLanguages},
                              {LicenseClasses, Request::demoLicenseClasses}};
    if (m_sessions.value(candidate) == session)
        return;
    m_sessions.insert(candidate, session);
    write(candidate);
}

void CandidateExams::write(const QString &candidate)
{
    setKept(candidate, true);
    writeAll();
}

void CandidateExams::writeAll()
{
    // The keychain may have locked itself, and no candidate knows its password. The next change tries again.
    m_keychain->whenOpen([guard = QPointer(this)] {
        if (!guard)
            return;
        for (const QString &candidate : guard->m_store.value(KeptSessions).toObject().keys())
            guard->writeNow(candidate);
    });
}

void CandidateExams::writeNow(const QString &candidate)
{
    const QJsonObject session = m_sessions.value(candidate);
    const bool isOver = session.isEmpty();
    // What the keychain has not told yet may still be needed.
    if (isOver && !examsOf(candidate).isEmpty())
        return;
    m_keychain->write(entryOf(candidate),
                      isOver ? QByteArray() : QJsonDocument(session).toJson(QJsonDocument::Compact),
                      [guard = QPointer(this), candidate, isOver](bool isDone) {
                          if (guard && isDone && isOver && !guard->m_sessions.contains(candidate))
                              guard->setKept(candidate, false);
                      });
}

void CandidateExams::setKept(const QString &candidate, bool isKept)
{
    QJsonObject sessions = m_store.value(KeptSessions).toObject();
    if (sessions.contains(candidate) == isKept)
        return;
    if (isKept)
        sessions.insert(candidate, true);
    else
        sessions.remove(candidate);
    m_store.setValue(KeptSessions, sessions);
    m_store.flush();
}

void CandidateExams::forget(const QString &candidate)
{
    if (m_sessions.remove(candidate))
        write(candidate);
    // What cannot be read is still an exam.
    if (!UnsentChanges::instance().accounts(UnsentChanges::PRACTICE).contains(candidate))
        UnsentChanges::instance().removeAccount(candidate);
}

void CandidateExams::receiveNextCandidate()
{
    const QString candidate = student().accountKey();
    // Whoever has looked at the answers may have left more than the exam.
    if (!examsOf(candidate).isEmpty())
        keepSession();
    status().logOff();
    // What has failed was the last candidate's.
    status().resetLastError();
    if (examsOf(candidate).isEmpty())
        forget(candidate);
    send();
}

void CandidateExams::send()
{
    const bool isSending = !m_queue.isEmpty();
    const QString present = student().isDataLoaded() ? student().accountKey() : QString();
    for (const QString &candidate : m_sessions.keys()) {
        if (candidate == present)
            continue;
        const bool isQueued = std::ranges::any_of(
            m_queue, [&candidate](const Exam &exam) { return exam.candidate == candidate; });
        if (isQueued)
            continue;
        for (const UnsentChange &run : examsOf(candidate))
            m_queue.append({candidate, run});
    }
    if (!isSending)
        sendNext();
}

void CandidateExams::sendNext()
{
    if (!m_queue.isEmpty())
        sendFirst(false);
}

void CandidateExams::sendFirst(bool withStudentData)
{
    const Exam &exam = m_queue.first();
    const QJsonObject session = m_sessions.value(exam.candidate);
    const auto kept = [&session](QLatin1String name) {
        const QString text = session.value(name).toString();
        return text.isEmpty() ? QString() : text;
    };
    Request request({});
    if (withStudentData) {
        request.addStudentDataRequests();
        request.sendData().Languages = kept(Languages);
        request.sendData().LicenseClasses = kept(LicenseClasses);
    }
    request.sendData().Result = resultsOf(exam.run);
    request.sendData().DataFileTimestamp = kept(DataFileTimestamp);
    request.getData().StudentData = true;

    auto *provider = new HttpServiceDataProvider(QUrl(config().httpServiceUrl()));
    provider->setParent(this);
    provider->initialize(kept(Login), kept(HashedPassword), false, {});
    provider->setCookies(kept(Cookies).toLatin1());
    connect(provider, &DataProviderBase::responseReceived, this, [=, this](const auto &response) {
        provider->deleteLater();
        onAnswer(response->document_element(), withStudentData);
    });
    connect(provider, &DataProviderBase::failed, this, [=, this] {
        provider->deleteLater();
        waitForService();
    });
    provider->processRequest(request);
}

void CandidateExams::onAnswer(const pugi::xml_node &answer, bool isRepeated)
{
    const Exam exam = m_queue.first();
    if (answer.attribute("DataObsolete") && !isRepeated)
        return sendFirst(true);
    if (Xml::localName(answer) == "ErrorResponse"_L1) {
        const int code = Xml::integer(answer, "ResultCode");
        if (code == Enum::DOTNET_ServiceUnavailable || code == Enum::DOTNET_ENetTimeOut)
            return waitForService();
        Log4Flex::error(u"The service refuses the exam of an earlier candidate: %1"_s.arg(code));
        m_sessions[exam.candidate].insert(IsRefused, true);
        write(exam.candidate);
    } else if (RequestQueue::isResult(answer)) {
        UnsentChanges::instance().confirm(exam.candidate, UnsentChanges::PRACTICE, {exam.run});
        if (examsOf(exam.candidate).isEmpty())
            forget(exam.candidate);
    } else {
        return waitForService();
    }
    m_queue.removeFirst();
    sendNext();
}

void CandidateExams::waitForService()
{
    m_queue.clear();
    if (std::exchange(m_isWaiting, true))
        return;
    FrameClock::instance().callInSeconds(retrySeconds, this, [this] {
        m_isWaiting = false;
        send();
    });
}

#include "moc_CandidateExams.cpp"
