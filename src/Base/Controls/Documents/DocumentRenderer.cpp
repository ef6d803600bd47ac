#include "DocumentRenderer.h"

#include "Accessors.h"
#include "Application.h"
#include "ConfigContainer.h"
#include "DocumentStatusContainer.h"
#include "GetText.h"
#include "INotificationManager.h"
#include "IScreenServices.h"
#include "ManagementStatusContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"

using namespace Qt::StringLiterals;

void DocumentRenderer::partAdded(const SkinPartBase &part)
{
    DocumentSmallRenderer::partAdded(part);
    onClick(part, infoButton, &DocumentRenderer::showInfo);
    onClick(part, feedbackButton, &DocumentRenderer::onFeedbackClick);
    if (part == feedbackButton)
        showFeedback();
}

void DocumentRenderer::onDataChange()
{
    DocumentSmallRenderer::onDataChange();
    const auto document = this->document();
    if (!document)
        return;
    const bool needsSignature = document->signable() && !document->isSigned();
    setShowIconCorrect(!needsSignature && !document->invoice() && isUploaded());
    setShowIconExpand(!document->signable() && !document->invoice() && !isUploaded() &&
                      settings().isCloudCustomer);
    setShowIconSign(config().mobile && needsSignature);
    setShowInfoButton(!document->invoice() &&
                      (!SessionData::managementStatus().documentsFromTally() || !document->info().isEmpty()));
    setShowSubTitle(true);
    if (document->invoice())
        setSubTitle(SessionData::stringTable().getShortDateString(document->date()));
    showFeedback();
}

void DocumentRenderer::showFeedback()
{
    const auto document = this->document();
    if (!feedbackButton || !document)
        return;
    feedbackButton->setShown(!document->invoice());
    feedbackButton->setSelected(isUploaded());
    // What the school has or keeps itself is no matter of the student's.
    feedbackButton->setEnabled(!document->canDownload() &&
                               !SessionData::managementStatus().documentsFromTally());
}

void DocumentRenderer::onFeedbackClick()
{
    const auto document = this->document();
    if (!document)
        return;
    document->setPresent(!document->present());
    onDataChange();
    INotificationManager &reminders = status().notification();
    reminders.checkDocumentExamTaskRequestReminder();
    reminders.checkDocumentExamTaskExpiryReminder();
}

void DocumentRenderer::showInfo() const
{
    const auto document = this->document();
    if (!document)
        return;
    showMessage(SessionData::managementStatus().documentsFromTally() ? document->info()
                                                                     : getText(document->infoKey()));
}

void DocumentRenderer::onMouseClick()
{
    if (!document() || !showIconSign())
        return DocumentSmallRenderer::onMouseClick();
    if (!status().refusesOffline(this, {}))
        Application::instance().schoolDocuments().documentManager().startSignDocument(document()->id());
}

#include "moc_DocumentRenderer.cpp"
