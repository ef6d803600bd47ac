#include "SmartphonePopUpContainer.h"

#include "moc_SmartphonePopUpContainer.cpp"
