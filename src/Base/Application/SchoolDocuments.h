#pragma once

#include "AirDocumentManager.h"
#include "FileChooser.h"
#include "PdfViewer.h"

#include <QObject>

class Document;
class ICameraTool;

/// The documents that the student and the driving school exchange.
class SchoolDocuments : public QObject
{
    Q_OBJECT

public:
    IDocumentManager &documentManager() { return m_documentManager; }
    /// Opens what the school has, and lets the student upload what it needs.
    void onDocumentClick(const std::shared_ptr<Document> &document);
    /// Asks the service for the document, and shows it.
    void getDocumentUrl(const QString &documentId);

    IFileChooser &fileChooser() { return *m_fileChooser; }
    void setFileChooser(IFileChooser &chooser) { m_fileChooser = &chooser; }
    /// Null on a device without a camera.
    ICameraTool *cameraTool() const { return m_cameraTool; }
    void setCameraTool(ICameraTool *camera) { m_cameraTool = camera; }

private:
    PdfViewer m_pdfViewer;
    AirDocumentManager m_documentManager{&m_pdfViewer};
    FileChooser m_systemFileChooser;
    IFileChooser *m_fileChooser = &m_systemFileChooser;
    ICameraTool *m_cameraTool = nullptr;
};
