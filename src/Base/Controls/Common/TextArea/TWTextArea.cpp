#include "TWTextArea.h"

#include "moc_TWTextArea.cpp"
