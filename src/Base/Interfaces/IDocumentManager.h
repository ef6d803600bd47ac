#pragma once

#include <QString>

#include <memory>

class Document;
class DocumentUrlResponse;

/// Shows the documents of the driving school's file of the student, and has them signed.
class IDocumentManager
{
public:
    virtual ~IDocumentManager() = default;

    /// Throws when a document of that type cannot be shown here.
    virtual void showDocument(const DocumentUrlResponse &document) = 0;
    virtual void startSignDocument(const QString &documentId) = 0;

    /// The document that the student has picked for upload; null without one.
    virtual std::shared_ptr<Document> currentDocument() const = 0;
    virtual void setCurrentDocument(const std::shared_ptr<Document> &document) = 0;
};
