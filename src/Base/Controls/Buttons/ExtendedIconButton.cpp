#include "ExtendedIconButton.h"

#include "moc_ExtendedIconButton.cpp"
