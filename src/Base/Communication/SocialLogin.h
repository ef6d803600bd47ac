#pragma once

#include <QTcpServer>
#include <QUrl>

class QUrlQuery;

/// One log-in at the social network. The student confirms it on the network's page in the browser, which then
/// leads to a port of this device with a code. Only the learning service can learn from the code who the
/// student is: it works once, and only together with a secret that has never left the app before.
class SocialLogin : public QObject
{
    Q_OBJECT

public:
    /// Opens the page. Deleting the log-in ends it without a signal.
    explicit SocialLogin(const QUrl &page, QObject *parent);

    /// Opens the page once more, which the student may have closed. False when there has been an answer.
    bool showPageAgain() const;

    QString code() const { return m_code; }
    /// The secret that goes with the code.
    QString verifier() const { return m_verifier; }
    /// Where the network has sent the code.
    QString answerAddress() const { return m_answerAddress; }

signals:
    /// There is a code.
    void succeeded();
    /// The code is one of the FACEBOOK_ values of Enum.
    void failed(int errorCode);

private:
    void start();
    void read(QTcpSocket &socket);
    void finish(const QUrlQuery &answer);

    QTcpServer m_server;
    QUrl m_page;
    QString m_verifier;
    QString m_state;
    QString m_answerAddress;
    QString m_code;
};
