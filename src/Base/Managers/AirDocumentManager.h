#pragma once

#include "DocumentManager.h"

#include <QObject>
#include <QPointer>

/// Downloads documents before it opens them, as phones and tablets do, and starts electronic signatures.
class AirDocumentManager : public QObject, public DocumentManager
{
    Q_OBJECT

public:
    explicit AirDocumentManager(IPdfViewer *pdfViewer, QObject *parent = nullptr);
    ~AirDocumentManager() override;

    /// The document's file on the device; null for a name that leaves its folder.
    static QString pathOf(const DocumentUrlResponse &document);

    /// Takes the place of a document that is still on its way.
    void showDocument(const DocumentUrlResponse &document) override;
    void startSignDocument(const QString &documentId) override;

private:
    void store(const DocumentUrlResponse &document, const QByteArray &content) const;
    /// Whoever uses the device next must see none of them.
    void forgetDocuments();

    /// For the latest document. Whatever is under way for it ends with this.
    QPointer<QObject> m_wish;
};
