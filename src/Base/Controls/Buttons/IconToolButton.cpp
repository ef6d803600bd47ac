#include "IconToolButton.h"

#include "moc_IconToolButton.cpp"
