#include "DocumentExamTaskRequestComponent.h"

#include "Accessors.h"
#include "DocumentStatusContainer.h"
#include "GetText.h"
#include "INotificationManager.h"
#include "IScreenServices.h"
#include "ManagementStatusContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

void DocumentExamTaskRequestComponent::update()
{
    const StringTableContainer &texts = SessionData::stringTable();
    const bool isRequested = SessionData::documentStatus().examTaskRequested();
    const QDateTime date = SessionData::documentStatus().examTaskRequestDate();
    if (isRequested && date.isValid())
        writeLabel(lblSubText, getText(u"Documents.Request.Executed"_s, texts.getShortDateString(date)));
    else
        writeLabel(lblSubText, getText(isRequested ? u"Documents.Request.ExecutedNoDate"_s
                                       : SessionData::documentStatus().allDocumentsPresent()
                                           ? u"Documents.Request"_s
                                           : u"Documents.Request.CompleteAll"_s));
    const bool mayEnter = !SessionData::managementStatus().documentsFromTally();
    const bool isReady = mayEnter && !isRequested && SessionData::documentStatus().allDocumentsPresent();
    const bool isWaiting = isRequested && !SessionData::documentStatus().hasExamTaskExpiry();
    btnInfo->setShown(isReady);
    btnMark->setShown(isReady);
    btnChange->setShown(isWaiting && mayEnter);
    feedbackSymbol->setVisible(isRequested);
    lblFeedback->setVisible(isWaiting);
}

void DocumentExamTaskRequestComponent::chooseDate(const QDateTime &previous) const
{
    const std::function<void(const QDateTime &)> answer = [](const QDateTime &date) {
        if (date.isValid())
            SessionData::documentStatus().setExamTaskRequestDate(date);
        else
            SessionData::documentStatus().setExamTaskRequested(true);
        status().notification().checkDocumentExamTaskRequestReminder();
        SessionData::documentStatus().setAllDocumentsPresent();
        SessionData::documentStatus().save();
    };
    screen().showPopUp(u"NewDocumentsDateBox"_s, {{u"title"_s, getText(u"Documents.DateBoxTitle"_s)},
                                                  {u"subtext"_s, getText(u"Documents.DateBoxSubtext"_s)},
                                                  {u"previousDate"_s, previous},
                                                  {u"answer"_s, QVariant::fromValue(answer)}});
}

QDateTime DocumentExamTaskRequestComponent::previousDate() const
{
    return SessionData::documentStatus().examTaskRequestDate();
}

std::function<void()> DocumentExamTaskRequestComponent::revert() const
{
    return [] {
        SessionData::documentStatus().setExamTaskRequested(false);
        SessionData::documentStatus().save();
    };
}

#include "moc_DocumentExamTaskRequestComponent.cpp"
