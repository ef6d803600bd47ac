#include "PdfViewer.h"

#include "AirDocumentManager.h"
#include "GetText.h"
#include "IScreenServices.h"

#include <QDesktopServices>

using namespace Qt::StringLiterals;

void PdfViewer::open(const DocumentUrlResponse &document)
{
    if (!QDesktopServices::openUrl(QUrl::fromLocalFile(AirDocumentManager::pathOf(document))))
        showError(getText(u"ShowPdf.NoIstalledApperror"_s));
}
