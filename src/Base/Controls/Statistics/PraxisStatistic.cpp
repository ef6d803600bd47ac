/*
 * Passes one percentage on to a display and a text in the skin, again whenever the number, the
 * texts or one of the two parts changes.
 */
#include "PraxisStatistic.h"

#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
#include "Texts.h"
#include "WriteLabel.h"

void PraxisStatistic::partAdded(const SkinPartBase &part)
{
    PushButton::partAdded(part);
    if (part == percentageDisplay || part == percentageText)
        updatePercentage();
}

void PraxisStatistic::enterScreen()
{
    PushButton::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &PraxisStatistic::updatePercentage);
}

void PraxisStatistic::updatePercentage()
{
    if (qIsNaN(percentage()))
        return;
    // The text may be added before the display, and partAdded() calls this for either.
    if (percentageDisplay)
        percentageDisplay->setCorrectPercentage(percentage());
    writeLabel(percentageText, SessionData::stringTable().getShareString(percentage()));
}

#include "moc_PraxisStatistic.cpp"
