#pragma once

#include "TextArea.h"

/// Takes the comment on a question of an evaluation.
class FeedbackTextArea : public TextArea
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TextArea::TextArea;
};
