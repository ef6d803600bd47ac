#include "AirVotingImageCache.h"

#include "ConfigContainer.h"
#include "FileDownload.h"
#include "FileUtil.h"
#include "HttpCall.h"
#include "Log4Flex.h"
#include "SessionData.h"
#include "Xml.h"

#include <QFileInfo>

using namespace Qt::StringLiterals;

namespace {

constexpr int Attempts = 4;

QString addressOf(const QString &name)
{
    return SessionData::config().votingImageURL + name;
}

QString pathOf(const QString &name)
{
    return FileUtil::join(FileUtil::applicationStorageDirectory(), {u"voting"_s, name});
}

} // namespace

void AirVotingImageCache::initialize()
{
    if (m_isInitialized)
        return;
    m_isInitialized = true;
    HttpCall *call = HttpCall::get(QUrl(addressOf(u"image.xml"_s)), FileDownload::stallLimit, this);
    connect(call, &HttpCall::finished, this, [this, call] {
        pugi::xml_document list;
        if (!call->succeeded() || !Xml::parse(list, call->body())) {
            Log4Flex::error("Voting - 'image.xml' loading error!");
            return;
        }
        for (const pugi::xml_node image : Xml::Elements(list.document_element()))
            m_images.append({Xml::text(image, "name"), image.attribute("fileSize").as_llong()});
        checkNextImage();
    });
}

QUrl AirVotingImageCache::getImageSource(const QString &name) const
{
    const QString path = pathOf(name);
    return QFileInfo(path).isFile() ? QUrl::fromLocalFile(path) : QUrl(addressOf(name));
}

void AirVotingImageCache::checkNextImage()
{
    while (!m_images.isEmpty()) {
        const VotingImageFile image = m_images.takeLast();
        const QString path = pathOf(image.name);
        const QFileInfo file(path);
        if (path.isNull() || (file.isFile() && file.size() == image.fileSize))
            continue;
        auto *download = new FileDownload(m_network, QStringList(Attempts, addressOf(image.name)), path,
                                          FileDownload::AnyPicture, this);
        connect(download, &FileDownload::finished, this, [this, download, image](const QString &error) {
            if (error.isEmpty() && Log4Flex::isDebugLogEnabled)
                Log4Flex::debug(u"Voting - Image '%1' saved!"_s.arg(image.name));
            download->deleteLater();
            checkNextImage();
        });
        return;
    }
}

#include "moc_AirVotingImageCache.cpp"
