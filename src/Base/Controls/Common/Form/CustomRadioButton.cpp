#include "CustomRadioButton.h"

#include "moc_CustomRadioButton.cpp"
