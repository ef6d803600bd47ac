#include "FinalStepView.h"

#include "ApplicationFeatureContainer.h"
#include "Enum.h"
#include "SessionData.h"

QStringList FinalStepView::buildMenuItemList()
{
    const ApplicationFeatureContainer &features = SessionData::applicationFeatures();
    QStringList commands;
    if (features.examSimulation())
        commands += Enum::COMMAND_ExamSimulation;
    if (features.flashCards())
        commands += Enum::COMMAND_FlashCard;
    return commands;
}

#include "moc_FinalStepView.cpp"
