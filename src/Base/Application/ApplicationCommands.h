#pragma once

#include "AirDocumentManager.h"
#include "FileChooser.h"
#include "PdfViewer.h"
#include "VarnApplication.h"

#include <QJsonObject>
#include <QUrl>

#include <functional>
#include <memory>
#include <optional>

class Document;
class ICameraTool;
class IRatingPrompt;
class VideoMenuElement;
class Interactive360Video;

/// What the screens ask of the running program beside other screens: the way out, films, courses that open in
/// the browser, documents, and the end of the account.
class ApplicationCommands : public VarnApplication
{
    Q_OBJECT

public:
    // The way out
    /// Asks whether to log off, or else whether to leave the app. Both end at the login screen.
    void exit(bool logOff);
    /// The student has confirmed it. True until there is a login screen.
    bool isClosing() const { return m_isClosing; }
    /// Keeps the answer that is being given, and goes online.
    void saveChanges();
    void finishExit();

    // Films open in a pop-up once their address is known.
    struct Video
    {
        QString title;
        bool allowControlBar = true;
        bool allowClose = true;
        std::optional<qint64> questionId;
        int level = 2;
    };
    void playVideo(qint64 mediaItemLanguageId, const Video &video);
    /// The callback runs once the student really sees the film: a start that fails does not count.
    void playQuestionVideo(qint64 mediaItemLanguageId, const QString &title, bool allowClose,
                           const std::function<void()> &started);
    /// False when it cannot be shown.
    bool playExternalVideo(const QUrl &address, const QString &title,
                           const std::function<void()> &whenClosed = {});
    /// The film of the open practical package, which goes on as the student chooses. The callback runs once,
    /// when it closes.
    void playVideMenu(const std::shared_ptr<VideoMenuElement> &element, const std::function<void()> &closed);
    /// Shows a new student round, unless the context is gone by then. The callback runs once the film is on
    /// the screen.
    void playIntroVideo(const QObject *context, const std::function<void()> &shown);

    /// For devices with a player for videos to look round in. This one has none, so nothing happens.
    virtual void startVRVideo(const std::shared_ptr<Interactive360Video> &video) { Q_UNUSED(video) }

    // Courses
    /// A course module, started from a classroom vote if there is a voting element.
    void startBlendedLearning(const QString &rootDocument, std::optional<int> votingElementId = {},
                              const QString &votingCode = {}, const QString &activityId = {});
    void startBlendedLearningOnWebTraining(const QString &courseKey);
    /// What the page of a course asks the app for; false when the command is none of a page.
    bool onBlendedLearningCommand(const QString &command);

    // Documents of the driving school
    IDocumentManager &documentManager() { return m_documentManager; }
    /// Opens what the school has, and lets the student upload what it needs.
    void onDocumentClick(const std::shared_ptr<Document> &document);
    /// Asks the service for the document, and shows it.
    void getDocumentUrl(const QString &documentId);
    IFileChooser &fileChooser() { return *m_fileChooser; }
    void setFileChooser(IFileChooser &chooser) { m_fileChooser = &chooser; }
    /// Null on a device without a camera.
    ICameraTool *cameraTool() const { return m_cameraTool; }
    void setCameraTool(ICameraTool *camera) { m_cameraTool = camera; }

    // Ratings. Without a prompt of the device nobody is asked.
    void setRatingPrompt(IRatingPrompt *prompt) { m_ratingPrompt = prompt; }
    bool wouldShowRateBox() const;
    /// The callback runs when the student has decided, or put it off.
    void showRateBox(const std::function<void()> &answered);

    bool deleteAccountAvailable() const;
    /// Asks first; accountDeleted() tells the outcome.
    void deleteAccount();

    /// Has the web page that hosts the app print it.
    void printLearningState();

signals:
    void accountDeleted(bool deleted);

protected:
    ApplicationCommands();

    void showVideoMenu(const QUrl &address, const std::shared_ptr<VideoMenuElement> &element,
                       const std::function<void()> &closed);

    // For apps that show the pages of courses themselves: a film takes their place for a while.
    virtual void hideBlendedLearning() {}
    virtual void showBlendedLearning() {}

private:
    void startModule(const QString &courseKey);
    void playCourseVideo(const QString &videoKey);
    void save(const std::function<void()> &then);

    bool m_logOff = false;
    bool m_isClosing = false;
    /// Who learns in the course that was started last.
    QJsonObject m_actor;
    PdfViewer m_pdfViewer;
    AirDocumentManager m_documentManager{&m_pdfViewer};
    FileChooser m_systemFileChooser;
    IFileChooser *m_fileChooser = &m_systemFileChooser;
    ICameraTool *m_cameraTool = nullptr;
    IRatingPrompt *m_ratingPrompt = nullptr;
};
