#include "IRequest.h"

#include "moc_IRequest.cpp"
