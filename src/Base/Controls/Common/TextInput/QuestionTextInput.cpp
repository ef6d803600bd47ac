#include "QuestionTextInput.h"

QuestionTextInput::QuestionTextInput(QQuickItem *parent) : TextField(parent)
{
    setDeviceKeyboard(false);
}

#include "moc_QuestionTextInput.cpp"
