/*
 * Answers what a driving student's app asks and keeps what it sends. The global objects pair the
 * name of a request with its function: a KeptResult stores data in the account, a ServiceAnswer
 * writes elements into the answer. Most answers start from read(), which copies the school's data
 * out of the catalogue, and then lay the account's kept lists over that copy. The two sides meet
 * in the names of these lists, such as "PraxisClasses" or "Appointments", and in the attribute by
 * which entries are matched. The calendar requests share schedule(), so bookings and cancellations
 * count wherever free times are worked out.
 */
#include "DateUtil.h"
#include "Enum.h"
#include "SchoolOffice.h"
#include "ServiceAnswer.h"
#include "ServiceMedia.h"
#include "Xml.h"

#include <QRegularExpression>
#include <QUuid>

#include <algorithm>

using namespace Qt::StringLiterals;

// The driving schools of the demo accounts. What their files say is where a student begins; all that the app
// sends lies over it.

namespace {

// The same form that fillDates() writes, so sent messages and those from the school's files carry
// equal dates.
const QString FileDate = u"dd.MM.yyyy HH:mm"_s;

/// Puts dates in the place of "{+3 10:00}", counted from today.
void fillDates(pugi::xml_node node)
{
    // The whole value has to match, sign included: "{3 10:00}" stays as it is.
    static const QRegularExpression pattern(uR"(^\{([+-]\d+) (\d\d:\d\d)\}$)"_s);
    for (pugi::xml_attribute attribute : node.attributes()) {
        const auto match = pattern.match(QString::fromUtf8(attribute.value()));
        if (!match.hasMatch())
            continue;
        // On 30 June, "{+3 10:00}" becomes 3 July, 10:00.
        const QDate day = DateUtil::now().date().addDays(match.captured(1).toInt());
        attribute.set_value((day.toString(u"dd.MM.yyyy "_s) + match.captured(2)).toLatin1().constData());
    }
    // A document node has no attributes of its own, so read() can pass the whole document and this
    // step reaches its elements.
    for (const pugi::xml_node child : Xml::Elements(node))
        fillDates(child);
}

/// What the student's school says of itself under this name; an empty element without a school.
pugi::xml_document read(const AnswerContext &to, QLatin1String name)
{
    // The account's kind names a catalogue element, and that names the school's element.
    const QString school = Xml::text(to.catalogue.element(to.account.kind()), "DrivingSchool");
    pugi::xml_document document;
    // The dates are filled into a copy, since the catalogue has to keep its patterns for other
    // days. If the school has nothing under this name, the document stays empty, which callers
    // notice by its null document element.
    document.append_copy(to.catalogue.element(school).child(name.data()));
    fillDates(document);
    return document;
}

pugi::xml_node findChild(const pugi::xml_node &parent, const char *attribute, const pugi::xml_node &like)
{
    // A null parent gives a null node, so a list that was never kept can be searched without a
    // check.
    return parent.find_child_by_attribute(attribute, like.attribute(attribute).value());
}

// Attributes that the source lacks stay in the target. Callers therefore first remove those that
// the student may have cleared. A null source changes nothing.
void copyAttributes(const pugi::xml_node &from, pugi::xml_node to)
{
    for (const pugi::xml_attribute attribute : from.attributes())
        Xml::setAttribute(to, attribute.name(), QString::fromUtf8(attribute.value()));
}

/// Keeps a list of which later entries take the place of those with the same attribute.
bool merge(ServiceAccount &account, const QString &name, const pugi::xml_node &entries, const char *attribute)
{
    pugi::xml_document kept = account.kept(name);
    pugi::xml_node list = kept.document_element();
    if (!list)
        list = kept.append_child("List");
    for (const pugi::xml_node entry : Xml::Elements(entries)) {
        // Removing a null node does nothing, so new entries take the same path. A known entry is
        // replaced as a whole and moves to the end: 1, 2 with a new 1 becomes 2, 1. Attributes
        // that only the old entry had are lost, so a caller who needs them must copy them first.
        list.remove_child(findChild(list, attribute, entry));
        list.append_copy(entry);
    }
    return account.keep(name, list);
}

/// Lists the exams whose dates the student keeps, as the school knows them from there.
void addOwnExams(const ServiceAccount &account, pugi::xml_node status)
{
    // Without a date there is neither an exam nor an empty ExamDates element on its account.
    const auto add = [&](const char *type, const QString &date, const QString &classKey) {
        if (date.isEmpty())
            return;
        pugi::xml_node exams = status.child("ExamDates");
        if (!exams)
            exams = status.append_child("ExamDates");
        pugi::xml_node exam = exams.append_child("Exam");
        // Built from the class, so it is the same in each answer: "own-B" for class B, and plain
        // "own-" for the theory exam, which has no class.
        Xml::setAttribute(exam, "Id", u"own-"_s + classKey);
        Xml::setAttribute(exam, "Date", date);
        Xml::setAttribute(exam, "DurationMinutes", u"45"_s);
        Xml::setAttribute(exam, "Type", QString::fromLatin1(type));
        Xml::setAttribute(exam, "Status", Enum::CALENDAR_EVENT_STATUS_Confirmed);
        // The student's data knows a class by its name, while the exam also needs the Id that the
        // school gave it.
        const pugi::xml_node known =
            status.child("Classes").find_child_by_attribute("Name", classKey.toUtf8().constData());
        Xml::setAttribute(exam, "ClassId", Xml::text(known, "Id"));
        Xml::setAttribute(exam, "ClassGroup", classKey);
    };
    // Where the school sets these flags, the student's own dates for that part are left out.
    if (!Xml::flag(status, "TheoreticalLessonsFromTally"))
        add("TP", Xml::text(account.kept(u"TheoryExam"_s).document_element(), "TheoryExamDate"), {});
    if (Xml::flag(status, "PracticalLessonsFromTally"))
        return;
    const pugi::xml_document lessons = account.kept(u"PraxisClasses"_s);
    for (const pugi::xml_node lesson : lessons.document_element())
        add("PP", Xml::text(lesson, "ExamDate"), Xml::text(lesson, "Class"));
}

// The student's data

const ServiceAnswer managementStatus("ManagementStatusV3", [](const AnswerContext &to, const QString &) {
    const pugi::xml_document school = read(to, Enum::RESPONSETYPE_ManagementStatus);
    // Without a school the answer gets no such element at all.
    if (!school.document_element())
        return;
    pugi::xml_node status = to.add(Enum::RESPONSETYPE_ManagementStatus, school.document_element());
    const pugi::xml_document documents = to.account.kept(u"DocumentStatus"_s);
    if (documents.document_element()) {
        // Once the student has sent a document status, its expiry counts even when it is empty.
        // Without the removal, the school's date would come back after the student cleared it.
        status.remove_attribute("ExamTaskExpiry");
        if (const QString expiry = Xml::text(documents.document_element(), "ExamTaskExpiry");
            !expiry.isEmpty())
            Xml::setAttribute(status, "ExamTaskExpiry", expiry);
    }
    // That something was kept is enough here; its content is not looked at.
    if (to.account.kept(u"PriorPossession"_s).document_element())
        Xml::setAttribute(status, "NeedsPriorPossession", u"False"_s);
    addOwnExams(to.account, status);
});

// The parts are kept one after the other, and the first failure ends the work with false. What was
// kept before it stays, so sending the same status again must do no harm, and it does none, since
// entries are replaced and not added twice.
const KeptResult savedLessons("SaveLessonStatus", [](ServiceAccount &account, const pugi::xml_node &status) {
    const pugi::xml_node possession = status.child("PriorPossessionStatus");
    if (possession && !account.keep(u"PriorPossession"_s, possession))
        return false;
    const pugi::xml_node theory = status.child("TheoryStatus");
    pugi::xml_document exam;
    // The theory status carries two things: its attributes hold the exam and its children the
    // topics. They are split here because the topics are merged one by one, while the exam is
    // replaced as a whole.
    copyAttributes(theory, exam.append_child("Exam"));
    return (!theory || (account.keep(u"TheoryExam"_s, exam.document_element()) &&
                        merge(account, u"Topics"_s, theory, "TopicId"))) &&
           merge(account, u"PraxisClasses"_s, status.child("PraxisStatus"), "Class");
});

const ServiceAnswer lessonStatus("LessonStatus", [](const AnswerContext &to, const QString &) {
    const pugi::xml_document school = read(to, Enum::RESPONSETYPE_LessonStatus);
    if (!school.document_element())
        return;
    pugi::xml_node status = to.add(Enum::RESPONSETYPE_LessonStatus, school.document_element());
    // Later values win over the school's, for the status itself here and for topics and classes
    // below.
    copyAttributes(to.account.kept(u"TheoryExam"_s).document_element(), status);
    const pugi::xml_document topics = to.account.kept(u"Topics"_s);
    // The school groups its topics by class, but the kept list is flat, so TopicId alone finds the
    // entry.
    for (const pugi::xml_node topicClass : status.child("Topics")) {
        for (const pugi::xml_node item : topicClass)
            copyAttributes(findChild(topics.document_element(), "TopicId", item), item);
    }
    const pugi::xml_document lessons = to.account.kept(u"PraxisClasses"_s);
    for (pugi::xml_node praxisClass : status.child("PraxisClasses")) {
        const pugi::xml_node kept = findChild(lessons.document_element(), "Class", praxisClass);
        if (!kept)
            continue;
        // A kept class without an exam date means that there is none now, so the school's date
        // must go before the rest is copied.
        praxisClass.remove_attribute("ExamDate");
        copyAttributes(kept, praxisClass);
    }
});

// Documents

const KeptResult savedDocuments("SaveDocumentStatus",
                                [](ServiceAccount &account, const pugi::xml_node &status) {
                                    // Replaces the earlier status as a whole, unlike the merged
                                    // lists, so the app has to send all its documents together.
                                    return account.keep(u"DocumentStatus"_s, status);
                                });

const ServiceAnswer documentStatus("DocumentStatus", [](const AnswerContext &to, const QString &) {
    const pugi::xml_document school = read(to, Enum::RESPONSETYPE_DocumentStatus);
    if (!school.document_element())
        return;
    pugi::xml_node status = to.add(Enum::RESPONSETYPE_DocumentStatus, school.document_element());
    const pugi::xml_document document = to.account.kept(u"DocumentStatus"_s);
    const pugi::xml_node kept = document.document_element();
    // Turns "true" into "True"; an empty text stays empty.
    const auto capitalized = [](const QString &text) { return text.left(1).toUpper() + text.mid(1); };
    if (kept) {
        // The request date is removed before the copy, so a kept one survives. The expiry is
        // removed after it, so this answer has none once a status is kept; managementStatus
        // delivers it instead.
        status.remove_attribute("ExamTaskRequestDate");
        copyAttributes(kept, status);
        status.remove_attribute("ExamTaskExpiry");
        for (const char *flag : {"ExamTaskRequested", "BF17"})
            Xml::setAttribute(status, flag, capitalized(Xml::text(kept, flag)));
    }
    const pugi::xml_document uploads = to.account.kept(u"Uploads"_s);
    const pugi::xml_document signature = to.account.kept(u"Signature"_s);
    for (pugi::xml_node paper : status.child("Documents")) {
        const pugi::xml_node state = findChild(kept, "DocumentType", paper);
        // Has to come before the copy below, which may bring the student's own date. Invoices keep
        // the date from the school.
        if (kept && !Xml::flag(paper, "Invoice"))
            paper.remove_attribute("Date");
        if (state)
            copyAttributes(state, paper);
        const QString typeId = Xml::text(paper, "DocumentTypeId");
        // An upload's DocumentType is compared with the paper's DocumentTypeId, not with the
        // DocumentType used for the state above. An upload for type 7 gives the paper the Id
        // "upload-7".
        const pugi::xml_node upload =
            uploads.document_element().find_child_by_attribute("DocumentType", typeId.toUtf8().constData());
        if (upload)
            Xml::setAttribute(paper, "Id", u"upload-"_s + typeId);
        // Compared after the Id may have changed, so an uploaded paper is matched by its new Id.
        // The check for an empty Id keeps papers without one from matching when nothing is signed.
        if (const QString id = Xml::text(signature.document_element(), "Parameter");
            !id.isEmpty() && id == Xml::text(paper, "Id"))
            Xml::setAttribute(paper, "Signed", u"true"_s);
    }
});

/// One file at a time of up to 10 MB, as a text that is a third longer.
const ServiceAnswer upload("UploadDocument", [](const AnswerContext &to, const QString &document) {
    // At four characters for three bytes, 10,485,760 bytes become 13,981,016 characters, which
    // leaves almost 19,000 for the XML around them.
    constexpr qsizetype MaximumLength = 14'000'000;
    pugi::xml_document delivered;
    // The length is checked first, so that an oversized text is not even parsed. The file is kept
    // under its document type, and a second one of that type takes its place.
    const bool isTaken =
        document.size() <= MaximumLength && Xml::parse(delivered, document.toUtf8()) &&
        delivered.document_element().child("Data") &&
        to.account.keep(u"Upload"_s + Xml::text(delivered.document_element(), "DocumentType"),
                        delivered.document_element());
    if (isTaken) {
        // The list repeats the attributes without the data, so documentStatus can see what was
        // uploaded without reading the files.
        pugi::xml_document list;
        pugi::xml_node entry = list.append_child("List").append_child("Upload");
        copyAttributes(delivered.document_element(), entry);
        merge(to.account, u"Uploads"_s, list.document_element(), "DocumentType");
    }
    pugi::xml_node answer = to.add(Enum::RESPONSETYPE_UploadDocument);
    Xml::setAttribute(answer, "Result", isTaken ? u"Success"_s : u"Failed"_s);
    if (!isTaken)
        Xml::setAttribute(answer, "ErrorMessage", u"Error.InternalServer"_s);
});

/// Contracts and invoices are PDF files, everything else a picture.
const ServiceAnswer documentUrl("DocumentUrl", [](const AnswerContext &to, const QString &id) {
    // The Id decides between two fixed files: "contract-3" leads to the PDF, "upload-7" to the
    // picture.
    const bool isPdf = id.startsWith("contract"_L1) || id.startsWith("invoice"_L1);
    pugi::xml_node answer = to.add(Enum::RESPONSETYPE_DocumentUrl);
    Xml::setAttribute(answer, "Result", u"Success"_s);
    Xml::setAttribute(
        answer, "Uri",
        to.address + u'/' +
            (isPdf ? ServiceMedia::Documents + u"contract.pdf"_s : u"school/DrivingSchoolLogo.png"_s));
    Xml::setAttribute(answer, "DataType", isPdf ? u"Pdf"_s : u"Image"_s);
});

// Messages

const KeptResult newMessages("SendMessage", [](ServiceAccount &account, const pugi::xml_node &messages) {
    pugi::xml_document kept = account.kept(u"Outbox"_s);
    pugi::xml_node list = kept.document_element();
    if (!list)
        list = kept.append_child("Outbox");
    for (const pugi::xml_node message : Xml::Elements(messages)) {
        // Several may come at once.
        const qint64 id =
            std::max(DateUtil::now().toMSecsSinceEpoch(), Xml::id(list.first_child(), "Id") + 1);
        // The newest message goes first, and the Id above relies on that, as it takes the first
        // child's for the highest. Three messages within millisecond 5000 get 5000, 5001 and 5002.
        pugi::xml_node sent = list.prepend_child("Message");
        Xml::setAttribute(sent, "Id", QString::number(id));
        Xml::setAttribute(sent, "Recipient", Xml::text(message, "RecipientName"));
        Xml::setAttribute(sent, "Subject", Xml::text(message, "Subject"));
        Xml::setAttribute(sent, "Date", DateUtil::now().toString(FileDate));
        sent.text().set(message.text().get());
    }
    return account.keep(u"Outbox"_s, list);
});

const KeptResult marks("UpdateMessages", [](ServiceAccount &account, const pugi::xml_node &messages) {
    const pugi::xml_document kept = account.kept(u"MessageMarks"_s);
    pugi::xml_document marks;
    // Works on a copy that can be changed. The old flag has to be carried over because merge()
    // replaces the whole entry: if 5 was deleted and a mark without that flag comes for 5, it is
    // kept as deleted again.
    for (pugi::xml_node mark : marks.append_copy(messages)) {
        // What one device has deleted does not come back when another one reads it.
        if (Xml::flag(findChild(kept.document_element(), "Id", mark), "Deleted"))
            Xml::setAttribute(mark, "Deleted", u"1"_s);
    }
    return merge(account, u"MessageMarks"_s, marks.document_element(), "Id");
});

const ServiceAnswer messages("Messages", [](const AnswerContext &to, const QString &) {
    const pugi::xml_document school = read(to, Enum::RESPONSETYPE_MessageData);
    // Without a school, the catalogue's general element serves as the basis, in place of leaving
    // the answer out.
    pugi::xml_node data = to.add(Enum::RESPONSETYPE_MessageData,
                                 school.document_element() ? school.document_element()
                                                           : to.catalogue.element(u"MessageData"_s));
    const pugi::xml_document sent = to.account.kept(u"Outbox"_s);
    for (const pugi::xml_node message : sent.document_element())
        data.child("Outbox").append_copy(message);
    // The marks come after the sent messages were added, so they apply to these as well. A mark
    // that does not delete means that the message was read.
    const pugi::xml_document kept = to.account.kept(u"MessageMarks"_s);
    for (const pugi::xml_node mark : kept.document_element()) {
        // A mark does not say which box it is for, so both are searched; where nothing is found,
        // nothing happens.
        for (pugi::xml_node box : {data.child("Inbox"), data.child("Outbox")}) {
            pugi::xml_node message = findChild(box, "Id", mark);
            if (Xml::flag(mark, "Deleted"))
                box.remove_child(message);
            else if (message)
                Xml::setAttribute(message, "Read", u"1"_s);
        }
    }
});

// The calendar

/// The student's appointments with all that was booked and cancelled.
pugi::xml_document schedule(const AnswerContext &to)
{
    pugi::xml_document document = read(to, Enum::RESPONSETYPE_StudentSchedule);
    pugi::xml_node appointments = document.document_element().child("Appointments");
    const pugi::xml_document kept = to.account.kept(u"Appointments"_s);
    for (const pugi::xml_node appointment : kept.document_element()) {
        // A kept entry with a known Id changes the school's appointment, for instance to
        // cancelled, and any other is added. The kept copy holds a real date, so from then on the
        // appointment no longer moves along with today.
        if (pugi::xml_node known = findChild(appointments, "Id", appointment))
            copyAttributes(appointment, known);
        else
            appointments.append_copy(appointment);
    }
    return document;
}

void writeSchedule(const AnswerContext &to)
{
    const pugi::xml_document document = schedule(to);
    if (document.document_element())
        to.add(Enum::RESPONSETYPE_StudentSchedule, document.document_element());
}

const ServiceAnswer studentSchedule("StudentSchedule",
                                    [](const AnswerContext &to, const QString &) { writeSchedule(to); });

// The end itself is free again, so another lesson may start at that moment.
struct Lesson
{
    QDateTime start;
    QDateTime end;
};

/// What the instructor has planned with the student.
QList<Lesson> lessonsWith(const AnswerContext &to, const QString &instructorId)
{
    QList<Lesson> lessons;
    const pugi::xml_document document = schedule(to);
    for (const pugi::xml_node lesson : document.document_element().child("Appointments")) {
        // A cancelled lesson stays in the calendar but no longer takes up time, so its slot can be
        // booked again.
        if (Xml::text(lesson, "InstructorId") != instructorId ||
            Xml::text(lesson, "Status") == Enum::CALENDAR_EVENT_STATUS_Cancelled)
            continue;
        const QDateTime start = Xml::date(lesson, "Date");
        lessons.append({start, DateUtil::addMinutes(start, Xml::number(lesson, "DurationMinutes", 0))});
    }
    return lessons;
}

/// An instructor's free start times on a day. Nobody works on Sundays, and others learn until half past ten.
void writeSlots(pugi::xml_node parent, QDate day, const QList<Lesson> &lessons)
{
    if (day.dayOfWeek() == Qt::Sunday)
        return;
    const QDateTime end = DateUtil::localTime(day, QTime(18, 0));
    // Starts run from 10:45 in steps of 45 minutes. The last one offered is 16:45, with 45 minutes
    // only, since 17:30 would end at 18:15.
    for (QDateTime start = DateUtil::localTime(day, QTime(10, 45)); start < end;
         start = DateUtil::addMinutes(start, 45)) {
        QStringList durations;
        for (const int minutes : {45, 90, 135}) {
            const QDateTime last = DateUtil::addMinutes(start, minutes);
            // Two spans overlap when each starts before the other ends. With a lesson from 12:15
            // to 13:00, a start at 11:30 allows 45 minutes but not 90, and 13:00 is free.
            const auto isTaken = [&](const Lesson &lesson) {
                return lesson.start < last && start < lesson.end;
            };
            // Whatever stops a shorter lesson stops the longer ones too, so the durations end
            // here.
            if (last > end || std::ranges::any_of(lessons, isTaken))
                break;
            durations.append(QString::number(minutes));
        }
        if (durations.isEmpty())
            continue;
        pugi::xml_node slot = parent.append_child("TimeTableSlot");
        Xml::setDate(slot, "Date", start);
        Xml::setAttribute(slot, "Durations", durations.join(u';'));
    }
}

const ServiceAnswer timeTable("TimeTable", [](const AnswerContext &to, const QString &asked) {
    pugi::xml_document request;
    const pugi::xml_document school = read(to, Enum::RESPONSETYPE_TimeTable);
    if (!Xml::parse(request, asked.toUtf8()) || !school.document_element())
        return;
    const QString instructor = Xml::text(request.document_element(), "InstructorId");
    pugi::xml_node answer = to.add(Enum::RESPONSETYPE_TimeTable, school.document_element());
    Xml::setAttribute(answer, "Result", u"Success"_s);
    Xml::setAttribute(answer, "InstructorId", instructor);
    pugi::xml_node days = answer.append_child("TimeTableDays");
    // Worked out once for the whole range, since it builds the calendar anew.
    const QList<Lesson> lessons = lessonsWith(to, instructor);
    const QDate first = Xml::date(request.document_element(), "StartDate").date();
    for (int i = 0; i < Xml::count(request.document_element(), "Days", 400); ++i) {
        const QDate date = first.addDays(i);
        pugi::xml_node day = days.append_child("TimeTableDay");
        Xml::setDate(day, "Date", date.startOfDay());
        pugi::xml_node other = day.append_child("Appointments").append_child("Appointment");
        // Shows when the instructor is not available: on Sundays a holiday from midnight to 23:59,
        // on other days a lesson from 9:00 to 10:30, which ends before the first slot.
        const bool isFree = date.dayOfWeek() == Qt::Sunday;
        Xml::setDate(other, "Date", DateUtil::localTime(date, isFree ? QTime(0, 0) : QTime(9, 0)));
        Xml::setAttribute(other, "DurationMinutes", isFree ? u"1439"_s : u"90"_s);
        Xml::setAttribute(other, "Type",
                          isFree ? Enum::CALENDAR_EVENT_TYPE_Holiday : Enum::CALENDAR_EVENT_TYPE_Praxis);
        Xml::setAttribute(other, "Status", Enum::CALENDAR_EVENT_STATUS_Confirmed);
        // Past days get no slots element, while a coming Sunday gets an empty one.
        if (date >= DateUtil::now().date())
            writeSlots(day.append_child("TimeTableSlots"), date, lessons);
    }
});

const ServiceAnswer timeTableSlots("TimeTableSlots", [](const AnswerContext &to, const QString &asked) {
    pugi::xml_document request;
    if (!Xml::parse(request, asked.toUtf8()))
        return;
    pugi::xml_node answer = to.add(Enum::RESPONSETYPE_TimeTableSlots);
    Xml::setAttribute(answer, "Result", u"Success"_s);
    // The same rules as in the timetable, but for one day and with the slots directly in the
    // answer.
    writeSlots(answer, Xml::date(request.document_element(), "Date").date(),
               lessonsWith(to, Xml::text(request.document_element(), "InstructorId")));
});

/// Keeps an appointment, and tells the app with its answer what the calendar looks like now.
void answerChange(const AnswerContext &to, QLatin1String name, const pugi::xml_node &appointment)
{
    pugi::xml_document list;
    if (appointment)
        list.append_child("List").append_copy(appointment);
    // A refusal comes first and stops the merge, so the calendar stays as it was. A null
    // appointment, which callers pass when there is nothing to change, fails likewise.
    const bool isKept = !SchoolOffice::takeRefusal(to.account) && appointment &&
                        merge(to.account, u"Appointments"_s, list.document_element(), "Id");
    pugi::xml_node answer = to.add(name);
    Xml::setAttribute(answer, "Result", isKept ? u"Success"_s : u"Failed"_s);
    if (isKept)
        Xml::setAttribute(answer, "Id", Xml::text(appointment, "Id"));
    else
        Xml::setAttribute(answer, "ErrorMessage", u"This lesson is not available any more."_s);
    // Written after the merge, so that it contains the change. It follows a failure too, and the
    // app can then correct what it shows.
    writeSchedule(to);
}

const ServiceAnswer booking("SaveAppointment", [](const AnswerContext &to, const QString &asked) {
    pugi::xml_document request;
    Xml::parse(request, asked.toUtf8());
    pugi::xml_node wanted = request.document_element();
    const pugi::xml_document document = schedule(to);
    // One that comes again, since its answer was lost, is the same lesson.
    const pugi::xml_node same =
        document.document_element().child("Appointments").find_child([&](const pugi::xml_node &other) {
            // Dates are compared as texts, so a repeated request has to write its date as the
            // first one did.
            return Xml::text(other, "Date") == Xml::text(wanted, "Date") &&
                   Xml::text(other, "InstructorId") == Xml::text(wanted, "InstructorId") &&
                   Xml::text(other, "Status") != Enum::CALENDAR_EVENT_STATUS_Cancelled;
        });
    pugi::xml_document freeTimes;
    pugi::xml_node day = freeTimes.append_child("Day");
    // Checks the wish against the slots that the app would be offered now. The start has to be one
    // of them, written in the same form.
    writeSlots(day, Xml::date(wanted, "Date").date(), lessonsWith(to, Xml::text(wanted, "InstructorId")));
    const bool isFree = bool(findChild(day, "Date", wanted));
    // A new lesson gets its Id here, in place of any that the app sent.
    if (wanted)
        Xml::setAttribute(wanted, "Id",
                          same ? Xml::text(same, "Id") : QUuid::createUuid().toString(QUuid::WithoutBraces));
    // The earlier lesson has to be asked for first: once 11:30 is booked, that slot is no longer
    // free, and a repeated request would fail. Merging the same lesson again changes nothing but
    // its place in the list.
    answerChange(to, Enum::RESPONSETYPE_SaveAppointmentResponse,
                 same     ? same
                 : isFree ? wanted
                          : pugi::xml_node());
});

const ServiceAnswer cancellation("CancelAppointment", [](const AnswerContext &to, const QString &id) {
    const pugi::xml_document document = schedule(to);
    pugi::xml_node appointment = document.document_element()
                                     .child("Appointments")
                                     .find_child_by_attribute("Id", id.toUtf8().constData());
    // Changes a copy of the calendar, which takes effect when answerChange() keeps the whole
    // appointment. An unknown Id leaves it null, and the answer says that it failed.
    if (appointment)
        Xml::setAttribute(appointment, "Status", Enum::CALENDAR_EVENT_STATUS_Cancelled);
    answerChange(to, Enum::RESPONSETYPE_CancelAppointmentResponse, appointment);
});

} // namespace
