#include "RoadlensUtil.h"

#include "ConfigContainer.h"
#include "IRequestManager.h"
#include "IScreenServices.h"
#include "RequestEvent.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusData.h"
#include "StringTableContainer.h"
#include "VarnApplication.h"

using namespace Qt::StringLiterals;

void RoadlensUtil::startRoadlens()
{
    // Who has started the trainer needs no offer any more. The request takes the news along.
    SettingContainer &settings = SessionData::settings();
    settings.setStudentRoadlensStep4Offered(true);
    settings.setStudentRoadlensStatusGreenOffered(true);
    if (StatusData::instance().offlineMode())
        return;
    const ConfigContainer &config = SessionData::config();
    const QString kind = !config.mobile || config.desktop ? u"WEB_Roadlens"_s
                         : VarnApplication::isIOS()       ? u"IOS_Roadlens"_s
                                                          : u"ANDROID_Roadlens"_s;
    const IRequest *request = IRequestManager::instance().requestToken(kind);
    QObject::connect(request, &IRequest::done, request, [request] {
        IRequestManager::instance().openWithToken(QUrl(request->event().tokenUrl()));
    });
}

void RoadlensUtil::offerRoadlens(const QString &key)
{
    const StringTableContainer &texts = SessionData::stringTable();
    const bool isClientEdition = SessionData::config().corvelAskgrid();
    IScreenServices::instance().showMessage(
        {.message = texts.getText(key),
         .yesLabel = texts.getText(isClientEdition ? u"corvel.Praxis.Start"_s : u"Roadlens.Start"_s),
         .noLabel = texts.getText(u"MessageBox.NotNow"_s),
         .yes = startRoadlens});
}
