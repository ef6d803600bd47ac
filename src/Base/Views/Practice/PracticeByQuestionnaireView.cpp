#include "PracticeByQuestionnaireView.h"

#include "moc_PracticeByQuestionnaireView.cpp"
