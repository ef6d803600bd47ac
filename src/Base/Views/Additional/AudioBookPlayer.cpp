#include "AudioBookPlayer.h"

#include "moc_AudioBookPlayer.cpp"
