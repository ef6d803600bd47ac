#include "RegisterDataPrivacy.h"

#include "moc_RegisterDataPrivacy.cpp"
