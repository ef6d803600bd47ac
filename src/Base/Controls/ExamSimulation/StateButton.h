#pragma once

#include <QColor>

#include "IQuestionContainer.h"
#include "TouchButton.h"

/// The button of one question of an exam, which shows how the question stands. It looks at the question
/// only when update() asks it to: an answer counts once the student has left the question.
class StateButton : public TouchButton
{
    Q_OBJECT
    OBSERVABLE(IQuestionContainer *, questions, Questions, nullptr)
    /// The question's position in the whole list of the run; -1 for none.
    OBSERVABLE(int, index, Index, -1)
    // What only some skins show
    OBSERVABLE(bool, showIconMark, ShowIconMark, false)
    OBSERVABLE(bool, showIconVideo, ShowIconVideo, true)
    OBSERVABLE(double, iconMarkScale, IconMarkScale, 0.5)
    OBSERVABLE(QColor, backGroundColor, BackGroundColor, QColor(0xFF, 0xFF, 0xFF))
    OBSERVABLE(QColor, color, Color, QColor(0x00, 0x7B, 0xFF))

    Q_PROPERTY(bool answered READ isAnswered NOTIFY updated)
    Q_PROPERTY(bool correct READ isCorrect NOTIFY updated)
    Q_PROPERTY(bool current READ isCurrent NOTIFY updated)
    Q_PROPERTY(bool isMarked READ isMarked NOTIFY updated)
    Q_PROPERTY(bool hasVideo READ hasVideo NOTIFY updated)
    Q_PROPERTY(bool isReview READ isReview NOTIFY updated)
    Q_PROPERTY(bool isExamRunning READ isExamRunning NOTIFY updated)
    Q_PROPERTY(bool isPresentation READ isPresentation NOTIFY updated)
    QML_ELEMENT

public:
    using TouchButton::TouchButton;

    /// Null without a run or a question.
    IQuestionVariant *variant() const;
    /// In a review, difficult questions count as marked.
    bool isMarked() const;
    bool isCurrent() const;

    /// Shows the question as it stands now.
    void update();

signals:
    void updated();

protected:
    QString accessibleRemark() const override;

private:
    bool isAnswered() const;
    bool isCorrect() const;
    bool hasVideo() const;
    bool isReview() const;
    bool isExamRunning() const;
    bool isPresentation() const;
};
