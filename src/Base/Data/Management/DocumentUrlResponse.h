#pragma once

#include "Enumerable.h"

#include <QUrl>

class RequestEvent;

/// Where a document of the driving school can be fetched, for a short time.
class DocumentUrlResponse
{
public:
    /// Reads the answer to the request for the document's address.
    DocumentUrlResponse(const QString &documentId, const RequestEvent &event);

    /// "Success" when there is an address.
    QString tokenResult() const { return m_tokenResult; }
    QString errorMessage() const { return m_errorMessage; }
    /// It gives access to the document: keep it out of the log.
    QUrl url() const { return m_url; }
    std::optional<DataTypes> dataType() const { return m_dataType; }
    /// The document's id with the ending of its file. It comes from outside.
    QString fileName() const { return m_fileName; }

private:
    QString m_tokenResult;
    QString m_errorMessage;
    QUrl m_url;
    std::optional<DataTypes> m_dataType;
    QString m_fileName;
};
