#include "SmartphoneAlertPopUpContainer.h"

#include "moc_SmartphoneAlertPopUpContainer.cpp"
