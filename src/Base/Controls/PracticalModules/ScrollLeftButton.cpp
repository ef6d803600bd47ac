#include "ScrollLeftButton.h"

#include "moc_ScrollLeftButton.cpp"
