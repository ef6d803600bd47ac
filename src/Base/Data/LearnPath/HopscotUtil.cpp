#include "HopscotUtil.h"

#include "IStatusManager.h"
#include "StatusData.h"
#include "TokenLink.h"
#include "VarnApplication.h"

using namespace Qt::StringLiterals;

void HopscotUtil::startHopscot()
{
    static TokenLink link;
    if (!link.isFresh() && StatusData::instance().offlineMode())
        return IStatusManager::instance().handleNoOfflineQuestions(startHopscot, OfflineEnd::NotSupported);
    link.open(VarnApplication::isIOS() ? u"IOS_Hopscot"_s : u"ANDROID_Hopscot"_s);
}
