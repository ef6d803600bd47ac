#pragma once

#include "TextField.h"

/// Takes the number that answers a question. The screen has keys of its own for it.
class QuestionTextInput : public TextField
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit QuestionTextInput(QQuickItem *parent = nullptr);
};
