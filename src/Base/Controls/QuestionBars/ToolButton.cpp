#include "ToolButton.h"

#include "moc_ToolButton.cpp"
