#pragma once

#include <QHash>
#include <QJsonObject>
#include <QObject>
#include <QPointer>

#include "LocalStore.h"
#include "UnsentChanges.h"

class HttpServiceDataProvider;
class IKeychain;

/// What the candidates of an exam terminal have left on the device. Nobody logs in to their sessions again,
/// so each exam is sent with the session in which it was taken, whoever sits there now. The sessions lie in
/// the keychain, like a log-in.
class CandidateExams : public QObject
{
    Q_OBJECT

public:
    /// When the service cannot be reached, the next attempt follows after so many seconds.
    static inline double retrySeconds = 120;

    using QObject::QObject;

    /// Sends what earlier runs of the program have left. Whoever starts the terminal is told of exams that
    /// the service no longer takes.
    void startup(IKeychain &keychain);

    /// From now on the present candidate's exam can be sent without him.
    void keepSession();

    /// Ends the present candidate's session, and sends what is left of it.
    void receiveNextCandidate();

private:
    struct Exam
    {
        QString candidate;
        UnsentChange run;
    };

    void onSaved();
    void onRead(const QString &candidate, const std::optional<QByteArray> &session);
    void tellOfLostExams() const;
    void write(const QString &candidate);
    void writeAll();
    void writeNow(const QString &candidate);
    void setKept(const QString &candidate, bool isKept);
    void forget(const QString &candidate);
    void send();
    void sendNext();
    void sendFirst(bool withStudentData);
    void onAnswer(const pugi::xml_node &answer, bool isRepeated);
    void waitForService();

    IKeychain *m_keychain = nullptr;
    /// By the candidate's key.
    QHash<QString, QJsonObject> m_sessions;
    LocalStore m_store{QStringLiteral("TW-candidates")};
    /// Of how many the keychain has not told yet.
    qsizetype m_unreadCount = 0;
    /// The first one is on its way.
    QList<Exam> m_queue;
    bool m_isWaiting = false;
    bool m_isLocked = false;
};
