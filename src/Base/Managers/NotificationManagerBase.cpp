/*
 * Schedules and cancels local reminders from the student's training start, exam dates and document
 * state, and acts on them once the device hands them back. The check methods compute a time, build
 * a payload through reminder and pass it to the device. On return, handleNotification holds the
 * payload in m_currentNotification or puts it off; processNotification compares the account and
 * the offline state, and act opens the matching view or question. If the lesson status has to be
 * fetched first, the payload stays held and the callback runs processNotification again.
 */
#include "NotificationManagerBase.h"

#include "Accessors.h"
#include "DateUtil.h"
#include "Enum.h"
#include "GetText.h"
#include "IDrivingSchool.h"
#include "IScreenServices.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"

using namespace Qt::StringLiterals;

namespace {

INotificationManager &device()
{
    return status().notification();
}

// Title and message must come in as finished texts, while the action comes as a key and is looked
// up here. The account id goes into the payload so that processNotification can drop a reminder
// that belongs to another student.
NotificationWrapper reminder(int id, const QDateTime &date, const QString &title, const QString &message,
                             const QString &actionKey)
{
    NotificationWrapper notification;
    notification.setId(id);
    notification.setTimestamp(date);
    notification.setAccountId(student().accountId());
    notification.setTitle(title);
    notification.setMessage(message);
    notification.setAction(getText(actionKey));
    return notification;
}

/// The exam's date, and its time where the student has entered it.
QString examText(const QString &classKey, const QDateTime &examDate)
{
    // A null class key stands for the theory exam. A practical exam without school dates gives the
    // key "Notification.TheoryLesson.Message.Praxis"; a theory exam with them gives
    // "Notification.TheoryLesson.Message.Theory.Date".
    const QString exam = classKey.isNull() ? u"Theory"_s : u"Praxis"_s;
    const bool isFromSchool = classKey.isNull() ? IDrivingSchool::instance().theoreticalLessonsFromTally()
                                                : IDrivingSchool::instance().practicalLessonsFromTally();
    const StringTableContainer &texts = SessionData::stringTable();
    return getText(u"Notification.TheoryLesson.Message."_s + exam + (isFromSchool ? u".Date"_s : QString()),
                   texts.getShortDateString(examDate), texts.getShortTimeString(examDate));
}

// Schedules only when all documents are present, self-capture is active and the date in question
// is still unknown; otherwise the reminder is cancelled. The delay counts from now, so a later
// check yields a later time.
void checkExamTaskReminder(int id, const QDateTime &knownDate, double delay, const QString &messageKey)
{
    if (!IDrivingSchool::instance().allDocumentsPresent() || knownDate.isValid() ||
        !IDrivingSchool::instance().selfCaptureDocumentsActive())
        return device().cancelingLocalNotification(id);
    device().scheduleLocalNotification(
        reminder(id, DateUtil::addMinutes(DateUtil::now(), delay), getText(u"Notification.Documents.Title"_s),
                 getText(messageKey), u"Documents.Request.NotificationDate"_s));
}

} // namespace

// Checks

void NotificationManagerBase::checkDocumentReminder()
{
    const QDateTime start = DateUtil::parseDate_DD_MM_YYYY_HH_MM(student().startOfTraining());
    // Without a valid start there is nothing to count the delays from.
    if (!start.isValid())
        return;
    const std::pair<int, double> reminders[]{
        {Enum::NOTIFICATION_DocumentsFirstReminder,
         settings().documentsFirstReminderNotificationDelayInMinutes},
        {Enum::NOTIFICATION_DocumentsSecondReminder,
         settings().documentsSecondReminderNotificationDelayInMinutes},
    };
    const bool isNeeded = !IDrivingSchool::instance().documentsFromTally() &&
                          !IDrivingSchool::instance().allDocumentsPresent() &&
                          IDrivingSchool::instance().selfCaptureDocumentsActive();
    // Each reminder is cancelled before it is considered again, so one that is no longer needed
    // does not stay on the device. With a start at 08:00 on 1 March and a delay of 1440 minutes,
    // the date is 08:00 on 2 March; a check on 3 March cancels it and schedules nothing.
    for (const auto &[id, delay] : reminders) {
        device().cancelingLocalNotification(id);
        const QDateTime date = DateUtil::addMinutes(start, delay);
        if (isNeeded && DateUtil::now() < date)
            device().scheduleLocalNotification(reminder(id, date, getText(u"Notification.Documents.Title"_s),
                                                        getText(u"Notification.Documents.Message"_s),
                                                        u"Notification.ExamDate.Action"_s));
    }
}

void NotificationManagerBase::checkDocumentExamTaskRequestReminder()
{
    checkExamTaskReminder(Enum::NOTIFICATION_DocumentsExamTaskRequestReminder,
                          IDrivingSchool::instance().examTaskRequestDate(),
                          settings().documentsExamTaskRequestReminderNotificationDelayInMinutes,
                          u"Documents.Request.Notification"_s);
}

void NotificationManagerBase::checkDocumentExamTaskExpiryReminder()
{
    checkExamTaskReminder(Enum::NOTIFICATION_DocumentsExamTaskExpiryReminder,
                          IDrivingSchool::instance().examTaskExpiry(),
                          settings().documentsExamTaskExpiryReminderNotificationDelayInMinutes,
                          u"Documents.ExamTask.Notification"_s);
}

// Both reminders count back from the exam: for an exam at 10:00 on the 12th, a delay of 1440
// minutes gives 10:00 on the 11th. An invalid exam date or inactive self-capture for theory
// lessons leaves both cancelled.
void NotificationManagerBase::checkLessonExamReminder(int firstId, int secondId, const QDateTime &examDate,
                                                      const QString &classKey)
{
    const std::pair<int, double> reminders[]{
        {firstId, settings().examNotificationFirstReminderDelayInMinutes},
        {secondId, settings().examNotificationSecondReminderDelayInMinutes},
    };
    for (const auto &[id, delay] : reminders) {
        device().cancelingLocalNotification(id);
        if (!examDate.isValid() || !IDrivingSchool::instance().selfCaptureTheoryLessonActive())
            continue;
        const QDateTime date = DateUtil::addMinutes(examDate, -delay);
        if (date <= DateUtil::now())
            continue;
        NotificationWrapper notification =
            reminder(id, date, getText(u"Notification.ExamDate.Title"_s), examText(classKey, examDate),
                     u"Documents.Request.NotificationDate"_s);
        // Left out for a theory exam, so that classKey() gives null when the payload comes back.
        // act and examText tell the two kinds of exam apart by that null.
        if (!classKey.isNull())
            notification.setClassKey(classKey);
        // The timestamp holds the time of the reminder, so the exam's own date travels separately.
        // The format has to stay the one that act parses again.
        notification.setExamDate(examDate.toString(u"dd.MM.yyyy HH:mm"_s));
        device().scheduleLocalNotification(notification);
    }
}

// The date is the moment of the reminder itself, with no delay applied. An invalid date only
// cancels, which is how a reminder is withdrawn.
void NotificationManagerBase::checkPraxisExamReminder(int id, const QDateTime &date, const QString &classKey)
{
    device().cancelingLocalNotification(id);
    if (!date.isValid())
        return;
    NotificationWrapper notification =
        reminder(id, date, getText(u"Notification.ExamDate.Title"_s),
                 getText(u"Notification.ExamDate.Message"_s, classKey), u"Notification.ExamDate.Action"_s);
    notification.setClassKey(classKey);
    device().scheduleLocalNotification(notification);
}

void NotificationManagerBase::checkEvalTopic3Reminder(int id, const QDateTime &date)
{
    device().cancelingLocalNotification(id);
    // The comparison is strict: a date equal to the present moment is not scheduled.
    if (date.isValid() && date > DateUtil::now())
        device().scheduleLocalNotification(reminder(id, date, getText(u"State.EvalStatus"_s),
                                                    getText(u"Notification.Eval3.Message"_s, u"3"_s),
                                                    u"Notification.ExamDate.Action"_s));
}

// Notifications that come back

void NotificationManagerBase::handleNotification(bool canProcess, const QVariantMap &extra)
{
    NotificationWrapper notification(extra);
    // Only one notification is held at a time. A second one, or one that comes at a bad moment, is
    // scheduled again with the same payload, 60 * 60 = 3600 seconds from now.
    if (!canProcess || m_currentNotification) {
        notification.setTimestamp(DateUtil::now().addSecs(NOTIFICATION_DELAY * 60));
        scheduleLocalNotification(notification);
        return;
    }
    m_currentNotification = notification;
    processNotification();
}

void NotificationManagerBase::processNotification()
{
    // The notification stays held here, so a later call can still act on it once the student is
    // loaded.
    if (!m_currentNotification || !student().isLoaded())
        return;
    if (m_currentNotification->accountId() != student().accountId())
        return discardCurrentNotification();
    // On a refusal the notification is kept, because the callback handed over comes back to this
    // method and needs it.
    if (status().refusesOffline(this, [this] { processNotification(); }))
        return;
    // What it opens may ask for the next one.
    const NotificationWrapper notification = *m_currentNotification;
    // A false result means that the lesson status is being loaded. The notification must then
    // stay, or the callback would find nothing to act on.
    if (act(notification))
        discardCurrentNotification();
}

bool NotificationManagerBase::act(const NotificationWrapper &notification)
{
    const QString classKey = notification.classKey();
    // type() rounds the id down to a full hundred, so an id of 312 is matched as 300. Ids that
    // carry a licence class must stay within the hundred of their NOTIFICATION_ value, or they end
    // in the default case and are dropped.
    switch (notification.type()) {
    case Enum::NOTIFICATION_PraxisExam:
        if (!IDrivingSchool::instance().hasTheoryLesson())
            return true;
        if (IDrivingSchool::instance().isLessonStatusLoaded())
            IDrivingSchool::instance().showExamDateSelection(classKey);
        else
            return !isLessonStatusMissing();
        // Reached only after the selection was shown; the other branch has returned false while
        // loading, or true after a known error.
        return true;
    case Enum::NOTIFICATION_DocumentsFirstReminder:
    case Enum::NOTIFICATION_DocumentsSecondReminder:
        IDrivingSchool::instance().showDocumentView();
        return true;
    case Enum::NOTIFICATION_DocumentsExamTaskRequestReminder:
        IDrivingSchool::instance().showDocumentView();
        askForExamTaskRequest();
        return true;
    case Enum::NOTIFICATION_DocumentsExamTaskExpiryReminder:
        IDrivingSchool::instance().showDocumentView();
        askForExamTask();
        return true;
    case Enum::NOTIFICATION_FirstLessonExamReminder:
    case Enum::NOTIFICATION_SecondLessonExamReminder: {
        if (!IDrivingSchool::instance().isManagementStatusLoaded())
            return true;
        const bool isFromSchool = classKey.isNull() ? IDrivingSchool::instance().theoreticalLessonsFromTally()
                                                    : IDrivingSchool::instance().practicalLessonsFromTally();
        // A date the student entered needs the lesson status where there are theory lessons. In
        // the other cases the calendar is required, and without it the reminder is dropped.
        if (IDrivingSchool::instance().hasTheoryLesson() && !isFromSchool) {
            if (!IDrivingSchool::instance().isLessonStatusLoaded())
                return !isLessonStatusMissing();
        } else if (!IDrivingSchool::instance().hasCalendar()) {
            return true;
        }
        showExamReminder(classKey, DateUtil::parseDate_DD_MM_YYYY_HH_MM(notification.examDate()));
        return true;
    }
    case Enum::NOTIFICATION_EvalTopic3Reminder:
        settings().setEvalShowTopic3(true);
        startEvalTopic3();
        return true;
    default:
        return true;
    }
}

/// True while the lesson status is on its way; a failure is shown.
bool NotificationManagerBase::isLessonStatusMissing()
{
    // An error from an earlier attempt ends the matter: the callers negate this false to true, and
    // processNotification discards the notification.
    if (const QString error = IDrivingSchool::instance().lessonStatusError(); !error.isEmpty()) {
        showError(error);
        return false;
    }
    IDrivingSchool::instance().loadLessonStatus(this, [this] {
        if (IDrivingSchool::instance().isLessonStatusLoaded())
            return processNotification();
        // To ask again would bring the same answer.
        showError(IDrivingSchool::instance().lessonStatusError());
        // If it stayed held, handleNotification would put off every later notification.
        discardCurrentNotification();
    });
    return true;
}

void NotificationManagerBase::showExamReminder(const QString &classKey, const QDateTime &examDate) const
{
    const bool isFromSchool = classKey.isNull() ? IDrivingSchool::instance().theoreticalLessonsFromTally()
                                                : IDrivingSchool::instance().practicalLessonsFromTally();
    MessageRequest message{.message = getText(u"Notification.TheoryLesson.Message.GoodLuck"_s),
                           .icon = MessageRequest::Icon::Calendar,
                           .title = examText(classKey, examDate)};
    // A date from the school cannot be changed in this box, so it offers the calendar. For a date
    // of the student's own, the yes button merely confirms and the no button leads to the change.
    if (isFromSchool) {
        message.yesLabel = getText(u"Command.OpenCalendar"_s);
        message.noLabel = getText(u"Command.Close"_s);
        message.yes = [] { IDrivingSchool::instance().showCalendarViewOrChangeExamDate(); };
    } else {
        message.yesLabel = getText(u"MessageBox.Ok"_s);
        message.noLabel = getText(u"Documents.ChangeDate"_s);
        // The key is captured by value, since the answer may come after this method has returned.
        message.no = [classKey] { IDrivingSchool::instance().showChangeExamDate(classKey); };
    }
    screen().showMessage(message);
}

void NotificationManagerBase::askForExamTaskRequest() const
{
    screen().askForDate(getText(u"Documents.DateBoxTitle"_s), getText(u"Documents.DateBoxSubtext"_s), {},
                        [](const QDateTime &date) { IDrivingSchool::instance().saveExamTaskRequest(date); });
}

// The student gives a date, but what is saved is the expiry derived from it, at midnight local
// time.
void NotificationManagerBase::askForExamTask() const
{
    screen().askForDate(getText(u"Documents.Request.ExamDate"_s), getText(u"Documents.Request.ExamDateSub"_s),
                        getText(u"MessageBox.Cancel"_s), [](const QDateTime &date) {
                            if (!date.isValid())
                                return;
                            // It ends on the day before the same day of the next year: of
                            // 29 February, on the 28th.
                            const QDate day = date.date();
                            // The first of a month exists in every year, whereas 29 February may
                            // not. 15.03.2024 becomes 01.03.2025 plus 13 days, which is
                            // 14.03.2025; 01.03.2024 adds -1 day and gives 28.02.2025.
                            const QDate first(day.year() + 1, day.month(), 1);
                            IDrivingSchool::instance().saveExamTask(
                                DateUtil::localTime(first.addDays(day.day() - 2), QTime(0, 0)));
                        });
}

void NotificationManagerBase::startEvalTopic3()
{
    if (!settings().evalEnabled())
        return;
    // The old states go first, so that the start screen lies beneath the status view and nothing
    // earlier does.
    status().clearStates();
    status().pushState(Enum::STATE_StartScreen);
    // Shown at once: the questionnaire may not come.
    status().goToState(Enum::STATE_EvalStatus);
    IDrivingSchool::instance().startQuestionnaire(Enum::EVAL_POINT_Overall);
}

#include "moc_NotificationManagerBase.cpp"
