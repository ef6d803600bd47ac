/*
 * Asks the viewer for the width once, at construction; the tile widths are computed from that
 * value.
 */
#include "StartScreenSmartphoneView.h"

#include "IViewer.h"

StartScreenSmartphoneView::StartScreenSmartphoneView(QQuickItem *parent)
    : StartScreenView(parent), m_contentWidth(IViewer::instance()->contentAreaWidth())
{
}

#include "moc_StartScreenSmartphoneView.cpp"
