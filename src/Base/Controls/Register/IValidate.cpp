#include "IValidate.h"

#include "moc_IValidate.cpp"
