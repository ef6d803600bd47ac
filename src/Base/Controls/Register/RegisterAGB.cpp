#include "RegisterAGB.h"

#include "moc_RegisterAGB.cpp"
