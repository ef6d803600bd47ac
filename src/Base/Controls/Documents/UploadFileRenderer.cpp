#include "UploadFileRenderer.h"

#include "Texts.h"

QString UploadFileRenderer::accessibleRemark() const
{
    return Texts::instance().lookUp(QStringLiteral("MailBox.Delete"));
}

#include "moc_UploadFileRenderer.cpp"
