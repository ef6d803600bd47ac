#include "FlashCardNodeItemRenderer.h"

#include "moc_FlashCardNodeItemRenderer.cpp"
