#include "StandalonePopUpContainer.h"

#include "moc_StandalonePopUpContainer.cpp"
