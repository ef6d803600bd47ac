#include "ApplicationMenuButton.h"

#include "moc_ApplicationMenuButton.cpp"
