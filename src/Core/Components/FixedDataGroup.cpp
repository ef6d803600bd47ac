#include "FixedDataGroup.h"

#include "moc_FixedDataGroup.cpp"
