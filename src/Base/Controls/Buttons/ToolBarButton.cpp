#include "ToolBarButton.h"

#include "moc_ToolBarButton.cpp"
