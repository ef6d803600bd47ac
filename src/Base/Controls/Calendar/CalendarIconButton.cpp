#include "CalendarIconButton.h"

#include "moc_CalendarIconButton.cpp"
