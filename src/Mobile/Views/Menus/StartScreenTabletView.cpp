#include "StartScreenTabletView.h"

#include "moc_StartScreenTabletView.cpp"
