#pragma once

#include "ServiceAccounts.h"
#include "ServiceBook.h"
#include "ServicePictures.h"
#include "ServiceQuestionnaires.h"
#include "ServiceVotes.h"
#include "SocialNetwork.h"

#include <QAbstractHttpServer>

#include <functional>

/// The learning service for one machine: it answers the app on the loopback address and keeps what students
/// do in a folder of its own.
class LearningService : public QAbstractHttpServer
{
    Q_OBJECT

public:
    /// Ways in which answers to requests go wrong on purpose.
    enum class Failure {
        None,
        LoginInvalid,
        LoginLocked,
        LoginAccessDenied,
        Unavailable,   ///< a message instead of the answer
        DataObsolete,  ///< the app is told that what it holds is outdated
        Fault,         ///< a SOAP fault
        HtmlPage,      ///< a web page, as of a hotel's network
        CutReply,      ///< the connection ends in the middle of the answer
        SlowReply,     ///< one byte a second
        NoReply,       ///< the connection stays open and silent
        StoredNoReply, ///< what came is stored, then the connection ends without an answer
        NoEntries,     ///< a good answer, but its lists have nothing in them
    };
    Q_ENUM(Failure)

    /// The demo account that has learnt for some weeks. The login is its password too.
    static constexpr QLatin1String DemoLogin{"demo"};
    /// The one that has not accepted the terms yet.
    static constexpr QLatin1String NewLogin{"new"};

    /// Uses the accounts of the folder. A new folder gets the demo accounts.
    explicit LearningService(const QString &dataFolder, QObject *parent = nullptr);

    /// What the service teaches with this folder.
    static ServiceCatalogue catalogue(const QString &dataFolder);

    /// Listens on the port, or on any free one for 0; false when that is not possible.
    bool start(quint16 port = 0);

    /// Draws the pictures of the questions while nobody asks for anything: together they take a while.
    void drawPicturesAhead();

    /// Has recordings of some questions, so that the app can read them aloud.
    void offerRecordings();

    /// Where the app finds the service description.
    QString descriptionAddress() const;
    /// The same for the questionnaires about the training.
    QString questionnaireAddress() const;
    /// The same for the votes in class, and where their pictures are.
    QString votingAddress() const;
    QString votingPictures() const;

    /// Where the pages of the social network are.
    QString networkAddress() const;

    /// The instructor's side of the votes.
    ServiceVotes &votes() { return m_votes; }
    /// What the students think of their training.
    const ServiceQuestionnaires &questionnaires() const { return m_questionnaires; }

    /// Null when there is none.
    ServiceAccount *account(const QString &login) { return m_accounts.find(login); }

    /// Lets answers fail: the next ones, as many as given, or all from now on.
    void setFailure(Failure failure, int times = -1);

    /// Answers as another honest service might: results have another name and order and no time stamp,
    /// requests and answers travel as documents, files have moved, textbooks have Flash files, dates name
    /// their zone.
    void setVaries(bool varies) { m_varies = varies; }

    /// Refuses requests with something that nobody keeps. Otherwise that is only logged.
    void setRefusesUnknown(bool refusesUnknown) { m_refusesUnknown = refusesUnknown; }

signals:
    /// A student has forgotten the password and gets this one, which a real service would mail.
    void passwordSent(const QString &login, const QString &password);

protected:
    bool handleRequest(const QHttpServerRequest &request, QTcpSocket *socket) override;
    void missingHandler(const QHttpServerRequest &request, QTcpSocket *socket) override;

private:
    void addDemoAccounts();
    QString address() const;
    Failure nextFailure();
    /// The session is that of a visitor, who may get one now.
    pugi::xml_document answer(const QByteArray &envelope, Failure failure, QString &session);
    void answerCall(const QHttpServerRequest &request, QTcpSocket *socket);
    /// The answer to a call; null for none that the service knows. `waits` tells whether it may wait for
    /// something to happen, and is true while it does.
    using SchoolAnswer = std::function<QByteArray(const QByteArray &call, bool &waits)>;
    /// For the school's further services.
    void answerSchool(const QHttpServerRequest &request, QTcpSocket *socket, const QByteArray &description,
                      const SchoolAnswer &answer);
    QByteArray news() const;
    QByteArray votingPictureList();
    QByteArray file(const QString &path);
    bool answerCourse(const QHttpServerRequest &request, QTcpSocket *socket);
    bool answerNetwork(const QHttpServerRequest &request, QTcpSocket *socket);
    bool answerFile(const QHttpServerRequest &request, QTcpSocket *socket);

    ServiceCatalogue m_catalogue;
    ServicePictures m_pictures;
    ServiceBook m_book;
    ServiceAccounts m_accounts;
    ServiceQuestionnaires m_questionnaires;
    ServiceVotes m_votes;
    SocialNetwork m_network;
    Failure m_failure = Failure::None;
    int m_failuresLeft = 0;
    bool m_varies = false;
    bool m_refusesUnknown = false;
};
