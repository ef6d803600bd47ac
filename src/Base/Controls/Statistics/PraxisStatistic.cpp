#include "PraxisStatistic.h"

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
    writeLabel(percentageText, StringUtil::fromNumber(percentage()) + u'%');
}

#include "moc_PraxisStatistic.cpp"
