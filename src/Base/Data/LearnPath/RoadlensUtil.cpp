#include "RoadlensUtil.h"

#include "ConfigContainer.h"
#include "Edition.h"
#include "FrameClock.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "IStatusManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusData.h"
#include "TokenLink.h"
#include "VarnApplication.h"

using namespace Qt::StringLiterals;

namespace {

constexpr int HintSeconds = 10;

TokenLink s_link;

/// The text of this edition.
QString text(const QString &key)
{
    return getText((SessionData::edition().clientBrand ? u"corvel.Praxis."_s : u"Roadlens."_s) + key);
}

/// Browsers may keep back a page that opens by itself, but not one that the student asks for.
void showPopUpBlockerHint()
{
    auto *subject = new QObject(&FrameClock::instance());
    IScreenServices::instance().showMessage({.message = text(u"PopUpBlockerHint"_s),
                                             .yesLabel = text(u"Start"_s),
                                             .noLabel = getText(u"MessageBox.NotNow"_s),
                                             .subject = subject,
                                             .yes = RoadlensUtil::startRoadlens});
    FrameClock::instance().callInSeconds(HintSeconds, subject, [subject] { delete subject; });
}

} // namespace

void RoadlensUtil::forgetAddress()
{
    s_link.forget();
}

void RoadlensUtil::startRoadlens()
{
    if (StatusData::instance().offlineMode())
        return IStatusManager::instance().handleNoOfflineQuestions(startRoadlens, OfflineEnd::NotSupported);
    const ConfigContainer &config = SessionData::config();
    if (!s_link.isFresh()) {
        // Who has started the trainer needs no offer any more. The request takes the news along.
        SettingContainer &settings = SessionData::settings();
        settings.setStudentRoadlensStep4Offered(true);
        settings.setStudentRoadlensStatusGreenOffered(true);
    }
    const QString kind = !config.mobile || config.desktop ? u"WEB_Roadlens"_s
                         : VarnApplication::isIOS()       ? u"IOS_Roadlens"_s
                                                          : u"ANDROID_Roadlens"_s;
    s_link.open(kind, [] {
        if (!SessionData::config().mobile)
            showPopUpBlockerHint();
    });
}

void RoadlensUtil::offerRoadlens(const QString &key)
{
    IScreenServices::instance().showMessage({.message = getText(key),
                                             .yesLabel = text(u"Start"_s),
                                             .noLabel = getText(u"MessageBox.NotNow"_s),
                                             .yes = startRoadlens});
}
