#pragma once

#include "IQuestionVariant.h"
#include "QuestionBase.h"

class QuestionTextContainer;

/// What the variants of all question types have in common: media, help, marks.
class QuestionVariantBase : public IQuestionVariant
{
    Q_OBJECT

public:
    /// The element is read for as long as the question lives.
    QuestionVariantBase(QuestionBase *question, const pugi::xml_node &element, int variantId);

    void preparePractice(IQuestionContainer *container) override;
    void applyPracticeDataVariant(const IPracticeDataVariant &data) override;

    bool isCurrent() const override;
    int variantId() const override { return m_variantId; }
    QuestionBase *question() const override { return m_question; }
    int answerCount() const override;

    bool allowZoom() const override;
    double pictureId() const override;
    double startPictureId() const override;
    bool showVideo() const override;
    void setShowVideo(bool show) override { m_showVideo = show; }
    int videoStarted() const override { return m_videoStarted; }
    void setVideoStarted(int count) override;
    double videoId() const override;

    QString hint1Text() const override;
    QString hintInstructor() const override;
    bool showInstructorHint() const override;
    double hint2InfoPageId() const override;
    QList<HelpVideo> helpVideos() const override;
    double smartQuestionHelpId() const override;

    /// Whether a stored answer to this variant is right.
    virtual bool isCorrect(const IPracticeDataVariant &answer) const = 0;
    bool saved() const override { return m_saved; }
    void setSaved(bool saved) override { m_saved = saved; }
    bool learnTextShown() const override { return m_learnTextShown; }
    void setLearnTextShown(bool shown) override { m_learnTextShown = shown; }
    bool marked() const override { return m_question->marked(); }
    void setMarked(bool marked) override { m_question->setMarked(marked); }
    bool difficult() const override;
    bool hasStudentRating() const override { return false; }
    double studentRating() override { return qQNaN(); }

    void select() override;
    QStringList bookPages() const override;

protected:
    const pugi::xml_node &element() const { return m_element; }
    /// The text of this variant in the active language; empty where there is none.
    QString text(const char *attribute) const;
    /// A new answer: an empty one leaves nothing to store.
    void announceAnswer();

private:
    const QuestionTextContainer &texts() const;
    /// The variant's own element, or the default variant's where only that may have the attribute.
    pugi::xml_node elementWith(const char *attribute) const;

    QuestionBase *m_question;
    pugi::xml_node m_element;
    int m_variantId;
    bool m_showVideo = true;
    int m_videoStarted = 0;
    bool m_saved = true;
    bool m_learnTextShown = false;
};
