#pragma once

#include <QByteArrayList>
#include <QMap>
#include <QObject>
#include <QSet>

class Document;
class Request;
struct UnsentChange;

/// Copies of documents on their way to the driving school. They stay on the device until the school has
/// answered, and one request at a time carries those of one document.
class DocumentUploads : public QObject
{
    Q_OBJECT

public:
    static DocumentUploads &instance();

    /// Keeps the files, which are Base64, and sends them. They take the place of earlier ones of that
    /// document.
    void add(const Document &document, const QString &extension, const QString &issueDate,
             const QByteArrayList &files);

    /// The student does not want to send that document any more. What is on its way arrives all the same.
    void takeBack(const Document &document);

    /// Sends what the logged-in student has left.
    void send();

signals:
    /// Not taken: the school does not want them, or they stay on the device for now.
    void finished(const Document &document, bool isTaken);

private:
    DocumentUploads();

    void start(const QString &account, const UnsentChange &change, const QByteArrayList &files);
    void onDone(const Request &request, const Document &document);
    void onFailed(const Request &request, const QString &account, const UnsentChange &change);
    void forget(const QString &account, const UnsentChange &change);
    /// Those of the changes that carry this document.
    void forget(const QString &account, const QList<UnsentChange> &changes, const Document &document);
    void goOn();

    /// By name: what the student has sent since the app started. It needs not be read again.
    QMap<QString, QByteArrayList> m_files;
    /// Names of what the student waits for: the first attempt has a loading screen.
    QSet<QString> m_isWaitedFor;
    /// Names of what the service has not taken since the log-in.
    QSet<QString> m_refused;
    bool m_isBusy = false;
    bool m_hasMore = false;
};
