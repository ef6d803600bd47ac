#pragma once

#include <QBasicTimer>
#include <QQmlComponent>

#include "ExamKeyboard.h"
#include "QuestionView.h"

/// The question screen of an exam. While it runs nothing is judged, and every answer can change until the
/// end.
class ExamSimulationView : public QuestionView
{
    Q_OBJECT
    QML_ELEMENT

public:
    using QuestionView::QuestionView;

    IQuestionContainer *questions() const override;

    /// This edition lets the student hand in the exam only after the last question.
    void showFinishButton();

protected:
    void updateDisplay() override;
    qsizetype questionNumber() const override;
    void addDivider() override;
    QString questionText(const IQuestion &question, const char *key) const override;
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void timerEvent(QTimerEvent *event) override;

    /// Tells which vehicle the questions are about.
    void showReferenceVehiclePopup();

    SkinPart<TouchButton> btnFinish{this, "btnFinish", Required};
    SkinPart<TouchButton> btnCancel{this, "btnCancel"};
    SkinPart<PushButton> btnReference{this, "btnReference"};
    SkinPart<TouchButton> btnLanguage{this, "btnLanguage"};
    SkinPart<QQuickItem> lblVideoInfo{this, "lblVideoInfo"};
    SkinPart<QQuickItem> cntRemainingTasks{this, "cntRemainingTasks"};
    SkinPart<QQuickItem> lblRemainingTasks{this, "lblRemainingTasks"};
    SkinPart<ExamKeyboard> examKeyboard{this, "examKeyboard"};
    SkinPart<PushButton> btnNumericDeleteAll{this, "btnNumericDeleteAll"};
    SkinPart<QQmlComponent> fctHDividingRule{this, "fctHDividingRule"};

private:
    void onStateChange(Qt::ApplicationState state);
    /// The student answers or marks the question.
    void onAnswer();
    void onFinishClick();
    void onCancelClick();
    void onReferenceClick();
    bool isFirstOfItsKind() const;
    void showOnPresentation(const IQuestion &question);
    void showRemainingTasks();

    /// Runs while something of the answer is not stored.
    QBasicTimer m_keeping;
    /// The inputs change, but not by the student's hand.
    bool m_isUpdating = false;
    /// The last one that the presenting host knows.
    std::optional<qint64> m_presentedQuestion;
};
