#include "SettingButton.h"

#include "moc_SettingButton.cpp"
