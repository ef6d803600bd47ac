#include "FeedbackTextArea.h"

#include "moc_FeedbackTextArea.cpp"
