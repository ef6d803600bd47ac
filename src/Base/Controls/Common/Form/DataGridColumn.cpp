#include "DataGridColumn.h"

#include "moc_DataGridColumn.cpp"
