#include "TabButton.h"

#include "moc_TabButton.cpp"
