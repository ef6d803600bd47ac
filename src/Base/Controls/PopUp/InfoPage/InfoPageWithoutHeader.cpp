#include "InfoPageWithoutHeader.h"

#include "moc_InfoPageWithoutHeader.cpp"
