#pragma once

#include <QObject>
#include <QStringList>

class IPracticeDataVariant;
class IQuestion;
class IQuestionContainer;

/// A film that explains a question.
struct HelpVideo
{
    double mediaItemLanguageId;
    QString label;
};

/// One variant of a question: its picture or video, its help, the given answer and the student's marks. Ids
/// are NaN where there is none.
class IQuestionVariant : public QObject
{
    Q_OBJECT

public:
    /// Starts the variant in a new run, without an answer.
    virtual void preparePractice(IQuestionContainer *container) = 0;
    /// Takes over a stored answer with its marks.
    virtual void applyPracticeDataVariant(const IPracticeDataVariant &data) = 0;

    virtual bool isCurrent() const = 0;
    virtual void select() = 0;
    virtual int variantId() const = 0;
    virtual IQuestion *question() const = 0;
    /// Answers to choose from, or numbers to enter.
    virtual int answerCount() const = 0;

    /// There is a picture that may be enlarged.
    virtual bool allowZoom() const = 0;
    virtual double pictureId() const = 0;
    virtual double startPictureId() const = 0;
    virtual bool showVideo() const = 0;
    virtual void setShowVideo(bool show) = 0;
    /// How often the video was started in this run.
    virtual int videoStarted() const = 0;
    virtual void setVideoStarted(int count) = 0;
    virtual double videoId() const = 0;

    virtual QString hint1Text() const = 0;
    /// Null while the account lacks this learning aid.
    virtual QString hintInstructor() const = 0;
    virtual bool showInstructorHint() const = 0;
    virtual double hint2InfoPageId() const = 0;
    virtual QList<HelpVideo> helpVideos() const = 0;
    virtual double smartQuestionHelpId() const = 0;
    /// Pages of the student's books, each as the book's key, a blank and the page.
    virtual QStringList bookPages() const = 0;

    virtual bool answered() const = 0;
    virtual bool correct() const = 0;
    /// The answer is in the pending practice data.
    virtual bool saved() const = 0;
    virtual void setSaved(bool saved) = 0;
    virtual void answerCorrect() = 0;
    virtual void answerWrong() = 0;

    virtual bool learnTextShown() const = 0;
    virtual void setLearnTextShown(bool shown) = 0;
    /// The mark belongs to the question: all its variants have it or none.
    virtual bool marked() const = 0;
    virtual void setMarked(bool marked) = 0;
    /// Marked in the learning state, from which the run starts.
    virtual bool difficult() const = 0;
    virtual bool hasStudentRating() const = 0;
    /// Reading an open answer that has no rating rates it 0: no getter for bindings.
    virtual double studentRating() = 0;

signals:
    void answerSaved();
    void markChanged();
    void ratingSaved();
};
