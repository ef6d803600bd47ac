#include "DropShadow.h"

#include <QCache>
#include <QQuickWindow>
#include <QSGImageNode>

#include <cmath>
#include <memory>
#include <numbers>

namespace {

/// The corners of the picture, and stretched between them its edges. Nobody sees the middle, which lies below
/// what throws the shadow and would take the longest.
class ShadowNode : public QSGNode
{
public:
    explicit ShadowNode(QQuickWindow &window)
    {
        for (int i = 0; i < 8; ++i) {
            QSGImageNode *part = window.createImageNode();
            // Smooth steps would not be seen in so soft a picture, and take longer than all the rest.
            part->setFiltering(QSGTexture::Nearest);
            appendChildNode(part);
        }
    }

    void setTexture(QSGTexture *texture)
    {
        for (QSGNode *part = firstChild(); part; part = part->nextSibling())
            static_cast<QSGImageNode *>(part)->setTexture(texture);
        m_texture.reset(texture);
    }

    /// Around the item that throws the shadow.
    void setBounds(const QRectF &bounds, const QRectF &item)
    {
        const QSize corner = (m_texture->textureSize() - QSize(1, 1)) / 2;
        const double xs[]{bounds.left(), bounds.left() + corner.width(), bounds.right() - corner.width(),
                          bounds.right()};
        const double ys[]{bounds.top(), bounds.top() + corner.height(), bounds.bottom() - corner.height(),
                          bounds.bottom()};
        const int columns[]{0, corner.width(), corner.width() + 1, 2 * corner.width() + 1};
        const int rows[]{0, corner.height(), corner.height() + 1, 2 * corner.height() + 1};
        // A little below the item, whose edge may lie within a pixel.
        const QRectF hidden = item.adjusted(1, 1, -1, -1);
        QSGNode *next = firstChild();
        for (int i = 0; i < 9; ++i) {
            const int x = i % 3;
            const int y = i / 3;
            if (x == 1 && y == 1)
                continue;
            QRectF source(QPointF(columns[x], rows[y]), QPointF(columns[x + 1], rows[y + 1]));
            QRectF place(QPointF(xs[x], ys[y]), QPointF(xs[x + 1], ys[y + 1]));
            // Between the corners the item hides most of an edge.
            QMarginsF cut;
            if (y == 0 && x == 1)
                cut.setBottom(std::clamp(place.bottom() - hidden.top(), 0.0, place.height()));
            else if (y == 2 && x == 1)
                cut.setTop(std::clamp(hidden.bottom() - place.top(), 0.0, place.height()));
            else if (x == 0 && y == 1)
                cut.setRight(std::clamp(place.right() - hidden.left(), 0.0, place.width()));
            else if (x == 2 && y == 1)
                cut.setLeft(std::clamp(hidden.right() - place.left(), 0.0, place.width()));
            auto *part = static_cast<QSGImageNode *>(next);
            part->setSourceRect(source.marginsRemoved(cut));
            part->setRect(place.marginsRemoved(cut));
            next = next->nextSibling();
        }
    }

private:
    std::unique_ptr<QSGTexture> m_texture;
};

} // namespace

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
    const auto half = [&](double length) { return std::clamp(int(std::ceil(length / 2)) - 1, 0, enough); };
    return {half(width()), half(height())};
}

/// The shadow of a rectangle of twice that size, with room for its blur.
QImage DropShadow::picture(QSize half) const
{
    // Cards and bars share a few.
    static QCache<QList<double>, QImage> pictures(30);
    const QList<double> look{
        blur(), radius(), strength(), distance(), double(half.width()), double(half.height())};
    if (const QImage *known = pictures.object(look))
        return *known;
    const int margin = int(std::ceil(blur()));
    const QPoint middle(half.width() + margin, half.height() + margin);
    QImage image(2 * middle.x() + 1, 2 * middle.y() + 1, QImage::Format_ARGB32_Premultiplied);
    const double corner = std::min({double(radius()), double(half.width()), double(half.height())});
    const auto outside = [&](double x, double y) {
        // From where the rounding of the corners begins.
        const double right = std::abs(x) - half.width() + corner;
        const double down = std::abs(y) - half.height() + corner;
        return std::hypot(std::max(right, 0.0), std::max(down, 0.0)) + std::min(std::max(right, down), 0.0) -
               corner;
    };
    for (int y = 0; y < image.height(); ++y) {
        auto *line = reinterpret_cast<QRgb *>(image.scanLine(y));
        for (int x = 0; x < image.width(); ++x) {
            const QPoint place = QPoint(x, y) - middle;
            // Below what throws it, the corners would show through while that fades.
            const bool isHidden = outside(place.x(), place.y() + distance()) <= -1;
            const double share =
                isHidden ? 0 : std::erfc(outside(place.x(), place.y()) / blur() * std::numbers::sqrt2) / 2;
            line[x] = qRgba(0, 0, 0, int(std::lround(255 * strength() * share)));
        }
    }
    pictures.insert(look, new QImage(image));
    return image;
}

QSGNode *DropShadow::updatePaintNode(QSGNode *oldNode, UpdatePaintNodeData *)
{
    auto *node = static_cast<ShadowNode *>(oldNode);
    if (width() <= 0 || height() <= 0) {
        delete node;
        return nullptr;
    }
    if (!node) {
        node = new ShadowNode(*window());
        m_dirty = true;
    }
    if (const QSize half = halfSize(); m_dirty || m_half != half) {
        m_dirty = false;
        m_half = half;
        node->setTexture(window()->createTextureFromImage(picture(half)));
    }
    const double margin = std::ceil(blur());
    node->setBounds(boundingRect().adjusted(-margin, distance() - margin, margin, distance() + margin),
                    boundingRect());
    return node;
}

#include "moc_DropShadow.cpp"
