#include "HeaderButton.h"

#include "moc_HeaderButton.cpp"
