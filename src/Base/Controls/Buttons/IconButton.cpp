#include "IconButton.h"

void IconButton::setIconSource(const QString &symbol)
{
    if (m_iconSource == symbol)
        return;
    m_iconSource = symbol;
    if (iconMask)
        iconMask->setSource(symbol);
    emit iconSourceChanged();
}

void IconButton::setGraphicSource(const QString &symbol)
{
    if (m_graphicSource == symbol)
        return;
    m_graphicSource = symbol;
    if (graphic)
        graphic->setSource(symbol);
    emit graphicSourceChanged();
}

void IconButton::partAdded(const SkinPartBase &part)
{
    TouchButton::partAdded(part);
    // A skin may bring a symbol of its own, which stays while the button has none.
    if (part == iconMask && !m_iconSource.isEmpty())
        iconMask->setSource(m_iconSource);
    if (part == graphic && !m_graphicSource.isEmpty())
        graphic->setSource(m_graphicSource);
}

#include "moc_IconButton.cpp"
