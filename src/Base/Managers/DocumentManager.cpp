#include "DocumentManager.h"

#include "Accessors.h"
#include "DocumentUrlResponse.h"
#include "IPdfViewer.h"
#include "IScreenServices.h"

#include <stdexcept>

void DocumentManager::showDocument(const DocumentUrlResponse &document)
{
    open(document, document.url());
}

void DocumentManager::open(const DocumentUrlResponse &document, const QUrl &picture) const
{
    if (document.dataType() == DataTypes::Image) {
        screen().showDocumentImage(picture);
    } else if (document.dataType() == DataTypes::Pdf) {
        if (!m_pdfViewer)
            throw std::logic_error("pdfViewer not initialized");
        m_pdfViewer->open(document);
    }
}
