/*
 * Asks the hosting page to print, which is on offer only with such a page and the feature switched
 * on.
 */
#include "PrintButton.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "IHostPage.h"

using namespace Qt::StringLiterals;

bool PrintButton::isAvailable()
{
    return IHostPage::instance() && features().printLearningState;
}

void PrintButton::onMouseClick()
{
    if (IHostPage *page = IHostPage::instance())
        page->call(u"PrintAchievementCheckReport"_s, {});
}

#include "moc_PrintButton.cpp"
