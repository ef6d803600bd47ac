#include "DropShadow.h"

#include <QCache>
#include <QQuickWindow>
#include <QSGNinePatchNode>

#include <cmath>
#include <memory>
#include <numbers>

DropShadow::DropShadow(QQuickItem *parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
}

void DropShadow::redraw()
{
    m_dirty = true;
    update();
}

/// From the middle of a picture to the edges of its rectangle. A larger one is stretched there; a lower or
/// narrower one has no more.
QSize DropShadow::halfSize() const
{
    const int enough = int(std::ceil(blur() + radius()));
    return QSize(int(width() / 2), int(height() / 2)).boundedTo({enough, enough});
}

/// The shadow of a rectangle of twice that size, with room for its blur.
QImage DropShadow::picture(QSize half) const
{
    // Cards and bars share a few.
    static QCache<QList<double>, QImage> pictures(30);
    const QList<double> look{blur(), radius(), strength(), double(half.width()), double(half.height())};
    if (const QImage *known = pictures.object(look))
        return *known;
    const int margin = int(std::ceil(blur()));
    const QPoint middle(half.width() + margin, half.height() + margin);
    QImage image(2 * middle.x() + 1, 2 * middle.y() + 1, QImage::Format_ARGB32_Premultiplied);
    const double corner = std::min({double(radius()), double(half.width()), double(half.height())});
    for (int y = 0; y < image.height(); ++y) {
        auto *line = reinterpret_cast<QRgb *>(image.scanLine(y));
        for (int x = 0; x < image.width(); ++x) {
            // From where the rounding of the corners begins.
            const double right = std::abs(x - middle.x()) - half.width() + corner;
            const double down = std::abs(y - middle.y()) - half.height() + corner;
            const double outside = std::hypot(std::max(right, 0.0), std::max(down, 0.0)) +
                                   std::min(std::max(right, down), 0.0) - corner;
            const double share = std::erfc(outside / blur() * std::numbers::sqrt2) / 2;
            line[x] = qRgba(0, 0, 0, int(std::lround(255 * strength() * share)));
        }
    }
    pictures.insert(look, new QImage(image));
    return image;
}

QSGNode *DropShadow::updatePaintNode(QSGNode *oldNode, UpdatePaintNodeData *)
{
    auto *node = static_cast<QSGNinePatchNode *>(oldNode);
    if (!node) {
        node = window()->createNinePatchNode();
        m_dirty = true;
    }
    const QSize half = halfSize();
    if (std::exchange(m_half, half) != half || m_dirty) {
        m_dirty = false;
        const double margin = std::ceil(blur());
        node->setTexture(window()->createTextureFromImage(picture(half)));
        node->setPadding(half.width() + margin, half.height() + margin, half.width() + margin,
                         half.height() + margin);
        node->setDevicePixelRatio(1);
    }
    node->setBounds(boundingRect().adjusted(-blur(), distance() - blur(), blur(), distance() + blur()));
    node->update();
    return node;
}

#include "moc_DropShadow.cpp"
