#include "DocumentExamTaskComponent.h"

#include "Accessors.h"
#include "DateUtil.h"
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

namespace {

/// The last day of the year that begins with the exam task.
QDateTime expiryOf(QDate issued)
{
    // Days that a month does not have run into the next one.
    const QDate sameDay = QDate(issued.year() + 1, issued.month(), 1).addDays(issued.day() - 1);
    return DateUtil::localTime(sameDay.addDays(-1), QTime(0, 0));
}

} // namespace

void DocumentExamTaskComponent::update()
{
    const StringTableContainer &texts = SessionData::stringTable();
    const bool fromSchool = SessionData::managementStatus().documentsFromTally();
    const bool isThere = SessionData::documentStatus().hasExamTaskExpiry();
    if (isThere)
        writeLabel(lblSubText,
                   getText(SessionData::documentStatus().examTaskExpiryNotRunOut()
                               ? u"Documents.Request.ExamTask"_s
                               : u"Documents.Request.ExamTaskExpired"_s,
                           texts.getShortDateString(SessionData::documentStatus().examTaskExpiry())));
    else
        writeLabel(lblSubText,
                   getText(fromSchool ? u"Documents.VerifyTaskTally"_s : u"Documents.VerifyTask"_s));
    btnInfo->setShown(!isThere && !fromSchool);
    btnMark->setShown(!isThere && !fromSchool);
    btnChange->setShown(isThere && !fromSchool);
    feedbackSymbol->setVisible(isThere);
}

void DocumentExamTaskComponent::chooseDate(const QDateTime &previous) const
{
    const std::function<void(const QDateTime &)> answer = [](const QDateTime &date) {
        if (!date.isValid())
            return;
        SessionData::documentStatus().setExamTaskExpiry(expiryOf(date.date()));
        status().notification().checkDocumentExamTaskExpiryReminder();
        SessionData::documentStatus().setAllDocumentsPresent();
        SessionData::documentStatus().save();
    };
    screen().showPopUp(u"NewDocumentsDateBox"_s, {{u"title"_s, getText(u"Documents.Request.ExamDate"_s)},
                                                  {u"subtext"_s, getText(u"Documents.Request.ExamDateSub"_s)},
                                                  {u"previousDate"_s, previous},
                                                  {u"skipLabel"_s, getText(u"MessageBox.Cancel"_s)},
                                                  {u"answer"_s, QVariant::fromValue(answer)}});
}

QDateTime DocumentExamTaskComponent::previousDate() const
{
    // Confirming it must leave the expiry as it is.
    const QDate expiry = SessionData::documentStatus().examTaskExpiry().date();
    return DateUtil::localTime(expiry.addDays(1).addYears(-1), QTime(0, 0));
}

std::function<void()> DocumentExamTaskComponent::revert() const
{
    return [] {
        SessionData::documentStatus().setExamTaskExpiry({});
        SessionData::documentStatus().save();
    };
}

#include "moc_DocumentExamTaskComponent.cpp"
