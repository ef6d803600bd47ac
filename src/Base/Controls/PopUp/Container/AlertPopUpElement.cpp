#include "AlertPopUpElement.h"

#include "moc_AlertPopUpElement.cpp"
