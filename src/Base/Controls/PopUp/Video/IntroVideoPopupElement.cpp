#include "IntroVideoPopupElement.h"

#include "moc_IntroVideoPopupElement.cpp"
