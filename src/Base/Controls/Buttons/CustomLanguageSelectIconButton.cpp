#include "CustomLanguageSelectIconButton.h"

#include "moc_CustomLanguageSelectIconButton.cpp"
