#include "SmartQuestionHelpToolButton.h"

#include "moc_SmartQuestionHelpToolButton.cpp"
