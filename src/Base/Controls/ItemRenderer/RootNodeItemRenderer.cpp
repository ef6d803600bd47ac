#include "RootNodeItemRenderer.h"

#include "moc_RootNodeItemRenderer.cpp"
