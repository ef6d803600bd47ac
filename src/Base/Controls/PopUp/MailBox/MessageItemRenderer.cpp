#include "MessageItemRenderer.h"

#include "GetText.h"

void MessageItemRenderer::onDataChange()
{
    if (message())
        setLabel(message()->subject());
}

void MessageItemRenderer::onMouseClick()
{
    if (message())
        tellChange();
}

QString MessageItemRenderer::accessibleRemark() const
{
    return isNew() ? getText(QStringLiteral("Documents.New")) : QString();
}

#include "moc_MessageItemRenderer.cpp"
