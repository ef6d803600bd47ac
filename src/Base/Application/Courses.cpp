#include "Courses.h"

#include "Accessors.h"
#include "BlendedLearningContainer.h"
#include "DataProviderBase.h"
#include "Enum.h"
#include "Films.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "Log4Flex.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "StudentTime.h"
#include "WhileHere.h"

#include <QJsonDocument>

using namespace Qt::StringLiterals;

namespace {

/// Opens the page that the function makes of the token.
void openWithToken(const QString &key, const QString &parameter, const QObject *context,
                   const std::function<QString(const QString &token)> &page)
{
    if (status().refusesOffline(context, [=] { openWithToken(key, parameter, context, page); }))
        return;
    Request *request = requests().requestToken(key, parameter);
    QObject::connect(request, &Request::done, context, whileHere([request, page] {
                         const RequestEvent &answer = request->event();
                         if (!answer.tokenUrl().isEmpty())
                             return requests().openWithToken(QUrl(page(answer.tokenUrl())));
                         const QString reason = answer.errorMessage();
                         showError(reason.isEmpty() ? getText("Error.InternalServer") : reason);
                     }));
}

/// What is put behind the address must not lead anywhere else: whoever serves the page gets the student's
/// token.
bool isBelow(const QUrl &page, const QUrl &address)
{
    const auto plain = [](const QUrl &url) {
        return url.adjusted(QUrl::RemoveQuery | QUrl::RemoveFragment | QUrl::NormalizePathSegments);
    };
    const QUrl base = plain(address);
    const QUrl target = plain(page);
    // Browsers take a backslash for a slash.
    return page.isValid() && !page.path(QUrl::FullyDecoded).contains(u'\\') &&
           target.adjusted(QUrl::RemovePath) == base.adjusted(QUrl::RemovePath) &&
           target.path().startsWith(base.path());
}

void refuseCourse(const QString &course)
{
    Log4Flex::error(u"The course '%1' leads away from the address of the courses."_s.arg(course));
    showError(getText("Error.InternalServer"));
}

void playCourseVideo(const QString &videoKey)
{
    const auto video = SessionData::blendedLearning().getVideo(videoKey);
    if (video && !video->url.isEmpty())
        Films::playExternalVideo(QUrl(video->url), video->title);
}

} // namespace

Courses::Courses()
{
    connect(&StudentTime::instance(), &StudentTime::ended, this, [this] { m_actor = {}; });
}

void Courses::startBlendedLearning(const QString &rootDocument, std::optional<int> votingElementId,
                                   const QString &votingCode, const QString &activityId)
{
    const QString address = settings().uriBlendedLearning();
    const QString course = address + rootDocument;
    if (rootDocument.contains(u'?') || rootDocument.contains(u'#') || !isBelow(QUrl(course), QUrl(address)))
        return refuseCourse(rootDocument);
    QJsonObject actor{{u"name"_s, student().name()}, {u"user"_s, requests().dataProvider()->login()}};
    if (votingElementId)
        actor.insert(u"vid"_s, *votingElementId);
    if (!votingCode.isNull())
        actor.insert(u"vcode"_s, votingCode);
    m_actor = actor;
    openWithToken(u"TOKEN_BlendedLearning"_s, course, this, [=](const QString &token) {
        const QByteArray learner = QJsonDocument(actor).toJson(QJsonDocument::Compact);
        QString page = course + "?endpoint="_L1 + settings().uriLRS() + "&auth="_L1 + token + "&actor="_L1 +
                       QString::fromLatin1(learner.toPercentEncoding());
        if (!activityId.isNull())
            page += "&activity_id=http://"_L1 + activityId;
        return page;
    });
}

void Courses::startBlendedLearningOnWebTraining(const QString &courseKey)
{
    openWithToken(u"TOKEN_BlendedLearning_Html"_s, {}, this, [courseKey](QString page) {
        const QString placeholder = u"[pCourseId]"_s;
        const qsizetype place = page.indexOf(placeholder);
        if (place < 0)
            return page;
        const QUrl training(page.left(place));
        page.replace(place, placeholder.size(), QString::fromLatin1(QUrl::toPercentEncoding(courseKey)));
        return isBelow(QUrl(page), training) ? page : QString();
    });
}

void Courses::openCertificate(const QString &courseKey)
{
    openWithToken(u"TOKEN_BlendedLearning"_s, courseKey, this, [courseKey](const QString &token) {
        return settings().uriBlendedLearningCertificate() + "?token="_L1 + token + "&key="_L1 +
               QString::fromLatin1(QUrl::toPercentEncoding(courseKey));
    });
}

bool Courses::onBlendedLearningCommand(const QString &command)
{
    const std::pair<QString, std::function<void(const QString &)>> commands[] = {
        {u"#Module"_s, [this](const QString &key) { startModule(key); }},
        {u"#Video"_s, &playCourseVideo},
        {u"#External"_s,
         [](const QString &address) {
             screen().openAddress(QUrl(QUrl::fromPercentEncoding(address.toUtf8())));
         }},
        {u"#RefreshStatus"_s,
         [](const QString &) { requests().loadBlendedLearning(Enum::BLENDED_LEARNING_ProfessionalDriver); }},
    };
    for (const auto &[name, carryOut] : commands) {
        if (command.startsWith(name)) {
            carryOut(command.mid(name.size()));
            return true;
        }
    }
    return false;
}

void Courses::startModule(const QString &courseKey)
{
    const bool isVoting = status().isIn({Enum::STATE_VotingWithBlendedLearning});
    const auto course = SessionData::blendedLearning().getCourse(courseKey, !isVoting);
    if (!course)
        return;
    const QJsonValue votingElement = m_actor.value(u"vid"_s);
    startBlendedLearning(course->rootDocument,
                         votingElement.isDouble() ? std::optional(votingElement.toInt()) : std::nullopt,
                         m_actor.value(u"vcode"_s).toString());
}

#include "moc_Courses.cpp"
