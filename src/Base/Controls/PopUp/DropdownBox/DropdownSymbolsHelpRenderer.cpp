#include "DropdownSymbolsHelpRenderer.h"

#include "moc_DropdownSymbolsHelpRenderer.cpp"
