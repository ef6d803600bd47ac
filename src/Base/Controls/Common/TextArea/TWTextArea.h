#pragma once

#include "TextArea.h"

/// Takes the answer to an open question.
class TWTextArea : public TextArea
{
    Q_OBJECT
    QML_ELEMENT

public:
    using TextArea::TextArea;
};
