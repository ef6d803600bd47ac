/*
 * Offers the exam simulation first and flash cards second, each if the account has it; the list
 * may be empty.
 */
#include "FinalStepView.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "Enum.h"

QStringList FinalStepView::buildMenuItemList()
{
    QStringList commands;
    if (features().examSimulation())
        commands += Enum::COMMAND_ExamSimulation;
    if (features().flashCards())
        commands += Enum::COMMAND_FlashCard;
    return commands;
}

#include "moc_FinalStepView.cpp"
