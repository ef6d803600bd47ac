#include "SchoolDocuments.h"

#include "Accessors.h"
#include "DocumentStatusContainer.h"
#include "DocumentUrlResponse.h"
#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "IViewer.h"
#include "Log4Flex.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "WhileHere.h"

using namespace Qt::StringLiterals;

void SchoolDocuments::onDocumentClick(const std::shared_ptr<Document> &document)
{
    if (SessionData::documentStatus().isDocumentUploaded(*document)) {
        if (!document->present())
            return showError(getText("ShowDocument.Processing"));
        // The student may have it without a copy at the school.
        if (!document->canDownload() || !settings().isCloudCustomer ||
            status().refusesOffline(this, [this, document] { onDocumentClick(document); }))
            return;
        document->setOpened(true);
        return getDocumentUrl(document->id());
    }
    if (!document->canUpload())
        return;
    const IViewer *viewer = IViewer::instance();
    if (!viewer || !viewer->hasScreen(Enum::STATE_UploadDocuments)) {
        screen().showPopUp(u"UploadDocumentView"_s, {{u"uploadDocument"_s, QVariant::fromValue(document)}});
        return;
    }
    m_documentManager.setCurrentDocument(document);
    status().goToState(Enum::STATE_UploadDocuments);
}

void SchoolDocuments::getDocumentUrl(const QString &documentId)
{
    const Request *request = requests().requestDocumentUrl(documentId);
    const auto show = whileHere([this, request, documentId] {
        const DocumentUrlResponse document(documentId, request->event());
        if (document.url().isEmpty()) {
            const QString reason = document.errorMessage();
            return showError(reason.isEmpty() ? getText("Error.InternalServer") : reason);
        }
        if (!document.dataType())
            return showError(getText("ShowDocument.TypeError"));
        try {
            m_documentManager.showDocument(document);
        } catch (const std::exception &error) {
            Log4Flex::error(error);
            showError(getText("ShowDocument.TypeError"));
        }
    });
    connect(request, &Request::done, this, show);
}

#include "moc_SchoolDocuments.cpp"
