#include "ChoiceIconButton.h"

#include "moc_ChoiceIconButton.cpp"
