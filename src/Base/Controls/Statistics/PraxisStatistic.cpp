#include "PraxisStatistic.h"

#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
#include "WriteLabel.h"

void PraxisStatistic::partAdded(const SkinPartBase &part)
{
    PushButton::partAdded(part);
    if (part == percentageDisplay || part == percentageText)
        updatePercentage();
}

void PraxisStatistic::updatePercentage()
{
    if (qIsNaN(percentage()))
        return;
    if (percentageDisplay)
        percentageDisplay->setCorrectPercentage(percentage());
    writeLabel(percentageText, SessionData::stringTable().getShareString(percentage()));
}

#include "moc_PraxisStatistic.cpp"
