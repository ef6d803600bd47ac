#include "ManagementConnectionFeedback.h"

#include "Accessors.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "ManagementStatusContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Texts.h"

using namespace Qt::StringLiterals;

namespace {

ManagementStatusContainer &school()
{
    return SessionData::managementStatus();
}

/// Not meant for the student.
bool isTechnical(const QString &message)
{
    return message.startsWith(u'[');
}

} // namespace

void ManagementConnectionFeedback::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, reloadTallyButton, &ManagementConnectionFeedback::reload);
    if (part == rtError)
        showText();
}

void ManagementConnectionFeedback::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &ManagementConnectionFeedback::showText);
    subscribe(&school(), &ManagementStatusContainer::change, this, &ManagementConnectionFeedback::showText);
    showText();
}

void ManagementConnectionFeedback::showText()
{
    if (!rtError || school().requestSuccess() ||
        school().studentStatusResult() == GetStudentStatusResult::NoStudentContainerFound)
        return;
    const QString message = school().errorMessage();
    const bool isForStudents = !message.isEmpty() && !isTechnical(message);
    const QString text = getText(u"Header.Error.NoTallyConnection"_s);
    rtError->setProperty("textFlow", isForStudents ? message : text.toHtmlEscaped());
}

void ManagementConnectionFeedback::reload()
{
    if (status().refusesOffline(&status(), &ManagementConnectionFeedback::reload))
        return;
    const Request *request = requests().loadManagementData();
    connect(request, &Request::done, request, [] {
        const QString message = school().errorMessage();
        if (!school().requestSuccess() && isTechnical(message))
            showError(message);
    });
}

#include "moc_ManagementConnectionFeedback.cpp"
