#include "DashboardButton.h"

#include "moc_DashboardButton.cpp"
