/*
 * Names the commands behind the three choices of the start screen: practice by topics, exam
 * simulation and additional training.
 */
#include "BKF_StartScreenView.h"

#include "Enum.h"

QString BKF_StartScreenView::mainCommand() const
{
    return Enum::COMMAND_BKF_PracticeByTopics;
}

QString BKF_StartScreenView::secondaryCommand() const
{
    return Enum::COMMAND_BKF_ExamSimulation;
}

QString BKF_StartScreenView::additionalCommand() const
{
    return Enum::COMMAND_BKF_AdditionalTraining;
}

#include "moc_BKF_StartScreenView.cpp"
