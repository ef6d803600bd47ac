#include "GroupLayout.h"

#include "moc_GroupLayout.cpp"
