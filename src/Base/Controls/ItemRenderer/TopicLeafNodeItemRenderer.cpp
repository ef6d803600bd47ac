#include "TopicLeafNodeItemRenderer.h"

#include "moc_TopicLeafNodeItemRenderer.cpp"
