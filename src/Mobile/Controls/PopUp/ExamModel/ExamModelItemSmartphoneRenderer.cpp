#include "ExamModelItemSmartphoneRenderer.h"

#include "moc_ExamModelItemSmartphoneRenderer.cpp"
