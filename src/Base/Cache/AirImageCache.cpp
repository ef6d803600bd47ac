#include "AirImageCache.h"

#include "AirMediaCache.h"
#include "ConfigContainer.h"
#include "EbookManager.h"
#include "Enum.h"
#include "FileDownload.h"
#include "FileUtil.h"
#include "FrameClock.h"
#include "Log4Flex.h"
#include "MD5.h"
#include "MediaCacheContainer.h"
#include "MediaCacheItem.h"
#include "PracticalModule.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
#include "Student.h"

#include <QFileInfo>

#include <algorithm>
#include <stdexcept>

using namespace Qt::StringLiterals;

namespace {

constexpr int Attempts = 4;

/// The folder of the theme's pictures on the device and on the server is the same for every theme.
constexpr auto Theme = "Hell"_L1;

/// Pictures that come with the catalogue are named by the id of their item.
MediaCacheContainer::Item mediaItem(const QString &filename)
{
    return MediaCacheContainer::current().getItem(filename.toLongLong());
}

QString version(double material, double revision)
{
    return StringUtil::fromNumber(material) + u'.' + StringUtil::fromNumber(revision);
}

/// Pictures of others: the last part of an address may stand for several of them.
bool isNamedByAddress(const QString &imageType)
{
    return imageType == Enum::IMAGE_TYPE_News || imageType == Enum::IMAGE_TYPE_DrivingSchoolLogo;
}

/// The names that lead to the picture's file, from application storage or the shipped files.
QStringList namesOf(const QString &filename, const QString &imageType)
{
    const Student &student = SessionData::student();
    const QString program = QString::fromLatin1(ConfigContainer::PROGRAM_VERSION_PATH);
    const QString language = SessionData::stringTable().activeLanguageKey();
    if (imageType == Enum::IMAGE_TYPE_Program)
        return {u"images"_s, program, filename};
    if (imageType == Enum::IMAGE_TYPE_Theme)
        return {u"images"_s, program, Theme, filename};
    if (imageType == Enum::IMAGE_TYPE_BlendedLearning)
        return {u"images"_s, u"blendedlearning"_s, filename};
    if (isNamedByAddress(imageType)) {
        const QString digest = StringUtil::fromArray(MD5::hash(filename));
        return {u"images"_s, imageType == Enum::IMAGE_TYPE_News ? u"news"_s : u"logos"_s,
                digest + FileUtil::extensionOf(filename)};
    }

    const bool professional = imageType.startsWith(u"NV_");
    QStringList names{professional ? u"NVimages"_s : u"images"_s,
                      professional ? version(student.nvqmv(), student.nvqmvRevision())
                                   : version(student.qmv(), student.qmvRevision()),
                      imageType};
    if (imageType.contains(u"BookPage"))
        names += language;
    return names + QStringList{filename};
}

/// The picture's file; null when it has none.
QString picturePath(const QString &filename, const QString &imageType)
{
    if (imageType == Enum::IMAGE_TYPE_MediaCache) {
        const auto item = mediaItem(filename);
        return item ? AirMediaCache::getFile(*item) : QString();
    }
    return FileUtil::find(namesOf(filename, imageType));
}

/// Where the picture is downloaded from; empty when it has no address.
QString addressOf(const QString &filename, const QString &imageType)
{
    static const QHash<QString, QString> imageFolders{
        {Enum::IMAGE_TYPE_Question, u"824x618/"_s},
        {Enum::IMAGE_TYPE_InfoPage, u"360x270/"_s},
        {Enum::IMAGE_TYPE_NV_InfoPage, u"360x270/"_s},
        {Enum::IMAGE_TYPE_SearchImageThumbnail, u"SearchImages/thumb/"_s},
        {Enum::IMAGE_TYPE_SearchImage, u"SearchImages/"_s},
        {Enum::IMAGE_TYPE_PerceptionQuestionThumbnail, u"192x144/"_s},
        {Enum::IMAGE_TYPE_PerceptionQuestion, u"456x342/"_s},
        {Enum::IMAGE_TYPE_PracticalPackage, u"PracticalPackages/"_s},
        {PracticalModule::PictureType, u"PracticalModules/"_s},
    };
    const SettingContainer &settings = SessionData::settings();
    if (imageFolders.contains(imageType))
        return settings.urlImage() + imageFolders[imageType] + filename;
    if (imageType == Enum::IMAGE_TYPE_Program)
        return settings.uriProgram().isNull() ? QString() : settings.uriProgram + filename;
    if (imageType == Enum::IMAGE_TYPE_Theme)
        return settings.uriProgram().isNull() ? QString() : settings.uriProgram + Theme + u'/' + filename;
    if (imageType == Enum::IMAGE_TYPE_BlendedLearning)
        return settings.uriImageBlendedLearning + filename;
    if (imageType == Enum::IMAGE_TYPE_360VideoImage)
        return settings.uriImage360Videos + filename;
    if (isNamedByAddress(imageType))
        return filename;
    if (imageType == Enum::IMAGE_TYPE_MediaCache) {
        const auto item = mediaItem(filename);
        return item ? item->url() : QString();
    }
    // Book pages are named by their keys.
    const EbookManager &books = EbookManager::instance();
    if (imageType == Enum::IMAGE_TYPE_BookPageThumbnail || imageType == Enum::IMAGE_TYPE_NV_BookPageThumbnail)
        return books.getPagePreviewUrl(books.findEbookPageByKey(filename, false));
    if (imageType == Enum::IMAGE_TYPE_BookPage || imageType == Enum::IMAGE_TYPE_NV_BookPage)
        return books.getPageUrl(books.findEbookPageByKey(filename, false));
    throw std::logic_error("Type not implemented!");
}

/// Only the catalogue tells how long a file is.
qint64 sizeOf(const QString &filename, const QString &imageType)
{
    const auto item = imageType == Enum::IMAGE_TYPE_MediaCache ? mediaItem(filename) : nullptr;
    return item ? item->size() : FileDownload::AnyPicture;
}

} // namespace

bool AirImageCache::isImageCached(const QString &filename, const QString &imageType) const
{
    if (imageType == Enum::IMAGE_TYPE_MediaCache) {
        const auto item = mediaItem(filename);
        return item && !MediaCacheContainer::cache().getPath(*item).isEmpty();
    }
    // A device that loses power soon after a download may keep the name of the file without its content.
    const QFileInfo file(picturePath(filename, imageType));
    return file.isFile() && file.size() > 0;
}

QUrl AirImageCache::getImagePath(const QString &filename, const QString &imageType) const
{
    const QString path = picturePath(filename, imageType);
    return path.isNull() ? QUrl() : QUrl::fromLocalFile(path);
}

void AirImageCache::cacheImage(const QString &filename, const QString &imageType, int priority)
{
    if (isImageCached(filename, imageType))
        throw std::logic_error("Image is already cached!");
    // Throws for a type without a place in the web, before anything waits for it.
    addressOf(filename, imageType);
    const auto isSame = [&](const Entry &entry) {
        return entry.filename == filename && entry.imageType == imageType;
    };
    if (m_current && isSame(*m_current))
        return;
    const auto waiting = std::find_if(m_queue.begin(), m_queue.end(), isSame);
    if (waiting != m_queue.end()) {
        if (waiting->priority >= priority)
            return;
        m_queue.erase(waiting);
    }
    m_queue.append({filename, imageType, priority});
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Image '%1' queued for priority '%2'!"_s.arg(filename).arg(priority));
    downloadNext();
}

bool AirImageCache::hasQueuedItem(int priority) const
{
    return std::any_of(m_queue.begin(), m_queue.end(),
                       [&](const Entry &entry) { return entry.priority == priority; });
}

void AirImageCache::reprioritizeQueuedItems(const QString &imageType, int priority)
{
    for (Entry &entry : m_queue) {
        if (entry.imageType == imageType)
            entry.priority = priority;
    }
}

void AirImageCache::downloadNext()
{
    if (m_current || m_queue.isEmpty())
        return;
    // Of equal ones, the first in the queue.
    const auto next = std::max_element(m_queue.begin(), m_queue.end(), [](const Entry &a, const Entry &b) {
        return a.priority < b.priority;
    });
    m_current = *next;
    m_queue.erase(next);

    const auto &[filename, imageType, priority] = *m_current;
    const QString address = addressOf(filename, imageType);
    const QString path = picturePath(filename, imageType);
    if (address.isEmpty() || path.isNull()) {
        // Whoever asked for the picture may not be waiting for it yet.
        FrameClock::instance().callLater(this, [this] { finishEntry(); });
        return;
    }
    if (Log4Flex::isDebugLogEnabled)
        Log4Flex::debug(u"Image '%1' (priority: %2) downloading!"_s.arg(filename).arg(priority));
    auto *download =
        new FileDownload(m_network, QStringList(Attempts, address), path, sizeOf(filename, imageType), this);
    connect(download, &FileDownload::finished, this, [this, download](const QString &error) {
        download->deleteLater();
        if (!error.isEmpty())
            Log4Flex::error(error);
        finishEntry();
    });
}

void AirImageCache::finishEntry()
{
    const Entry entry = *m_current;
    if (entry.imageType == Enum::IMAGE_TYPE_MediaCache)
        MediaCacheContainer::current().updateItemById(entry.filename.toLongLong());
    // Whoever hears of it may ask for the next picture, or for this one again.
    m_current.reset();
    emit imageCached(entry.filename, entry.imageType);
    downloadNext();
}

#include "moc_AirImageCache.cpp"
