#include "DarkInfoButton.h"

#include "moc_DarkInfoButton.cpp"
