#include "Hint2Page.h"

#include "moc_Hint2Page.cpp"
