#include "CommandDefaultButton.h"

#include "moc_CommandDefaultButton.cpp"
