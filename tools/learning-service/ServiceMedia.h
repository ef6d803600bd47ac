#pragma once

#include <QByteArray>
#include <QString>

#include <pugixml.hpp>

class QHttpServerRequest;
class QHttpServerResponder;
class QUrl;

/// The school's films and recordings.
class ServiceMedia
{
public:
    /// Where they are, below the service's address.
    static constexpr QLatin1String Films{"films/"};
    /// Those of the practical exercises are only streamed.
    static constexpr QLatin1String ExerciseFilms{"exercises/"};
    /// The learning videos, too.
    static constexpr QLatin1String LearningFilms{"lessons/"};
    static constexpr QLatin1String Recordings{"recordings/"};
    /// The driving schools' papers.
    static constexpr QLatin1String Documents{"documents/"};
    /// Tells the address of a film, which the app asks for before it plays it.
    static constexpr QLatin1String Stream{"stream"};

    ServiceMedia() = delete;

    /// The file at a path below the service's address; null when there is none.
    static QByteArray file(const QString &path);

    /// The answer to a question for a film's address; null when there is no such film.
    static QByteArray streamAddress(const QUrl &question, const QString &service);

    /// Lists the films for those who keep them on their device.
    static void writeCatalogue(pugi::xml_node list, const QString &service, const QString &licenseClasses);

    /// Sends a file, or the part that a player asks for when the student winds on.
    static void write(QHttpServerResponder &&responder, const QHttpServerRequest &request,
                      const QByteArray &bytes, const QByteArray &type);
};
