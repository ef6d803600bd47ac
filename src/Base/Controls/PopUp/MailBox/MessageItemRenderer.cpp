#include "MessageItemRenderer.h"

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

#include "moc_MessageItemRenderer.cpp"
