#include "RedInfoButton.h"

#include "moc_RedInfoButton.cpp"
