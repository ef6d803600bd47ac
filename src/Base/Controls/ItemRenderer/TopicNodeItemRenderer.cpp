#include "TopicNodeItemRenderer.h"

#include "moc_TopicNodeItemRenderer.cpp"
