#include "BGQ_StartScreenView.h"

#include "Enum.h"

QString BGQ_StartScreenView::mainCommand() const
{
    return Enum::COMMAND_bGQ_PracticeByTopics;
}

QString BGQ_StartScreenView::secondaryCommand() const
{
    return Enum::COMMAND_bGQ_ExamSimulation;
}

QString BGQ_StartScreenView::additionalCommand() const
{
    return Enum::COMMAND_bGQ_AdditionalTraining;
}

#include "moc_BGQ_StartScreenView.cpp"
