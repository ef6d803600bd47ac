#include "ChoiceSideScrollerRenderer.h"

#include "moc_ChoiceSideScrollerRenderer.cpp"
