#include "RoadlensUtil.h"

#include "ConfigContainer.h"
#include "DateUtil.h"
#include "FrameClock.h"
#include "IRequestManager.h"
#include "IScreenServices.h"
#include "IStatusManager.h"
#include "RequestEvent.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusData.h"
#include "StringTableContainer.h"
#include "VarnApplication.h"

#include <utility>

using namespace Qt::StringLiterals;

namespace {

/// How long the service's address stays good.
constexpr qint64 AddressMilliseconds = 300'000;
constexpr int HintSeconds = 10;

QString s_address;
QDateTime s_addressTime;
/// Whoever taps twice asks twice, but wants one page.
bool s_isAwaited = false;

/// The text of this edition.
QString text(const QString &key)
{
    return SessionData::stringTable().getText(
        (SessionData::config().corvelAskgrid() ? u"corvel.Praxis."_s : u"Roadlens."_s) + key);
}

void open(const QString &address)
{
    IRequestManager::instance().openWithToken(QUrl(address));
}

/// Browsers may keep back a page that opens by itself, but not one that the student asks for.
void showPopUpBlockerHint()
{
    auto *subject = new QObject(&FrameClock::instance());
    IScreenServices::instance().showMessage(
        {.message = text(u"PopUpBlockerHint"_s),
         .yesLabel = text(u"Start"_s),
         .noLabel = SessionData::stringTable().getText(u"MessageBox.NotNow"_s),
         .subject = subject,
         .yes = RoadlensUtil::startRoadlens});
    FrameClock::instance().callInSeconds(HintSeconds, subject, [subject] { delete subject; });
}

void onToken(const RequestEvent &answer)
{
    if (!std::exchange(s_isAwaited, false))
        return;
    if (answer.tokenUrl().isEmpty()) {
        const QString reason = answer.errorMessage();
        IScreenServices::instance().showMessage(
            {.message =
                 reason.isEmpty() ? SessionData::stringTable().getText(u"Error.InternalServer"_s) : reason,
             .icon = MessageRequest::Icon::Error});
        return;
    }
    s_address = answer.tokenUrl();
    s_addressTime = DateUtil::now();
    open(s_address);
    if (!SessionData::config().mobile)
        showPopUpBlockerHint();
}

} // namespace

void RoadlensUtil::forgetAddress()
{
    s_address.clear();
    s_isAwaited = false;
}

void RoadlensUtil::startRoadlens()
{
    if (StatusData::instance().offlineMode())
        return IStatusManager::instance().handleNoOfflineQuestions(startRoadlens, false, true);
    if (!s_address.isEmpty() && s_addressTime.msecsTo(DateUtil::now()) <= AddressMilliseconds)
        return open(s_address);
    // Who has started the trainer needs no offer any more. The request takes the news along.
    SettingContainer &settings = SessionData::settings();
    settings.setStudentRoadlensStep4Offered(true);
    settings.setStudentRoadlensStatusGreenOffered(true);
    const ConfigContainer &config = SessionData::config();
    const QString kind = !config.mobile || config.desktop ? u"WEB_Roadlens"_s
                         : VarnApplication::isIOS()       ? u"IOS_Roadlens"_s
                                                          : u"ANDROID_Roadlens"_s;
    s_isAwaited = true;
    const IRequest *request = IRequestManager::instance().requestToken(kind);
    QObject::connect(request, &IRequest::done, request, [request] { onToken(request->event()); });
}

void RoadlensUtil::offerRoadlens(const QString &key)
{
    const StringTableContainer &texts = SessionData::stringTable();
    IScreenServices::instance().showMessage({.message = texts.getText(key),
                                             .yesLabel = text(u"Start"_s),
                                             .noLabel = texts.getText(u"MessageBox.NotNow"_s),
                                             .yes = startRoadlens});
}
