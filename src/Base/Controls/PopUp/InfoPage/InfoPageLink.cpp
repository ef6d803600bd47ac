#include "InfoPageLink.h"

#include "moc_InfoPageLink.cpp"
