#include "TileButton.h"

#include "moc_TileButton.cpp"
