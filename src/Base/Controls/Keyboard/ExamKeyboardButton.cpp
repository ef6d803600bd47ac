#include "ExamKeyboardButton.h"

#include "moc_ExamKeyboardButton.cpp"
