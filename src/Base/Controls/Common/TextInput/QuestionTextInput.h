#pragma once

#include "TextField.h"

/// Takes the number that answers a question. The screen has keys of its own for it.
class QuestionTextInput : public TextField
{
    Q_OBJECT
    /// The answer is judged; a screen reader says how.
    OBSERVABLE(bool, showFeedback, ShowFeedback, false, updateAccessible())
    OBSERVABLE(bool, answeredCorrect, AnsweredCorrect, false, updateAccessible())
    QML_ELEMENT

public:
    explicit QuestionTextInput(QQuickItem *parent = nullptr);

protected:
    QString accessibleRemark() const override;
};
