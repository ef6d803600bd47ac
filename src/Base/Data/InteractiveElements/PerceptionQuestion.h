#pragma once

#include "IQuestion.h"
#include "IQuestionVariant.h"

#include <pugixml.hpp>

#include <limits>

/// Asks what the student has seen in a picture. There are two answers; any of them may be right, also both or
/// none. The question is its own only variant.
class PerceptionQuestion : public IQuestionVariant, public IQuestion
{
    Q_OBJECT

public:
    explicit PerceptionQuestion(const pugi::xml_node &element) { load(element); }

    /// Takes over what the service says of the question now. Whoever shows it goes on with the same object.
    void load(const pugi::xml_node &element);

    qint64 questionId() const override { return m_questionId; }
    /// 0 for the questions of the menu; the others follow one of these.
    int type() const override { return m_type; }
    /// The question that follows this one; null without one, also when the service has not sent it.
    std::shared_ptr<PerceptionQuestion> subQuestion() const;
    bool hasSubQuestion() const { return subQuestion() != nullptr; }

    bool correctAnswer1() const { return m_correctAnswer & 1; }
    bool correctAnswer2() const { return m_correctAnswer & 2; }

    /// A bit for each chosen answer; none while the student has never answered.
    std::optional<int> givenAnswer() const { return m_givenAnswer; }
    void setGivenAnswer(int answer) { m_givenAnswer = answer; }
    bool givenAnswer1() const { return m_givenAnswer.value_or(0) & 1; }
    bool givenAnswer2() const { return m_givenAnswer.value_or(0) & 2; }

    /// Keeps the answer until the service has it.
    void saveAnswer(bool answer1, bool answer2);

    /// The player asks anew, whatever was answered before.
    void startVisit() { m_isAnsweredInVisit = false; }
    /// In the player: in this visit. Elsewhere: ever.
    bool answered() const override;
    bool correct() const override { return m_givenAnswer == m_correctAnswer; }

    // What else questions and variants have
    double pictureId() const override { return m_pictureId; }
    bool allowZoom() const override { return answered(); }
    int answerCount() const override { return 2; }
    int productId() const override;
    IQuestionVariant *currentVariant() const override { return const_cast<PerceptionQuestion *>(this); }
    IQuestion *question() const override { return const_cast<PerceptionQuestion *>(this); }
    bool allVariantsAnswered() const override { return answered(); }
    bool allVariantsCorrect() const override { return correct(); }
    bool saved() const override { return m_isSaved; }
    void setSaved(bool saved) override { m_isSaved = saved; }

    void preparePractice(IQuestionContainer *) override {}
    void applyPracticeDataVariant(const IPracticeDataVariant &) override {}
    IQuestionContainer *manager() const override { return nullptr; }
    int position() const override { return 0; }
    bool isCurrent() const override { return false; }
    void select() override {}
    QString licenseClassesText() const override { return {}; }
    bool isBasicKnowledge() const override { return false; }
    QString officialQuestionNr() const override { return {}; }
    QString internalQuestionNr() const override { return {}; }
    double weight() const override { return None; }
    double wrongValue() const override { return 0; }
    QList<IQuestionVariant *> variantList() const override { return {}; }
    void setCurrentVariant(IQuestionVariant *) override {}
    IQuestionVariant *defaultVariant() const override { return nullptr; }
    std::optional<bool> takeNewMark() override { return {}; }
    bool reviewed() const override { return false; }
    void setReviewed(bool) override {}
    quint32 timeUsed() const override { return 0; }
    void startTimeUsed() override {}
    void stopTimeUsed() override {}
    void resetTimeUsed() override {}
    int variantId() const override { return 0; }
    double startPictureId() const override { return None; }
    bool showVideo() const override { return false; }
    void setShowVideo(bool) override {}
    int videoStarted() const override { return 0; }
    void setVideoStarted(int) override {}
    double videoId() const override { return None; }
    QString hint1Text() const override { return {}; }
    QString hintInstructor() const override { return {}; }
    bool showInstructorHint() const override { return false; }
    double hint2InfoPageId() const override { return None; }
    QList<HelpVideo> helpVideos() const override { return {}; }
    double smartQuestionHelpId() const override { return None; }
    QStringList bookPages() const override { return {}; }
    void answerCorrect() override {}
    void answerWrong() override {}
    bool learnTextShown() const override { return false; }
    void setLearnTextShown(bool) override {}
    bool marked() const override { return false; }
    void setMarked(bool) override {}
    bool difficult() const override { return false; }
    bool hasStudentRating() const override { return false; }
    double studentRating() override { return None; }

private:
    static constexpr double None = std::numeric_limits<double>::quiet_NaN();

    qint64 m_questionId = 0;
    int m_type = 0;
    std::optional<qint64> m_subQuestionId;
    int m_correctAnswer = 0;
    double m_pictureId = None;
    std::optional<int> m_givenAnswer;
    bool m_isAnsweredInVisit = false;
    bool m_isSaved = true;
};
