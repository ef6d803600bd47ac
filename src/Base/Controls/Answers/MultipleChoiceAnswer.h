#pragma once

#include "RichText.h"
#include "TouchButton.h"

/// One answer of a choice question. It turns its selection round when tapped, and in feedback shows whether
/// that was right. Exclusive choice is the business of whoever holds the answers.
class MultipleChoiceAnswer : public TouchButton
{
    Q_OBJECT
    /// The answers are judged: taps change nothing any more.
    OBSERVABLE(bool, showFeedback, ShowFeedback, false, updateAccessible())
    OBSERVABLE(bool, correctAnswer, CorrectAnswer, false, updateAccessible())
    /// The student was right to choose the answer, or to leave it.
    Q_PROPERTY(bool answeredCorrect READ answeredCorrect NOTIFY answeredCorrectChanged)
    OBSERVABLE(bool, isFormula, IsFormula, false)
    OBSERVABLE(bool, audioEnabled, AudioEnabled, true)
    /// One of many in little room: its text is smaller and closer to the edges.
    OBSERVABLE(bool, compact, Compact, false)
    /// Only one of the answers can be right; their boxes are round.
    OBSERVABLE(bool, singleChoice, SingleChoice, false, updateAccessible())
    QML_ELEMENT

public:
    explicit MultipleChoiceAnswer(QQuickItem *parent = nullptr);

    /// Shows the answer in place of the label in skins that underline terms; null in others.
    RichText *richText() const { return richDisplay; }

    bool answeredCorrect() const { return selected() == correctAnswer(); }

signals:
    void answeredCorrectChanged();

protected:
    void onMouseClick() override;
    /// Over the text the button looks neither hovered nor pressed, since a click there reads it aloud.
    QString currentSkinState() const override;
    QAccessible::Role accessibleRole() const override;
    bool isLocked() const override { return showFeedback() || TouchButton::isLocked(); }
    QString accessibleRemark() const override;
    void describe(QObject &accessible) const override;

    void hoverMoveEvent(QHoverEvent *event) override;
    void hoverLeaveEvent(QHoverEvent *event) override;

    SkinPart<RichText> richDisplay{this, "richDisplay"};

private:
    bool isOn(const QQuickItem *text, const QPointF &place) const;
    void setOverText(bool overText);
    void enlargePresentedText();

    bool m_overText = false;
};
