#include "DocumentExamTaskRequestComponent.h"

#include "DocumentStatusContainer.h"
#include "INotificationManager.h"
#include "IScreenServices.h"
#include "ManagementStatusContainer.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

static DocumentStatusContainer &documents()
{
    return SessionData::documentStatus();
}

void DocumentExamTaskRequestComponent::update()
{
    const StringTableContainer &texts = SessionData::stringTable();
    const bool isRequested = documents().examTaskRequested();
    const QDateTime date = documents().examTaskRequestDate();
    if (isRequested && date.isValid())
        writeLabel(lblSubText, StringUtil::fill(texts.getText(u"Documents.Request.Executed"_s),
                                                texts.getShortDateString(date)));
    else
        writeLabel(lblSubText,
                   texts.getText(isRequested                         ? u"Documents.Request.ExecutedNoDate"_s
                                 : documents().allDocumentsPresent() ? u"Documents.Request"_s
                                                                     : u"Documents.Request.CompleteAll"_s));
    const bool mayEnter = !SessionData::managementStatus().documentsFromTally();
    const bool isReady = mayEnter && !isRequested && documents().allDocumentsPresent();
    const bool isWaiting = isRequested && !documents().hasExamTaskExpiry();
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
            documents().setExamTaskRequestDate(date);
        else
            documents().setExamTaskRequested(true);
        StatusManager::instance().notification().checkDocumentExamTaskRequestReminder();
        documents().setAllDocumentsPresent();
        documents().save();
    };
    const StringTableContainer &texts = SessionData::stringTable();
    IScreenServices::instance().showPopUp(u"NewDocumentsDateBox"_s,
                                          {{u"title"_s, texts.getText(u"Documents.DateBoxTitle"_s)},
                                           {u"subtext"_s, texts.getText(u"Documents.DateBoxSubtext"_s)},
                                           {u"previousDate"_s, previous},
                                           {u"answer"_s, QVariant::fromValue(answer)}});
}

QDateTime DocumentExamTaskRequestComponent::previousDate() const
{
    return documents().examTaskRequestDate();
}

std::function<void()> DocumentExamTaskRequestComponent::revert() const
{
    return [] {
        documents().setExamTaskRequested(false);
        documents().save();
    };
}

#include "moc_DocumentExamTaskRequestComponent.cpp"
