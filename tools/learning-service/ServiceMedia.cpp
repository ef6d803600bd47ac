/*
 * Serves the films and other files of the demo folder, whole or in part, and tells the app where
 * they are. The paths below the service's address are also the paths below that folder, so an
 * address made here leads back to the same file.
 */
#include "ServiceMedia.h"

#include "Enum.h"
#include "FileUtil.h"
#include "Xml.h"

#include <QCryptographicHash>
#include <QDir>
#include <QHttpServerRequest>
#include <QHttpServerResponder>
#include <QRegularExpression>
#include <QUrlQuery>

using namespace Qt::StringLiterals;

namespace {
const QString DemoFolder = QStringLiteral(ASSETS_DIR "/demo");
}

QByteArray ServiceMedia::file(const QString &path)
{
    return FileUtil::read(FileUtil::join(DemoFolder, {path}));
}

// Tries the three film folders in turn, and the first that has the file wins. For the id 12 it
// looks for "films/12.mp4", then "exercises/12.mp4", then "lessons/12.mp4".
QByteArray ServiceMedia::streamAddress(const QUrl &question, const QString &service)
{
    const QString name = QUrlQuery(question).queryItemValue(u"mediaItemLanguageId"_s) + u".mp4"_s;
    for (const QString &path : {Films + name, ExerciseFilms + name, LearningFilms + name}) {
        if (!file(path).isNull())
            return (service + u'/' + path).toUtf8();
    }
    return {};
}

void ServiceMedia::writeCatalogue(pugi::xml_node list, const QString &service, const QString &licenseClasses)
{
    pugi::xml_node group = list.append_child("Group");
    Xml::setAttribute(group, "type", Enum::MEDIACACHE_TYPE_QuestionVideo);
    Xml::setAttribute(group, "quality", u"high"_s);
    const auto names = QDir(DemoFolder + u'/' + Films).entryList({u"*.mp4"_s}, QDir::Files);
    for (const QString &name : names) {
        const QByteArray film = file(Films + name);
        const QByteArray hash = QCryptographicHash::hash(film, QCryptographicHash::Md5).toBase64();
        pugi::xml_node entry = group.append_child("File");
        // The id is the name up to its first dot: "12.mp4" gives "12".
        Xml::setAttribute(entry, "mediaItemLanguageId", name.section(u'.', 0, 0));
        Xml::setAttribute(entry, "url", service + u'/' + Films + name);
        Xml::setAttribute(entry, "hash", QString::fromLatin1(hash));
        Xml::setAttribute(entry, "size", QString::number(film.size()));
        Xml::setAttribute(entry, "licenseClasses", licenseClasses);
    }
}

void ServiceMedia::write(QHttpServerResponder &&responder, const QHttpServerRequest &request,
                         const QByteArray &bytes, const QByteArray &type)
{
    // Understands one range with a start, such as "bytes=200-" or "bytes=200-499". Other forms,
    // such as "bytes=-500" or several ranges, get the whole file.
    static const QRegularExpression wanted(u"^bytes=(\\d+)-(\\d*)$"_s);
    const auto range = wanted.match(QString::fromLatin1(request.value("Range")));
    const qsizetype first = range.captured(1).toLongLong();
    // A start at or behind the end also gets the whole file, so an empty file never reaches the
    // arithmetic below.
    if (!range.hasMatch() || first >= bytes.size())
        return responder.write(bytes, {{"Content-Type", type}, {"Accept-Ranges", "bytes"}});
    const qsizetype end = range.captured(2).isEmpty() ? bytes.size() - 1 : range.captured(2).toLongLong();
    // Both ends are inclusive. Of 1000 bytes, "bytes=900-5000" gives 900 to 999, which is 100
    // bytes and "bytes 900-999/1000".
    const qsizetype last = std::min(end, bytes.size() - 1);
    const QByteArray part = "bytes " + QByteArray::number(first) + '-' + QByteArray::number(last) + '/' +
                            QByteArray::number(bytes.size());
    responder.write(bytes.mid(first, last - first + 1), {{"Content-Type", type}, {"Content-Range", part}},
                    QHttpServerResponder::StatusCode::PartialContent);
}
