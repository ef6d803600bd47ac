#include "VideoLeafNodeItemRenderer.h"

#include "moc_VideoLeafNodeItemRenderer.cpp"
