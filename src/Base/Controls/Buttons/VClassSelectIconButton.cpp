#include "VClassSelectIconButton.h"

#include "moc_VClassSelectIconButton.cpp"
