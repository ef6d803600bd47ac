#include "FlashCardLeafNodeItemRenderer.h"

#include "moc_FlashCardLeafNodeItemRenderer.cpp"
