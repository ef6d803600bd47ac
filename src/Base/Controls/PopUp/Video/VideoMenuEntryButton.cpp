#include "VideoMenuEntryButton.h"

#include <QCursor>

using namespace Qt::StringLiterals;

void VideoMenuEntryButton::init(QQuickItem *layer, const VideoMenuEntry &entry)
{
    m_entry = entry;
    setLabel(entry.label());
    if (entry.style == "transparent"_L1) {
        setSkinClass(u"VideoMenuPlaceSkin"_s);
        setCursor(Qt::PointingHandCursor);
    }
    connect(layer, &QQuickItem::widthChanged, this, &VideoMenuEntryButton::place);
    connect(layer, &QQuickItem::heightChanged, this, &VideoMenuEntryButton::place);
    setParentItem(layer);
    place();
}

void VideoMenuEntryButton::place()
{
    const QSizeF layer = parentItem()->size() / 100;
    setPosition({layer.width() * m_entry.x, layer.height() * m_entry.y});
    setSize({layer.width() * m_entry.width, layer.height() * m_entry.height});
    setLabelSize(0.6 * height());
}

#include "moc_VideoMenuEntryButton.cpp"
