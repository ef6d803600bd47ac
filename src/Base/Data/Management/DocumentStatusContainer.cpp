/*
 * Holds what the school's answer says about documents, invoices, the licence request and the exam
 * task, with the student's unsent records laid on top. Setters turn an edit into a small Change
 * element; keep() hands it to m_changes where the student's record counts, and lay() applies it to
 * the fields. loadFromXML() and setFromManagementStatus() overwrite fields, so both lay the stored
 * changes again and then, after a successful answer, recount the documents. For sending, request()
 * writes the whole state rather than the single changes. The delayed change event announces new
 * state.
 */
#include "DocumentStatusContainer.h"

#include "DateUtil.h"
#include "Enum.h"
#include "GetText.h"
#include "IDrivingSchool.h"
#include "INotificationManager.h"
#include "IRequestManager.h"
#include "IStatusManager.h"
#include "ManagementStatusContainer.h"
#include "SchoolXml.h"
#include "SessionData.h"
#include "SettingContainer.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

// What a change is about. The date of one document is an element of its own.
constexpr QLatin1String Requested("Requested");
constexpr QLatin1String RequestDate("RequestDate");
constexpr QLatin1String Expiry("Expiry");
constexpr QLatin1String AccompaniedDriving("BF17");
constexpr QLatin1String AllPresent("AllPresent");
constexpr QLatin1String DocumentDate("Document");

QString toText(bool value)
{
    return value ? u"true"_s : u"false"_s;
}

// Minutes are the finest step that survives: 5 March 2024, 09:07:42 becomes 05.03.2024 09:07.
// lay() reads this text back through Xml::date().
QString toText(const QDateTime &date)
{
    return date.toString(u"dd.MM.yyyy HH:mm"_s);
}

} // namespace

UploadDocumentResponse::UploadDocumentResponse(const pugi::xml_node &element)
    : m_requestSuccess(SchoolXml::isSuccess(element)),
      m_errorMessage(m_requestSuccess ? QString() : Xml::text(element, "ErrorMessage"))
{
}

// The list of changes handed to save goes unused, because request() builds its message from the
// fields, into which lay() has already put them.
DocumentStatusContainer::DocumentStatusContainer()
    : m_changes(UnsentChanges::DOCUMENTS,
                {.load = [] { return IRequestManager::instance().loadDocumentsData({.showLoading = false}); },
                 .isLoaded =
                     [](const IRequest &answer) {
                         return SchoolXml::isSuccess(answer.element(Enum::RESPONSETYPE_DocumentStatus));
                     },
                 .save = [this](const QList<UnsentChange> &) { return request(); },
                 .name = [](const pugi::xml_node &) { return getText(u"State.Documents"_s); },
                 .part = [](const pugi::xml_node &) { return u"DocumentStatus"_s; }})
{
    connect(&m_changes, &SchoolChanges::confirmed, this,
            [] { IStatusManager::instance().notification().checkDocumentReminder(); });
    // A refusal only sets the flag. The reminders wait for the next successful loadFromXML(), when
    // the fields hold the school's state again.
    connect(&m_changes, &SchoolChanges::refused, this, [this] { m_remindsOfRefused = true; });
}

// Puts the fields back to their initial values; for BF17 that is the text "null", not a null
// string. No change event is queued from here.
void DocumentStatusContainer::cleanup()
{
    m_changes.reset();
    m_requestSuccess = m_isRequested = m_allDocumentsPresent = m_remindsOfRefused = false;
    m_errorMessage = QString();
    m_examTaskRequestDate = m_lastTallySync = m_examTaskExpiry = {};
    m_isBF17 = u"null"_s;
    m_documentList.clear();
    m_invoiceList.clear();
    m_uploadedDocumentList.clear();
}

void DocumentStatusContainer::loadFromXML(const pugi::xml_node &element)
{
    m_requestSuccess = SchoolXml::isSuccess(element);
    m_errorMessage = m_requestSuccess ? QString() : Xml::text(element, "ErrorMessage");
    m_documentList.clear();
    m_invoiceList.clear();
    // After a failed answer this is an empty node, so the lists below stay empty and no value of
    // that answer is taken over.
    const pugi::xml_node data = m_requestSuccess ? element : pugi::xml_node();
    m_examTaskRequestDate = Xml::date(data, "ExamTaskRequestDate");
    m_isRequested = SchoolXml::flag(data, "ExamTaskRequested");
    m_lastTallySync = Xml::date(data, "LastTallySync");
    // The service writes True and False, the field holds them in lower case, and another text
    // counts as no answer. When the text is null, the earlier answer stays.
    if (const QString answer = Xml::text(data, "BF17"); !answer.isNull())
        m_isBF17 = answer == "True"_L1 ? u"true"_s : answer == "False"_L1 ? u"false"_s : u"null"_s;
    for (const pugi::xml_node child : Xml::Elements(data.child("Documents"))) {
        const auto document = std::make_shared<Document>(child);
        (document->invoice() ? m_invoiceList : m_documentList).append(document);
        // An upload is remembered until the school's list shows the document as present. One that
        // is listed without a file or a date leaves the entry in place, so it still counts as
        // uploaded.
        if (document->present())
            m_uploadedDocumentList.removeIf([&](const auto &sent) { return sent->isSame(*document); });
    }
    // Has to follow the reading, which has just replaced the fields and the Document objects, and
    // to precede the check, which looks at the dates that the changes set.
    layChanges();
    if (m_requestSuccess)
        checkDocumentStatus();
    // The flag is tested second, so a failed answer does not use it up.
    if (m_requestSuccess && std::exchange(m_remindsOfRefused, false)) {
        INotificationManager &reminders = IStatusManager::instance().notification();
        reminders.checkDocumentReminder();
        reminders.checkDocumentExamTaskRequestReminder();
        reminders.checkDocumentExamTaskExpiryReminder();
    }
    enqueueDelayedChangeEvent();
}

void DocumentStatusContainer::setFromManagementStatus(const QDateTime &expiry, bool allDocumentsPresent)
{
    m_examTaskExpiry = expiry;
    // After a successful answer checkDocumentStatus() works this out from the list. The value
    // given here counts only as long as there is no such answer.
    if (!m_requestSuccess)
        m_allDocumentsPresent = allDocumentsPresent;
    layChanges();
    if (m_requestSuccess)
        checkDocumentStatus();
    enqueueDelayedChangeEvent();
}

// What the student records

void DocumentStatusContainer::keep(const QString &field, const QString &value)
{
    pugi::xml_document document;
    pugi::xml_node change = document.append_child("Change");
    Xml::setAttribute(change, "Field", field);
    Xml::setAttribute(change, "Value", value);
    keep(change, field);
}

void DocumentStatusContainer::keep(const pugi::xml_node &change, const QString &subject)
{
    // The school's own documents only show what the student does.
    if (!SessionData::managementStatus().documentsFromTally() || subject == AccompaniedDriving)
        m_changes.add(change, subject);
    // Runs even if nothing was stored above. Such an edit is visible only until an answer replaces
    // the field.
    lay(change);
    if (m_requestSuccess)
        checkDocumentStatus();
    enqueueDelayedChangeEvent();
}

void DocumentStatusContainer::layChanges()
{
    m_changes.forEach([this](const pugi::xml_node &change, qint64) { lay(change); });
}

// Applies one change to the fields, both for a fresh edit and when stored ones are replayed.
// Laying the same change twice must give the same result as laying it once.
void DocumentStatusContainer::lay(const pugi::xml_node &change)
{
    const QString field = Xml::text(change, "Field");
    const QString value = Xml::text(change, "Value");
    const QDateTime date = Xml::date(change, "Value");
    if (field == Requested) {
        m_isRequested = value == "true"_L1;
        if (!m_isRequested)
            m_examTaskRequestDate = {};
    } else if (field == RequestDate) {
        m_examTaskRequestDate = date;
        // A valid date implies a request, but clearing the date leaves the request standing.
        m_isRequested = m_isRequested || date.isValid();
    } else if (field == Expiry) {
        m_examTaskExpiry = date;
    } else if (field == AccompaniedDriving) {
        m_isBF17 = value;
    } else if (field == AllPresent) {
        m_allDocumentsPresent = true;
        // Only documents with neither a file nor a date get the date of this change, so one
        // recorded earlier is not overwritten.
        for (const auto &document : m_documentList) {
            if (!document->present())
                document->setDate(date);
        }
    } else if (field == DocumentDate) {
        // keepDate() writes the type, type id and title as attributes, so that a Document can be
        // built from the change for the comparison.
        const Document changed(change);
        for (const auto &document : m_documentList) {
            if (document->isSame(changed))
                document->setDate(date);
        }
    }
}

// Records the date that the given object carries. Entries of m_documentList that are the same
// document take it over in lay(); without such an entry no shown date changes.
void DocumentStatusContainer::keepDate(const Document &document)
{
    pugi::xml_document element;
    pugi::xml_node change = element.append_child("Change");
    Xml::setAttribute(change, "Field", DocumentDate);
    Xml::setAttribute(change, "Value", toText(document.date()));
    Xml::setAttribute(change, "DocumentType", document.type());
    Xml::setAttribute(change, "DocumentTypeId", document.typeId());
    Xml::setAttribute(change, "Title", document.title());
    keep(change, {});
}

void DocumentStatusContainer::setAllDocumentsPresent()
{
    // Without a successful answer m_allDocumentsPresent may come from the management status, so
    // the student's word is recorded even if it is already true.
    if (!m_requestSuccess || !m_allDocumentsPresent)
        keep(AllPresent, toText(DateUtil::now()));
}

// Like the setters of the two dates, it records only a real difference and leaves the sending to
// save().
void DocumentStatusContainer::setExamTaskRequested(bool requested)
{
    if (requested != m_isRequested)
        keep(Requested, toText(requested));
}

void DocumentStatusContainer::setExamTaskRequestDate(const QDateTime &date)
{
    if (date != m_examTaskRequestDate)
        keep(RequestDate, toText(date));
}

void DocumentStatusContainer::setExamTaskExpiry(const QDateTime &date)
{
    if (date != m_examTaskExpiry)
        keep(Expiry, toText(date));
}

// An unchanged answer is neither recorded nor sent again.
void DocumentStatusContainer::setIsBF17(const QString &answer)
{
    if (answer == m_isBF17)
        return;
    keep(AccompaniedDriving, answer);
    save();
}

// An empty list counts as complete, since all_of is true for no elements. Callers therefore test
// m_requestSuccess first; otherwise the empty list of a failed answer would look like a full set
// of papers.
void DocumentStatusContainer::checkDocumentStatus()
{
    m_allDocumentsPresent =
        std::ranges::all_of(m_documentList, [](const auto &document) { return document->present(); });
}

IRequest *DocumentStatusContainer::request() const
{
    pugi::xml_document document;
    pugi::xml_node status = document.append_child("DocumentStatus");
    Xml::setAttribute(status, "ExamTaskRequested", toText(m_isRequested));
    Xml::setAttribute(status, "BF17", m_isBF17);
    Xml::setDate(status, "ExamTaskRequestDate", m_examTaskRequestDate);
    Xml::setDate(status, "ExamTaskExpiry", m_examTaskExpiry);
    for (const auto &entry : m_documentList) {
        // Only the date matters here: a document with a file but no valid date is left out.
        if (!entry->date().isValid())
            continue;
        pugi::xml_node state = status.append_child("DocumentState");
        Xml::setAttribute(state, "DocumentType", entry->type());
        Xml::setDate(state, "Date", entry->date());
    }
    return IRequestManager::instance().saveDocumentStatus(status, true);
}

// What follows from it

bool DocumentStatusContainer::isDocumentUploaded(const Document &document) const
{
    return document.present() || std::ranges::any_of(m_uploadedDocumentList, [&](const auto &sent) {
               return sent->isSame(document);
           });
}

void DocumentStatusContainer::markAsUploaded(const std::shared_ptr<Document> &document)
{
    // Keeps a second upload of the same document from being listed twice.
    if (!isDocumentUploaded(*document))
        m_uploadedDocumentList.append(document);
    enqueueDelayedChangeEvent();
}

bool DocumentStatusContainer::showDocumentList() const
{
    // An exam task is enough to show the list, even while it is empty.
    return IDrivingSchool::instance().hasDocuments() && (hasExamTaskExpiry() || !m_documentList.isEmpty());
}

bool DocumentStatusContainer::showInvoiceList() const
{
    return IDrivingSchool::instance().hasDocuments() && (hasExamTaskExpiry() || !m_invoiceList.isEmpty());
}

bool DocumentStatusContainer::showTallyHint() const
{
    return IDrivingSchool::instance().hasDocuments() &&
           SessionData::managementStatus().documentsFromTally() && !showDocumentList();
}

std::optional<int> DocumentStatusContainer::remainingExamTaskDays() const
{
    if (!hasExamTaskExpiry())
        return {};
    // daysTo() counts midnights, not spans of 24 hours: from 23:50 on 4 May to 00:00 on 5 May it
    // gives 1, and throughout 5 May it gives 0.
    return int(DateUtil::now().daysTo(m_examTaskExpiry));
}

bool DocumentStatusContainer::selfCaptureDocumentsActive() const
{
    return SessionData::settings().selfCaptureDocumentsActive &&
           !SessionData::managementStatus().documentsFromTally();
}

#include "moc_DocumentStatusContainer.cpp"
