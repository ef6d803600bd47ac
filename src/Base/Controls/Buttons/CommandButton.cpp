#include "CommandButton.h"

#include "moc_CommandButton.cpp"
