#include "AlertPopUpContainer.h"

#include "moc_AlertPopUpContainer.cpp"
