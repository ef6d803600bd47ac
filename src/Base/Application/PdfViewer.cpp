#include "PdfViewer.h"

#include "AirDocumentManager.h"

#include <QDesktopServices>

#include <stdexcept>

void PdfViewer::open(const DocumentUrlResponse &document)
{
    if (!QDesktopServices::openUrl(QUrl::fromLocalFile(AirDocumentManager::pathOf(document))))
        throw std::runtime_error("No program opens PDF files.");
}
