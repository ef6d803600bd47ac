#pragma once

#include "ServiceCatalogue.h"

/// The voting service of the driving school's lessons: the instructor opens questions for the code of a
/// lesson, also while the service runs, and the students who know the code vote.
class ServiceVotes
{
public:
    struct Vote
    {
        int votingId = 0;
        QString studentLogin;
        QString studentName;
        /// The answer as the app sent it, in XML.
        QString data;
    };

    /// Where the service is, below the learning service's address.
    static constexpr QLatin1String Path{"/Voting.svc"};
    /// Where its pictures are.
    static constexpr QLatin1String Pictures{"voting/"};

    ServiceVotes(const ServiceCatalogue &catalogue, const QString &folder);

    /// The kinds of questions that there are.
    QStringList kinds() const;

    /// Opens a question in the lesson with this code, which begins with it. Without a kind there is only the
    /// lesson. False for an unknown kind, or when it cannot be kept.
    bool open(const QString &code, const QString &kind, int seconds = 60);

    /// What the class has answered in this lesson, as it came in.
    QList<Vote> votes(const QString &code) const;

    static QByteArray description(const QString &address);

    /// The answer to a call; null for none that the service knows. While nothing has happened, a poll that
    /// may wait has no answer yet, and `waits` tells so.
    QByteArray answer(const QByteArray &envelope, bool &waits);

    /// The names of the pictures. The one who draws them knows their size.
    QStringList pictureNames() const;

private:
    pugi::xml_document read(const QString &name) const;
    bool write(const QString &name, const pugi::xml_node &root) const;
    QString keep(const pugi::xml_node &vote);

    const ServiceCatalogue &m_catalogue;
    QString m_folder;
};
