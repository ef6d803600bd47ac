#include "AreaTabButton.h"

#include "moc_AreaTabButton.cpp"
