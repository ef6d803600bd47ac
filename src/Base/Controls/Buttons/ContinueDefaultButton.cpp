#include "ContinueDefaultButton.h"

#include "moc_ContinueDefaultButton.cpp"
