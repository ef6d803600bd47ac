#include "HClassSelectIconButton.h"

#include "moc_HClassSelectIconButton.cpp"
