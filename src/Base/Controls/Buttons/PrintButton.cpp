#include "PrintButton.h"

#include "ApplicationFeatureContainer.h"
#include "IHostPage.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

bool PrintButton::isAvailable()
{
    return IHostPage::instance() && SessionData::applicationFeatures().printLearningState;
}

void PrintButton::onMouseClick()
{
    if (IHostPage *page = IHostPage::instance())
        page->call(u"PrintAchievementCheckReport"_s, {});
}

#include "moc_PrintButton.cpp"
