#include "FullscreenVideoPopUpElement.h"

#include "moc_FullscreenVideoPopUpElement.cpp"
