#include "NodeItemRenderer.h"

#include "moc_NodeItemRenderer.cpp"
