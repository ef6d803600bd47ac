#include "VideoItemRenderer.h"

#include "moc_VideoItemRenderer.cpp"
