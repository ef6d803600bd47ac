#pragma once

#include <QDateTime>
#include <QList>
#include <QPointer>
#include <QString>
#include <QUrl>
#include <QVariantMap>

#include <functional>
#include <memory>

class MediaCacheItem;
class VideoMenuElement;

/// A message for the student with one OK button, or with Yes and No when `yes` or `no` is set.
struct MessageRequest
{
    enum class Icon {
        None,
        Information,
        Question,
        Error,
        Attention,
        FuelGauge,
        FuelGaugeReserve,
        SadSmiley,
        Calendar
    };

    QString message;
    Icon icon = Icon::Information;
    QString title;
    /// Labels of the buttons; empty ones take the texts of the message box. `yesLabel` is also the OK label.
    QString yesLabel;
    QString noLabel;
    /// Of a third button, which closes a question without an answer; empty without one.
    QString cancelLabel;
    /// Each button as wide as its own label; otherwise they are all as wide as the widest.
    bool autoSizeButtons = false;
    bool closesOnOutsideClick = false;
    /// For who wants neither of the two answers.
    bool hasCloseButton = false;
    /// The message closes without an answer when this is gone.
    QPointer<QObject> subject;

    /// At most one of these runs, once.
    std::function<void()> ok;
    std::function<void()> yes;
    std::function<void()> no;
};

struct LoadingOptions
{
    /// After offline practice it shows how the allowance fills up again.
    bool isRefuelling = false;
};

struct LoadingEnd
{
    /// After a success it may finish its animation, else it goes at once.
    bool isDone = false;
};

/// What the layers without a window ask of the screen. The program installs the real one at start-up, a test
/// a recording one.
class IScreenServices
{
public:
    virtual ~IScreenServices() = default;

    virtual void showMessage(const MessageRequest &request) = 0;

    /// Opens a pop-up by the name of its class, with these properties set. False when there is none of that
    /// name.
    virtual bool showPopUp(const QString &element, const QVariantMap &properties = {})
    {
        Q_UNUSED(element)
        Q_UNUSED(properties)
        return false;
    }

    /// Plays the film of a question. The callback runs once the student really sees it.
    virtual void playQuestionVideo(qint64 mediaItemLanguageId, const QString &title,
                                   const std::function<void()> &started)
    {
        Q_UNUSED(mediaItemLanguageId)
        Q_UNUSED(title)
        Q_UNUSED(started)
    }

    /// Plays a film that goes on as the student chooses. The callback runs once, when it closes.
    virtual void playVideoMenu(const std::shared_ptr<VideoMenuElement> &element,
                               const std::function<void()> &closed)
    {
        Q_UNUSED(element)
        Q_UNUSED(closed)
    }

    virtual bool isPopUpVisible() const { return false; }
    /// Closes all of them and answers none: the session that they belong to has ended.
    virtual void closePopUps() {}

    /// Hands over what shows the same as a picture from outside and does no harm, at once or later; null when
    /// there is nothing. The call never comes when the context is gone.
    virtual void checkPicture(const QByteArray &picture, QObject *context,
                              const std::function<void(const QByteArray &harmless)> &use)
    {
        Q_UNUSED(context)
        use(picture);
    }

    /// Opens a web page, a mail to an address or a call of a number outside the app. The student is told when
    /// no program does so.
    virtual void openAddress(const QUrl &address) = 0;

    /// The loading screen: over everything until the service has answered. It stays until each call has got
    /// its hideLoading().
    virtual void showLoading(LoadingOptions options = {}) { Q_UNUSED(options) }
    virtual void hideLoading(LoadingEnd end = {}) { Q_UNUSED(end) }

    /// Shows in the question search that nothing was found; false while the search is not open.
    virtual bool showQuestionNotFound() { return false; }

    /// Lets the student choose the model of a new exam, which then begins.
    virtual void showExamModelSelection() {}

    /// Asks the student whether to log off, or else whether to leave the app, and does so.
    virtual void exit(bool logOff) { Q_UNUSED(logOff) }

    /// The student has confirmed to leave: what still runs must not keep the app open.
    virtual bool isClosing() const { return false; }
    virtual void finishExit() {}

    /// What the way in has behind it, in its order.
    enum class Progress { StudentData, QuestionMaterial, ExamCache, PracticeUpload, Theme };
    /// The start-up screen has more to report, or its time is over.
    virtual void advancePreloader(Progress progress) { Q_UNUSED(progress) }
    virtual void completePreloader() {}

    /// Asks a student who is content to rate the app. The callback runs once that is answered. False when
    /// there is nothing to ask.
    virtual bool showRateBox(const std::function<void()> &answered)
    {
        Q_UNUSED(answered)
        return false;
    }

    enum class Download { Complete, Cancelled, Failed };
    /// Downloads media of the catalogue while the student sees the progress and may cancel. The result comes
    /// once, with the text of an error.
    virtual void downloadMedia(const QList<std::shared_ptr<MediaCacheItem>> &items,
                               const std::function<void(Download outcome, const QString &error)> &result)
    {
        Q_UNUSED(items)
        result(Download::Cancelled, {});
    }

    /// Says how far the pictures of a practice are that is about to start; a null text ends it. The student
    /// may give up waiting for them.
    virtual void showImageCacheStatus(const QString &text, const std::function<void()> &giveUp = {})
    {
        Q_UNUSED(text)
        Q_UNUSED(giveUp)
    }

    /// Asks for a day. The answer comes once, without a date when the student chooses the other button. A tap
    /// beside the box closes it without an answer.
    virtual void askForDate(const QString &title, const QString &text, const QString &closeLabel,
                            const std::function<void(const QDateTime &date)> &answer)
    {
        Q_UNUSED(title)
        Q_UNUSED(text)
        Q_UNUSED(closeLabel)
        Q_UNUSED(answer)
    }

    /// Asks for the date and time of an exam: the theory exam, or the practical one of a class. It answers
    /// like askForDate().
    virtual void askForExamDate(const QString &title, const QDateTime &preset, const QString &classKey,
                                const std::function<void(const QDateTime &date)> &answer)
    {
        Q_UNUSED(title)
        Q_UNUSED(preset)
        Q_UNUSED(classKey)
        Q_UNUSED(answer)
    }

    /// Asks for all the minutes of a class's practice trips and, where the student may choose it, for the
    /// date of the practical exam. No answer comes when the student leaves them as they are.
    virtual void askForTripTime(const QString &title, double minutes, const QDateTime &examDate,
                                bool mayChooseExamDate,
                                const std::function<void(double minutes, const QDateTime &examDate)> &answer)
    {
        Q_UNUSED(title)
        Q_UNUSED(minutes)
        Q_UNUSED(examDate)
        Q_UNUSED(mayChooseExamDate)
        Q_UNUSED(answer)
    }

    /// Shows a picture from the driving school's file of the student.
    virtual void showDocumentImage(const QUrl &picture) { Q_UNUSED(picture) }

    /// The installed services; one that does nothing while none is installed.
    static IScreenServices &instance();
    static void install(IScreenServices *services);
};

/// A message that only wants to be read.
void showMessage(const QString &message, const std::function<void()> &ok = {});
/// Tells the student what went wrong.
void showError(const QString &message);
