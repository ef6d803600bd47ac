/*
 * Fetches a film's list of files as JSON and picks the link of the widest file of a given quality.
 * findFile covers the screen with the loading display for as long as the call runs; listOf builds
 * the address of such a list.
 */
#include "Vimeo.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QPointer>

#include "ConfigContainer.h"
#include "HttpCall.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "SessionData.h"
#include "StringUtil.h"

#include <utility>

using namespace Qt::StringLiterals;

namespace {

constexpr std::chrono::seconds VimeoTimeLimit(30);

/// Null when no file has the quality. Among files of one width the first wins.
QString widestFile(const QByteArray &list, const QString &quality)
{
    QJsonParseError error;
    const QJsonDocument document = QJsonDocument::fromJson(list, &error);
    if (error.error != QJsonParseError::NoError)
        Log4Flex::error(error.errorString());
    QJsonObject widest;
    // After a parse error the document is empty, so the loop has nothing to run over and the
    // result is a null string.
    for (const QJsonValue &value : document["files"_L1].toArray()) {
        const QJsonObject file = value.toObject();
        if (file.value("quality"_L1).toString() != quality)
            continue;
        // A file without a width neither gives way nor takes another's place.
        const QJsonValue width = file.value("width"_L1);
        const QJsonValue widestWidth = widest.value("width"_L1);
        // The first match is taken whatever its width, later ones only if strictly wider: of 640,
        // 1280 and 1280 the second wins.
        if (widest.isEmpty() ||
            (width.isDouble() && widestWidth.isDouble() && width.toDouble() > widestWidth.toDouble()))
            widest = file;
    }
    return widest.value("link_secure"_L1).toString();
}

} // namespace

void Vimeo::findFile(const QUrl &list, const QString &quality, const QObject *context, Callback callback)
{
    IScreenServices::instance().showLoading();
    // Without a parent: the loading screen must go also when the context does.
    auto *call = HttpCall::get(list, VimeoTimeLimit, nullptr);
    // The call is its own receiver, so the handler runs even without the context. The context is
    // held as a QPointer, which turns null when it is deleted.
    QObject::connect(call, &HttpCall::finished, call,
                     [call, quality, context = QPointer(context), callback = std::move(callback)] {
                         // Comes before any test, so that the loading screen goes on failure too.
                         IScreenServices::instance().hideLoading();
                         const QString link =
                             call->succeeded() ? widestFile(call->body(), quality) : QString();
                         if (context && !link.isEmpty())
                             callback(link);
                     });
}

QUrl Vimeo::listOf(const QString &videoId)
{
    // Encoded so that an id stays one piece of the address: "12/3" becomes "12%2F3".
    const QString id = QString::fromLatin1(QUrl::toPercentEncoding(videoId));
    return QUrl(StringUtil::fill(SessionData::config().httpVimeoApiUrl(), id));
}
