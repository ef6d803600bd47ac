#pragma once

#include "AirVotingImageCache.h"
#include "LocalStore.h"

#include <QObject>
#include <QVariantMap>

#include <chrono>
#include <memory>
#include <optional>

class ElementBase;
class SoapCall;
class SoapClient;
class VoteBase;

/// The student's part in the votes of a lesson: asks the voting service for the question that the instructor
/// has opened, counts its time down, and sends the answer. It ends when the student leaves the voting screen
/// and forgets everything at log-off.
class ClientVotingManager : public QObject
{
    Q_OBJECT

public:
    static ClientVotingManager &instance();

    /// Takes part in the votes of the lesson with this code, until there is an error or exit().
    void startListening(const QString &loginCode);
    /// Votes that are on their way arrive nevertheless.
    void exit();

    /// The lesson's code in upper case; null while the student takes part in no lesson.
    const QString &loginCode() const { return m_loginCode; }

    /// The open question; null between two questions.
    const std::shared_ptr<ElementBase> &votingElement() const { return m_votingElement; }
    /// Null takes the question away, when its time is over.
    void setVotingElement(const std::shared_ptr<ElementBase> &element);

    /// Seconds left for the last question, "--" before the first. The last second reads "0", so only
    /// timeout() tells when the time is over.
    QString timer() const;
    bool timeout() const;

    /// Sends the answer to the open question: whoever shows it hands the vote over at saveVote().
    void sendVote();
    /// The last question's vote, which stays here once it is sent.
    const std::shared_ptr<VoteBase> &currentVote() const { return m_currentVote; }
    void setCurrentVote(const std::shared_ptr<VoteBase> &vote) { m_currentVote = vote; }

    /// Brings the questions' pictures onto the device.
    AirVotingImageCache &images() { return m_images; }

signals:
    void loginCodeChanged();
    /// There is no lesson with that code.
    void loginCodeRefused();
    /// There is another question, or none any more.
    void votingElementReceived();
    void saveVote();

private:
    ClientVotingManager();

    void reset();
    void setLoginCode(const QString &loginCode);
    void endPolls();
    void poll(bool isFirst);
    void pollWhenOverdue();
    void onListVoting(const SoapCall &call);
    bool takeOver(const SoapCall &answer);
    /// The open question, as the device keeps it once it is answered.
    QJsonObject answeredQuestion() const;
    int answeredVotingId() const;
    void onSendVote(const SoapCall &call, const QJsonObject &question);
    void onFault(const SoapCall &call);
    SoapCall *call(const QString &operation, const QVariantMap &request);

    AirVotingImageCache m_images;
    /// Made for the first call, and anew after a failure.
    SoapClient *m_service = nullptr;
    QList<SoapCall *> m_polls;
    std::chrono::milliseconds m_lastPoll{};
    bool m_isListening = false;
    QString m_loginCode;
    int m_lastVotingId = -1;
    LocalStore m_store{QStringLiteral("TW-votes")};
    std::shared_ptr<ElementBase> m_votingElement;
    std::shared_ptr<VoteBase> m_currentVote;
    std::optional<std::chrono::milliseconds> m_votingEnd;
};
