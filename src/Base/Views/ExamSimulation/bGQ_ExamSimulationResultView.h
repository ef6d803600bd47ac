#pragma once

#include "BGQExamSimulationResult.h"
#include "FailsafeImage.h"
#include "PushButton.h"
#include "TheoryStatistic.h"

/// How the exam of a professional driver went, by the student's own rating of the open answers and by the
/// instructor's. From here the student rates them, or looks at all questions again.
class bGQ_ExamSimulationResultView : public SkinnedComponent
{
    Q_OBJECT
    Q_PROPERTY(QString singleChoicePoints READ singleChoicePoints CONSTANT)
    /// "-" without a rating.
    Q_PROPERTY(QString openPoints READ openPoints CONSTANT)
    Q_PROPERTY(QString pointSum READ pointSum CONSTANT)
    Q_PROPERTY(QString instructorOpenPoints READ instructorOpenPoints CONSTANT)
    Q_PROPERTY(QString instructorPointSum READ instructorPointSum CONSTANT)
    /// One that was cut off has points, but no verdict.
    Q_PROPERTY(bool completed READ isCompleted CONSTANT)
    Q_PROPERTY(bool passed READ isPassed CONSTANT)
    Q_PROPERTY(bool instructorPassed READ isInstructorPassed CONSTANT)
    // QML wants a capital.
    QML_NAMED_ELEMENT(BGQ_ExamSimulationResultView)

public:
    explicit bGQ_ExamSimulationResultView(QQuickItem *parent = nullptr);

    /// The one made last; null while there is none.
    static bGQ_ExamSimulationResultView *instance();

    QString singleChoicePoints() const;
    QString openPoints() const;
    QString pointSum() const;
    QString instructorOpenPoints() const;
    QString instructorPointSum() const;
    bool isCompleted() const { return m_result.isCompleted; }
    /// Half of all points are enough.
    bool isPassed() const { return isEnough(m_result.points()); }
    bool isInstructorPassed() const { return isEnough(m_result.instructorPoints()); }

    /// Opens the exam again, in place of this screen.
    void startReview(int reviewMode);

protected:
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;

    static constexpr auto Required = SkinPartBase::Required;

    SkinPart<TheoryStatistic> statisticResultBar{this, "statisticResultBar", Required};
    SkinPart<PushButton> btnSelfRating{this, "btnSelfRating", Required};
    SkinPart<PushButton> btnShowExam{this, "btnShowExam", Required};
    SkinPart<PushButton> infoButton{this, "infoButton"};
    // Parts cannot begin with a capital.
    SkinPart<PushButton> feedbackinfoButton{this, "feedbackinfoButton"};
    SkinPart<PushButton> feedbackInstinfoButton{this, "feedbackInstinfoButton"};
    SkinPart<FailsafeImage> decoRightImage{this, "decoRightImage"};

private:
    bool isEnough(double points) const;
    /// The points of all that there are.
    QString ofTotal(double points) const;
    void showCounts();

    std::shared_ptr<PracticeData> m_exam;
    /// An exam that cannot be scored has no points at all, and no verdict.
    BGQExamSimulationResult m_result;
};
