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

/// The shadow of the smallest rectangle that has all of it: four corners, to be stretched in between.
QImage DropShadow::picture() const
{
    // Cards and bars share a few.
    static QCache<std::pair<std::pair<double, double>, double>, QImage> pictures(30);
    const std::pair look{std::pair{double(blur()), double(radius())}, double(strength())};
    if (const QImage *known = pictures.object(look))
        return *known;
    const int middle = int(std::ceil(2 * blur() + radius()));
    QImage image(2 * middle + 1, 2 * middle + 1, QImage::Format_ARGB32_Premultiplied);
    // Where the rounding of the corners begins, from the middle.
    const double straight = middle - blur() - radius();
    for (int y = 0; y < image.height(); ++y) {
        auto *line = reinterpret_cast<QRgb *>(image.scanLine(y));
        for (int x = 0; x < image.width(); ++x) {
            const double right = std::abs(x - middle) - straight;
            const double down = std::abs(y - middle) - straight;
            const double outside = std::hypot(std::max(right, 0.0), std::max(down, 0.0)) +
                                   std::min(std::max(right, down), 0.0) - radius();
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
    const double corner = std::ceil(2 * blur() + radius());
    if (std::exchange(m_dirty, false)) {
        node->setTexture(window()->createTextureFromImage(picture()));
        node->setPadding(corner, corner, corner, corner);
        node->setDevicePixelRatio(1);
    }
    node->setBounds(boundingRect().adjusted(-blur(), distance() - blur(), blur(), distance() + blur()));
    node->update();
    return node;
}

#include "moc_DropShadow.cpp"
