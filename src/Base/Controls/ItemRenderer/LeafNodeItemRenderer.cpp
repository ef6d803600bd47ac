#include "LeafNodeItemRenderer.h"

#include "moc_LeafNodeItemRenderer.cpp"
