#pragma once

#include "IQuestionImages.h"

#include <QList>
#include <QObject>
#include <QPointer>
#include <QSet>

#include <optional>

class IImageCache;
class IImageElement;
class IQuestionContainer;
class IQuestionVariant;

/// Puts pictures into the controls that show them: at once when they are on the device, else when they
/// arrive. It also fetches the pictures of a practice ahead, those of the current question first.
class ImageCacheManager : public QObject, public IQuestionImages
{
    Q_OBJECT

public:
    /// Variants that a practice waits for.
    static constexpr int MIN_CACHED_VARIANTS = 5;

    static ImageCacheManager &instance();

    /// The cache belongs to the program.
    void initialize(IImageCache *imageCache);

    /// Shows the picture in the control, and the click area with it. Without a control it is only fetched. A
    /// control that is gone when the picture arrives needs no clean-up if it is a QObject.
    void setImageByName(const QString &imageType, const QString &fileName, IImageElement *control,
                        int priority = 50, QObject *clickArea = nullptr);
    /// The same for a picture that is named by its media id; NaN is ignored.
    void setImageById(const QString &imageType, double id, IImageElement *control, int priority = 50,
                      QObject *clickArea = nullptr);
    /// Shows the driving school's logo, if it has one.
    void setCustomizingGroupLogo(IImageElement *control);
    /// Hides the control, which then waits for no picture any more.
    void clearImage(IImageElement *control, QObject *clickArea = nullptr);

    /// Empty while the picture is not on the device.
    QUrl findPicture(const QString &fileName, const QString &imageType) const;

    /// The logo of those without one of their own.
    QString programGroupLogo() const { return QStringLiteral("tw3_web_tile.jpg"); }

    /// Fetches the missing pictures of all questions, a few at a time. Another call ends the last one.
    void cacheQuestionImages(IQuestionContainer &questions);
    /// The other variants of the current question come next.
    bool favorVariants() const { return m_favorVariants; }
    void setFavorVariants(bool favor) override { m_favorVariants = favor; }
    int requiredVariants() const;
    /// Variants whose pictures are there or on their way.
    int cachedVariants() const;
    void prepare(IQuestionContainer &questions) override;

    void reprioritizeQueuedItems(const QString &imageType, int priority);

signals:
    /// A download is over, and its picture is in the controls that waited for it.
    void imageCached(const QString &fileName, const QString &imageType);

private:
    struct ControlQueueEntry
    {
        IImageElement *imageControl;
        /// The control, where it can tell that it is gone.
        std::optional<QPointer<QObject>> guard;
        QPointer<QObject> clickArea;
        QString fileName;
        QString type;
    };

    ImageCacheManager();

    void onImageCached(const QString &fileName, const QString &imageType);
    void fill(const ControlQueueEntry &entry) const;
    void stopWaiting(const IImageElement *control);
    void queueNextQuestionVariant();
    /// Those whose pictures were not looked for yet, the next one first.
    QList<IQuestionVariant *> nextVariants() const;
    bool isPictureCached(double id) const;
    /// False when it is on the device.
    bool fetchPicture(double id);
    void enterPractice();
    void leavePractice();

    QPointer<IImageCache> m_imageCache;
    QList<ControlQueueEntry> m_controlQueue;
    QPointer<IQuestionContainer> m_questions;
    /// Only compared: the questions of the practice tell the order.
    QSet<const IQuestionVariant *> m_questionVariantQueue;
    int m_totalVariants = 0;
    /// Tells the pass that is planned for the next frame from earlier ones.
    int m_passCount = 0;
    bool m_favorVariants = false;
    /// The practice starts when enough pictures are there.
    bool m_isPracticeWaiting = false;
    /// Where the student has started it.
    QString m_startState;
};
