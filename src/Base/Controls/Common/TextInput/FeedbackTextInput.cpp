#include "FeedbackTextInput.h"

FeedbackTextInput::FeedbackTextInput(QQuickItem *parent) : TextField(parent)
{
    setEditable(false);
}

#include "moc_FeedbackTextInput.cpp"
