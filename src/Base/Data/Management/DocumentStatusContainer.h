#pragma once

#include "DelayedActionCollector.h"
#include "Document.h"
#include "SchoolChanges.h"

#include <memory>
#include <optional>

/// The school's answer to an upload.
class UploadDocumentResponse
{
public:
    /// An absent element is a failure.
    explicit UploadDocumentResponse(const pugi::xml_node &element);

    bool requestSuccess() const { return m_requestSuccess; }
    QString errorMessage() const { return m_errorMessage; }

private:
    bool m_requestSuccess;
    QString m_errorMessage;
};

/// The student's papers as the school sees them: documents, invoices, the request for the licence and the
/// exam task that follows from it. What the student records stays on the device until the service has it, and
/// lies over what arrives.
class DocumentStatusContainer : public DelayedActionCollector
{
    Q_OBJECT

public:
    using Documents = QList<std::shared_ptr<Document>>;

    DocumentStatusContainer();

    /// Reads "DocumentStatus".
    void loadFromXML(const pugi::xml_node &element);
    /// Takes what the management status tells of the documents.
    void setFromManagementStatus(const QDateTime &expiry, bool allDocumentsPresent);
    /// The session is over.
    void cleanup();

    bool requestSuccess() const { return m_requestSuccess; }
    QString errorMessage() const { return m_errorMessage; }
    /// No date while the school's system has never been asked.
    QDateTime lastTallySync() const { return m_lastTallySync; }

    // Documents. The list does not hold the invoices
    const Documents &documentList() const { return m_documentList; }
    int documentCount() const { return int(m_documentList.size()); }
    const Documents &invoiceList() const { return m_invoiceList; }
    bool allDocumentsPresent() const { return m_allDocumentsPresent; }
    void setAllDocumentsPresent();
    /// The school has it, or the student has just sent it.
    bool isDocumentUploaded(const Document &document) const;
    void markAsUploaded(const std::shared_ptr<Document> &document);
    bool showDocumentList() const;
    bool showInvoiceList() const;
    bool showTallyHint() const;
    bool useSmallRenderer() const { return false; }

    // The request for the licence
    /// A granted one was made, too.
    bool examTaskRequested() const { return m_isRequested || hasExamTaskExpiry(); }
    void setExamTaskRequested(bool requested);
    /// No date when the student does not know it any more.
    QDateTime examTaskRequestDate() const { return m_examTaskRequestDate; }
    void setExamTaskRequestDate(const QDateTime &date);

    // The exam task, until the end of its last day
    QDateTime examTaskExpiry() const { return m_examTaskExpiry; }
    void setExamTaskExpiry(const QDateTime &date);
    bool hasExamTaskExpiry() const { return m_examTaskExpiry.isValid(); }
    /// 0 on the last day, less than 0 after it; nothing without an exam task.
    std::optional<int> remainingExamTaskDays() const;
    bool examTaskExpiryNotRunOut() const { return remainingExamTaskDays().value_or(0) >= 0; }

    /// Whether the student is going to drive accompanied at 17: "true", "false", or "null" without an answer.
    QString isBF17() const { return m_isBF17; }
    /// Sends it at once.
    void setIsBF17(const QString &answer);

    /// The service has all that the student recorded.
    bool isSubmitted() const { return m_changes.isEmpty(); }
    /// Sends what the student recorded. Nobody has to wait for it.
    void save() { m_changes.send(); }
    /// Keeps the date of a document, whose record may be an earlier one.
    void keepDate(const Document &document);

    /// The student keeps the documents in the app, and the app reminds of them.
    bool selfCaptureDocumentsActive() const;

private:
    void keep(const QString &field, const QString &value);
    void keep(const pugi::xml_node &change, const QString &subject);
    void lay(const pugi::xml_node &change);
    void layChanges();
    void checkDocumentStatus();
    IRequest *request() const;

    SchoolChanges m_changes;
    bool m_requestSuccess = false;
    /// The device's reminders go by what the school has refused.
    bool m_remindsOfRefused = false;
    QString m_errorMessage;
    QDateTime m_examTaskRequestDate;
    bool m_isRequested = false;
    QDateTime m_lastTallySync;
    QDateTime m_examTaskExpiry;
    bool m_allDocumentsPresent = false;
    QString m_isBF17{QStringLiteral("null")};
    Documents m_documentList;
    Documents m_invoiceList;
    /// Sent in this session, and not in the school's list yet.
    Documents m_uploadedDocumentList;
};
