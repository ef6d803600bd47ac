#pragma once

#include "IQuestionContainer.h"
#include "SkinnedComponent.h"
#include "TextProgressbar.h"

/// The strip above an exam: where the student stands and how much time is left.
class ExamSimulationHeaderBar : public SkinnedComponent
{
    Q_OBJECT
    Q_PROPERTY(IQuestionContainer *questions READ questions CONSTANT)
    /// An exam without one shows no time.
    OBSERVABLE(bool, hasTimeLimit, HasTimeLimit, true)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    /// Always the running exam.
    IQuestionContainer *questions() const;

protected:
    QString currentSkinState() const override;
    void enterScreen() override;

    SkinPart<QQuickItem> lblExamType{this, "lblExamType"};
    SkinPart<QQuickItem> lblQuestion{this, "lblQuestion"};
    SkinPart<QQuickItem> lblCurrentQuestion{this, "lblCurrentQuestion"};
    SkinPart<QQuickItem> lblQuestionNumber{this, "lblQuestionNumber"};
    SkinPart<QQuickItem> lblScore{this, "lblScore", SkinPartBase::Required};
    SkinPart<QQuickItem> lblTimeHeader{this, "lblTimeHeader", SkinPartBase::Required};
    SkinPart<QQuickItem> lblTime{this, "lblTime", SkinPartBase::Required};
    SkinPart<QQuickItem> lblAnsweredQuestionsHeader{this, "lblAnsweredQuestionsHeader",
                                                    SkinPartBase::Required};
    SkinPart<TextProgressbar> pbQuestionsDone{this, "pbQuestionsDone", SkinPartBase::Required};
    SkinPart<QQuickItem> lblClassInfo{this, "lblClassInfo"};

private:
    static bool isReview();
    void updateDisplay();
    void updateTime();
};
