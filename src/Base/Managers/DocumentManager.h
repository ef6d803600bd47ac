#pragma once

#include "IDocumentManager.h"

#include <QUrl>

class IPdfViewer;

/// Opens documents from their address, as desktops do.
class DocumentManager : public IDocumentManager
{
public:
    /// The viewer may be null, and outlives the manager.
    explicit DocumentManager(IPdfViewer *pdfViewer) : m_pdfViewer(pdfViewer) {}

    void showDocument(const DocumentUrlResponse &document) override;
    void startSignDocument(const QString &) override {}
    std::shared_ptr<Document> currentDocument() const override { return m_currentDocument; }
    void setCurrentDocument(const std::shared_ptr<Document> &document) override
    {
        m_currentDocument = document;
    }

protected:
    /// Shows a picture from that address, or a PDF document.
    void open(const DocumentUrlResponse &document, const QUrl &picture) const;

private:
    IPdfViewer *m_pdfViewer;
    std::shared_ptr<Document> m_currentDocument;
};
