#include "ScrollRightButton.h"

#include "moc_ScrollRightButton.cpp"
