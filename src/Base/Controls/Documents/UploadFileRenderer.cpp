#include "UploadFileRenderer.h"

#include "GetText.h"

QString UploadFileRenderer::accessibleRemark() const
{
    return getText(QStringLiteral("MailBox.Delete"));
}

#include "moc_UploadFileRenderer.cpp"
