#include "IMediaItemCache.h"

#include "moc_IMediaItemCache.cpp"
