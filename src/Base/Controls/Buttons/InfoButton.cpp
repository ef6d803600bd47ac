#include "InfoButton.h"

#include "moc_InfoButton.cpp"
