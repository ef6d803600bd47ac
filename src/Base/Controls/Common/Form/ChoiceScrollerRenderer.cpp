#include "ChoiceScrollerRenderer.h"

#include "moc_ChoiceScrollerRenderer.cpp"
