#include "ImageCacheManager.h"

#include "Accessors.h"
#include "Edition.h"
#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "FileUtil.h"
#include "ForeignPicture.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IImageCache.h"
#include "IImageElement.h"
#include "IQuestion.h"
#include "IQuestionContainer.h"
#include "IQuestionVariant.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "MediaCacheContainer.h"
#include "PracticeData.h"
#include "PracticeDataContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringUtil.h"
#include "VarnApplication.h"

#include <cmath>

using namespace Qt::StringLiterals;

namespace {

/// Each time without the service, the student hears once that pictures are missing, however many there are.
bool hasReportedMissing = false;

QString fileNameOf(double id)
{
    return StringUtil::fromNumber(id) + u".jpg"_s;
}

void setVisible(QObject *element, bool visible)
{
    if (element)
        element->setProperty("visible", visible);
}

} // namespace

ImageCacheManager &ImageCacheManager::instance()
{
    // Never deleted: screens may still clear their pictures while the app ends.
    static auto *const manager = new ImageCacheManager;
    return *manager;
}

ImageCacheManager::ImageCacheManager()
{
    connect(&status(), &StatusManager::offlineModeChanged, this, [] { hasReportedMissing = false; });
}

void ImageCacheManager::initialize(IImageCache *imageCache)
{
    if (m_imageCache)
        m_imageCache->disconnect(this);
    m_imageCache = imageCache;
    connect(imageCache, &IImageCache::imageCached, this, &ImageCacheManager::onImageCached);
    install(this);
}

// Pictures for controls

void ImageCacheManager::setImageByName(const QString &imageType, const QString &fileName,
                                       IImageElement *control, int priority, QObject *clickArea)
{
    // Whatever the control waited for, it is not wanted any more.
    stopWaiting(control);
    const auto *const object = dynamic_cast<const QObject *>(control);
    const ControlQueueEntry entry{
        control, object ? std::optional(QPointer(const_cast<QObject *>(object))) : std::nullopt, clickArea,
        fileName, imageType};
    const QUrl file = findPicture(fileName, imageType);
    const QString path = file.toLocalFile();
    // An earlier version has stored drawings as they came.
    const bool isUnchecked =
        path.startsWith(FileUtil::applicationStorageDirectory()) && !ForeignPicture::isHarmlessFile(path);
    if (!file.isEmpty() && !isUnchecked)
        return fill(entry);

    setVisible(clickArea, false);
    // The last picture may belong to another question.
    if (control && control->clearOnLoad())
        control->setVisible(false);

    if (isUnchecked) {
        if (control)
            m_controlQueue.append(entry);
        return screen().checkPicture(FileUtil::read(path), this, [=, this](const QByteArray &harmless) {
            if (!harmless.isNull() && FileUtil::replace(path, harmless))
                return onImageCached(fileName, imageType);
            FileUtil::remove(path);
            m_imageCache->cacheImage(fileName, imageType, priority);
        });
    }
    if (status().offlineMode()) {
        const QString message = getText(u"Error.OfflineModeImage"_s, fileName, imageType);
        if (imageType == Enum::IMAGE_TYPE_DrivingSchoolLogo) {
            Log4Flex::error(message);
            fill(entry);
        } else if (imageType == Enum::IMAGE_TYPE_Program || imageType == Enum::IMAGE_TYPE_Theme) {
            // A decoration: nobody needs it.
            Log4Flex::info(message);
        } else if (control && !std::exchange(hasReportedMissing, true)) {
            showError(message);
        }
        return;
    }

    if (control)
        m_controlQueue.append(entry);
    m_imageCache->cacheImage(fileName, imageType, priority);
}

void ImageCacheManager::setImageById(const QString &imageType, double id, IImageElement *control,
                                     int priority, QObject *clickArea)
{
    if (std::isnan(id))
        return;
    if (MediaCacheContainer::current().hasItem(qint64(id)))
        setImageByName(Enum::IMAGE_TYPE_MediaCache, StringUtil::fromNumber(id), control, priority, clickArea);
    else
        setImageByName(imageType, fileNameOf(id), control, priority, clickArea);
}

void ImageCacheManager::setCustomizingGroupLogo(IImageElement *control)
{
    const QString address = settings().customizingGroupLogo;
    if (address.isEmpty())
        return;
    if (VarnApplication::isIOS() && !edition().schoolLogoOnIOS) {
        // The shop's rules allow no foreign logos.
        if (control && status().isBrindleCheckActive())
            control->setSource(u"bkfDecoImage"_s);
        else if (control && status().isTarnwickActive())
            control->setSource(u"twDecoImage"_s);
        return;
    }
    setImageByName(Enum::IMAGE_TYPE_DrivingSchoolLogo, address, control);
}

void ImageCacheManager::clearImage(IImageElement *control, QObject *clickArea)
{
    setVisible(clickArea, false);
    if (control)
        control->setVisible(false);
    stopWaiting(control);
}

void ImageCacheManager::stopWaiting(const IImageElement *control)
{
    m_controlQueue.removeIf([&](const ControlQueueEntry &entry) { return entry.imageControl == control; });
}

void ImageCacheManager::fill(const ControlQueueEntry &entry) const
{
    setVisible(entry.clickArea, true);
    if (!entry.imageControl || (entry.guard && !*entry.guard))
        return;
    QUrl source = findPicture(entry.fileName, entry.type);
    if (source.isEmpty())
        // The control shows what it has for a missing picture.
        source = entry.type == Enum::IMAGE_TYPE_DrivingSchoolLogo
                     ? m_imageCache->getImagePath(programGroupLogo(), Enum::IMAGE_TYPE_Program)
                     : m_imageCache->getImagePath(entry.fileName, entry.type);
    entry.imageControl->setSource(source);
    entry.imageControl->setVisible(true);
}

QUrl ImageCacheManager::findPicture(const QString &fileName, const QString &imageType) const
{
    // The catalogue also knows files of a quality that is not chosen any more.
    if (imageType == Enum::IMAGE_TYPE_MediaCache) {
        if (const QUrl file = MediaCacheContainer::current().getItemUrl(fileName.toLongLong());
            !file.isEmpty())
            return file;
    }
    return m_imageCache->isImageCached(fileName, imageType) ? m_imageCache->getImagePath(fileName, imageType)
                                                            : QUrl();
}

void ImageCacheManager::onImageCached(const QString &fileName, const QString &imageType)
{
    // A control that is filled may ask for its next picture at once.
    QList<ControlQueueEntry> arrived;
    m_controlQueue.removeIf([&](const ControlQueueEntry &entry) {
        const bool isArrived = entry.fileName == fileName && entry.type == imageType;
        if (isArrived)
            arrived.append(entry);
        return isArrived;
    });
    for (const ControlQueueEntry &entry : arrived)
        fill(entry);
    if (!m_imageCache->hasQueuedItem(Enum::IMAGE_PRIORITY_Question))
        queueNextQuestionVariant();
    emit imageCached(fileName, imageType);
}

void ImageCacheManager::reprioritizeQueuedItems(const QString &imageType, int priority)
{
    m_imageCache->reprioritizeQueuedItems(imageType, priority);
}

// Pictures of a practice

void ImageCacheManager::cacheQuestionImages(IQuestionContainer &questions)
{
    m_questions = &questions;
    m_questionVariantQueue.clear();
    const MediaCacheContainer &media = MediaCacheContainer::current();
    const auto isMissing = [&media](double id) { return !std::isnan(id) && !media.isItemCached(qint64(id)); };
    if (media.hasUncachedItems(settings().localUseStreamingQuestionVideo())) {
        for (const auto &question : questions.questionList()) {
            for (const IQuestionVariant *variant : question->variantList()) {
                if (isMissing(variant->pictureId()) || isMissing(variant->startPictureId()))
                    m_questionVariantQueue.insert(variant);
            }
        }
    }
    m_totalVariants = int(m_questionVariantQueue.size());
    queueNextQuestionVariant();
}

int ImageCacheManager::requiredVariants() const
{
    return qMin(m_totalVariants, MIN_CACHED_VARIANTS);
}

int ImageCacheManager::cachedVariants() const
{
    return m_totalVariants - int(m_questionVariantQueue.size());
}

void ImageCacheManager::prepare(IQuestionContainer &questions)
{
    m_isPracticeWaiting = false;
    cacheQuestionImages(questions);
    m_isPracticeWaiting = true;
    m_startState = status().currentState();
    connect(&status(), &StatusManager::stateChanged, this, &ImageCacheManager::enterPractice,
            Qt::UniqueConnection);
    enterPractice();
}

void ImageCacheManager::enterPractice()
{
    if (!m_isPracticeWaiting)
        return;
    // The run may have ended meanwhile, with the session for example, or the student has gone elsewhere.
    const bool isGone = !m_questions || (m_totalVariants && m_questions->questionList().isEmpty()) ||
                        status().currentState() != m_startState;
    const int required = requiredVariants();
    const int cached = qMin(cachedVariants(), required);
    if (!isGone && cached < required) {
        screen().showImageCacheStatus(
            getText(u"Cache.Status"_s, QString::number(cached), QString::number(required)),
            [this] { leavePractice(); });
        return;
    }
    m_isPracticeWaiting = false;
    screen().showImageCacheStatus({});
    if (!isGone)
        m_questions->gotoPractice();
}

/// The student does not want to wait for it any longer.
void ImageCacheManager::leavePractice()
{
    if (!std::exchange(m_isPracticeWaiting, false))
        return;
    if (!m_questions || !m_questions->isExamSimulationMode() || !std::isnan(m_questions->reviewMode()))
        return;
    // An exam that nobody has seen counts as none. One that goes on, or comes to its next part, waits.
    const auto exam = SessionData::practiceData().examData();
    const bool isBegun =
        exam && (!exam->questionList().empty() || (exam->exam() && exam->exam()->completedPartIndex() >= 0));
    if (!isBegun)
        SessionData::practiceData().clearExamData({.isCancelled = true});
}

void ImageCacheManager::queueNextQuestionVariant()
{
    const int pass = ++m_passCount;
    // Nothing can be fetched then, and no practice may wait for it.
    if (status().offlineMode())
        m_questionVariantQueue.clear();
    // Each takes a look at the disk, and the student may already practise.
    constexpr qsizetype MostInOneFrame = 500;
    const QList<IQuestionVariant *> variants = nextVariants();
    for (const IQuestionVariant *variant : variants.first(qMin(variants.size(), MostInOneFrame))) {
        m_questionVariantQueue.remove(variant);
        const bool isStartPictureMissing = fetchPicture(variant->startPictureId());
        if (fetchPicture(variant->pictureId()) || isStartPictureMissing)
            return enterPractice();
    }
    if (m_questionVariantQueue.isEmpty() || variants.isEmpty())
        return enterPractice();
    FrameClock::instance().callLater(this, [this, pass] {
        if (pass == m_passCount)
            queueNextQuestionVariant();
    });
}

bool ImageCacheManager::fetchPicture(double id)
{
    if (std::isnan(id) || isPictureCached(id))
        return false;
    setImageById(Enum::IMAGE_TYPE_Question, id, nullptr, Enum::IMAGE_PRIORITY_Question);
    return true;
}

bool ImageCacheManager::isPictureCached(double id) const
{
    const MediaCacheContainer &media = MediaCacheContainer::current();
    return media.hasItem(qint64(id)) ? media.isItemCached(qint64(id))
                                     : m_imageCache->isImageCached(fileNameOf(id), Enum::IMAGE_TYPE_Question);
}

QList<IQuestionVariant *> ImageCacheManager::nextVariants() const
{
    if (!m_questions || m_questionVariantQueue.isEmpty())
        return {};
    const std::shared_ptr<IQuestion> current = m_questions->currentQuestion();
    if (m_favorVariants && !current)
        return {};
    // The other variants of the current question, where the student turns to them, what is shown when the
    // student goes on, then what is shown on the way back, then the other variants.
    QList<IQuestionVariant *> favored;
    QList<IQuestionVariant *> favoredBefore;
    QList<IQuestionVariant *> shownBehind;
    QList<IQuestionVariant *> shownBefore;
    QList<IQuestionVariant *> otherBehind;
    QList<IQuestionVariant *> otherBefore;
    bool isBehind = false;
    const auto questions = m_questions->questionList();
    for (const auto &question : questions) {
        const bool isFavored = m_favorVariants && question == current;
        isBehind = isBehind || question == current;
        bool isVariantBehind = false;
        const QList<IQuestionVariant *> variants = question->variantList();
        for (IQuestionVariant *variant : variants) {
            const bool isShown = variant == question->currentVariant();
            isVariantBehind = isVariantBehind || isShown;
            if (!m_questionVariantQueue.contains(variant))
                continue;
            if (isFavored && isVariantBehind)
                favored.append(variant);
            else if (isFavored)
                favoredBefore.prepend(variant);
            else if (isShown)
                (isBehind ? shownBehind : shownBefore).append(variant);
            else
                (isBehind ? otherBehind : otherBefore).append(variant);
        }
    }
    return favored + favoredBefore + shownBehind + shownBefore + otherBehind + otherBefore;
}

#include "moc_ImageCacheManager.cpp"
