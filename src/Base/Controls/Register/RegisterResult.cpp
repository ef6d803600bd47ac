#include "RegisterResult.h"

#include "moc_RegisterResult.cpp"
