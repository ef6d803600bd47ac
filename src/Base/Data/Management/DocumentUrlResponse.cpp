/*
 * Turns the answer to a request for a document's address into the address, its data type and a
 * file name, or into an error message alone.
 */
#include "DocumentUrlResponse.h"

#include "FileUtil.h"
#include "RequestEvent.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

DocumentUrlResponse::DocumentUrlResponse(const QString &documentId, const RequestEvent &event)
    : m_tokenResult(event.tokenResult())
{
    if (m_tokenResult != "Success"_L1) {
        m_errorMessage = event.errorMessage();
        return;
    }
    m_url = QUrl(event.tokenUrl());
    m_dataType = Enumerable<DataTypes>::retrieveValueFromString(Xml::text(event.tokenResponse(), "DataType"));
    // The system chooses the program for a document by its ending.
    const QString ending = m_dataType == DataTypes::Pdf ? u".pdf"_s : FileUtil::extensionOf(event.tokenUrl());
    // For the id 42 a Pdf gives 42.pdf; another type without a recognisable ending gives 42.jpg.
    m_fileName = documentId + (ending.isEmpty() ? u".jpg"_s : ending);
}
