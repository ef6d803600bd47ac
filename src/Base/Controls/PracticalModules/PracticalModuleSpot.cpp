#include "PracticalModuleSpot.h"

#include "moc_PracticalModuleSpot.cpp"
