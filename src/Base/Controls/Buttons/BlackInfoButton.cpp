#include "BlackInfoButton.h"

#include "moc_BlackInfoButton.cpp"
