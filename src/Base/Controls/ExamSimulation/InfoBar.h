#pragma once

#include "SkinnedComponent.h"

/// The strip above an exam in the base edition: class, task, student and the time that is left. It watches
/// the time limit, too.
class InfoBar : public SkinnedComponent
{
    Q_OBJECT
    /// NaN leaves the size to the skin.
    OBSERVABLE(double, fontSize, FontSize, qQNaN())
    OBSERVABLE(bool, showStudent, ShowStudent, true)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void enterScreen() override;

    SkinPart<QQuickItem> lblKnowledge{this, "lblKnowledge"};
    SkinPart<QQuickItem> lblTask{this, "lblTask"};
    SkinPart<QQuickItem> lblStudent{this, "lblStudent"};
    SkinPart<QQuickItem> lblPoints{this, "lblPoints"};
    SkinPart<QQuickItem> lblTime{this, "lblTime"};
    /// Of the question in a review.
    SkinPart<QQuickItem> lblOffQuestionNr{this, "lblOffQuestionNr"};

private:
    void updateText();
    void updateTime();
};
