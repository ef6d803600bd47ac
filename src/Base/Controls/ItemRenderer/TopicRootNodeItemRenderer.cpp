#include "TopicRootNodeItemRenderer.h"

#include "moc_TopicRootNodeItemRenderer.cpp"
