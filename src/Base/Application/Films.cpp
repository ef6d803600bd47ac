#include "Films.h"

#include "Accessors.h"
#include "FrameClock.h"
#include "IDrivingSchool.h"
#include "IScreenServices.h"
#include "PracticalPackageContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "Student.h"
#include "VarnApplication.h"
#include "VideoMenuElement.h"
#include "Vimeo.h"

using namespace Qt::StringLiterals;

void Films::playVideo(qint64 mediaItemLanguageId, const Video &video)
{
    requests().loadURL(mediaItemLanguageId, this, [=](const QUrl &address) {
        QVariantMap properties{{u"source"_s, address},
                               {u"title"_s, video.title},
                               {u"allowControlBar"_s, video.allowControlBar},
                               {u"allowClose"_s, video.allowClose},
                               {u"level"_s, video.level},
                               {u"mediaItemLanguageId"_s, mediaItemLanguageId}};
        if (video.questionId)
            properties.insert(u"questionId"_s, *video.questionId);
        screen().showPopUp(u"VideoPopUpElement"_s, properties);
    });
}

void Films::playQuestionVideo(qint64 mediaItemLanguageId, const QString &title, bool allowClose,
                              const std::function<void()> &started)
{
    requests().loadURL(mediaItemLanguageId, this, [=](const QUrl &address) {
        screen().showPopUp(u"QuestionVideoPopUpElement"_s, {{u"source"_s, address},
                                                            {u"title"_s, title},
                                                            {u"allowClose"_s, allowClose},
                                                            {u"started"_s, QVariant::fromValue(started)}});
    });
}

bool Films::playExternalVideo(const QUrl &address, const QString &title,
                              const std::function<void()> &whenClosed)
{
    return screen().showPopUp(
        u"IntroVideoPopupElement"_s,
        {{u"source"_s, address}, {u"title"_s, title}, {u"whenClosed"_s, QVariant::fromValue(whenClosed)}});
}

void Films::playVideoMenu(const std::shared_ptr<VideoMenuElement> &element,
                          const std::function<void()> &closed)
{
    const double film = element->videoId();
    // The student goes on without it.
    if (qIsNaN(film))
        return FrameClock::instance().callLater(this, closed);
    requests().loadURL(qint64(film), this, [element, closed](const QUrl &address) {
        // The student may have left the package meanwhile.
        if (SessionData::practicalPackage().currentElement() != element)
            return;
        screen().showPopUp(u"VideoMenuPopUpElement"_s, {{u"source"_s, address},
                                                        {u"videoMenu"_s, QVariant::fromValue(element)},
                                                        {u"closeHandler"_s, QVariant::fromValue(closed)}});
    });
}

void Films::playIntroVideo(const QObject *context, const std::function<void()> &shown)
{
    const bool hasCalendar = IDrivingSchool::instance().hasCalendar();
    const QString id =
        student().hasRoadlens()
            ? (hasCalendar ? settings().vimeoSummitRlCalendarIntroId : settings().vimeoSummitRlIntroId)
            : (hasCalendar ? settings().vimeoSummitCalendarIntroId : settings().vimeoSummitIntroId);
    Vimeo::findFile(Vimeo::listOf(id), VarnApplication::isIOS() ? u"hls"_s : u"hd"_s, context,
                    [shown](const QString &link) {
                        if (playExternalVideo(QUrl(link), {}))
                            shown();
                    });
}

#include "moc_Films.cpp"
