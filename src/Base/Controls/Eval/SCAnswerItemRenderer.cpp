#include "SCAnswerItemRenderer.h"

#include "moc_SCAnswerItemRenderer.cpp"
