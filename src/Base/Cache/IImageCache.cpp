#include "IImageCache.h"

#include "moc_IImageCache.cpp"
