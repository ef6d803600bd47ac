#include "PaintedDisplay.h"

#include "AttachedObject.h"
#include "GraphicUtil.h"

#include <QCache>
#include <QPainter>
#include <QQuickWindow>
#include <QSGImageNode>

#include <algorithm>
#include <cmath>
#include <span>

/// What the latest shared paintings may take, in bytes.
constexpr qsizetype SharedSize = 20 * 1024 * 1024;

/// All that decides on the pixels.
struct PaintedDisplay::Painting
{
    Look look;
    QRectF area;
    QSize pixels;
    double scale;
    bool isMirrored;
    bool isGray;

    bool operator==(const Painting &) const = default;
    friend size_t qHash(const Painting &painting, size_t seed)
    {
        return qHashMulti(seed, painting.look.picture, painting.pixels.width(), painting.pixels.height());
    }
};

/// What lies below an opaque picture need not be drawn, and the picture itself is only copied.
static void markOpaque(QImage &image)
{
    for (int y = 0; y < image.height(); ++y) {
        const std::span line(reinterpret_cast<const QRgb *>(image.constScanLine(y)), size_t(image.width()));
        if (std::ranges::any_of(line, [](QRgb pixel) { return qAlpha(pixel) < 255; }))
            return;
    }
    image.reinterpretAsFormat(QImage::Format_RGB32);
}

PaintedDisplay::PaintedDisplay(QQuickItem *parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
}

bool PaintedDisplay::isMirrored() const
{
    if (!m_layoutMirroring) {
        m_layoutMirroring = layoutMirroringObject(const_cast<PaintedDisplay *>(this));
        connect(m_layoutMirroring, SIGNAL(enabledChanged()), this, SLOT(repaint()));
    }
    return m_layoutMirroring->property("enabled").toBool();
}

void PaintedDisplay::updatePolish()
{
    // Another thread may paint, which can watch no layout. Most paintings never turn round.
    isMirrored();
}

void PaintedDisplay::repaint()
{
    m_dirty = true;
    update();
    polish();
}

void PaintedDisplay::itemChange(ItemChange change, const ItemChangeData &value)
{
    QQuickItem::itemChange(change, value);
    m_scale.follow(this, change);
}

void PaintedDisplay::geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry)
{
    QQuickItem::geometryChange(newGeometry, oldGeometry);
    if (newGeometry.size() != oldGeometry.size())
        repaint();
}

QImage PaintedDisplay::painting(const QRectF &area, const QSize &pixels, double scale)
{
    static QCache<Painting, QImage> latest(SharedSize);
    const Painting wanted{look(), area, pixels, scale, isMirrored(), gray()};
    const bool isShared = !wanted.look.properties.isEmpty();
    if (const QImage *known = isShared ? latest.object(wanted) : nullptr)
        return *known;

    QImage image(pixels, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    // What an image needs to be painted takes more room than a symbol, and stays as long as the image.
    QImage canvas(image.bits(), image.width(), image.height(), image.bytesPerLine(), image.format());
    QPainter painter(&canvas);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter.scale(scale, scale);
    painter.translate(-area.topLeft());
    if (wanted.isMirrored) {
        painter.translate(width(), 0);
        painter.scale(-1, 1);
    }
    paint(&painter);
    painter.end();
    if (gray())
        image = GraphicUtil::gray(image);
    markOpaque(image);
    // One that fills the screen would push out all others.
    if (isShared && image.sizeInBytes() < SharedSize / 8)
        latest.insert(wanted, new QImage(image), image.sizeInBytes());
    return image;
}

QSGNode *PaintedDisplay::updatePaintNode(QSGNode *oldNode, UpdatePaintNodeData *)
{
    auto *node = static_cast<QSGImageNode *>(oldNode);
    if (width() <= 0 || height() <= 0) {
        delete node;
        return nullptr;
    }
    const QTransform toScene = itemTransform(nullptr, nullptr);
    const double scale = std::hypot(toScene.m11(), toScene.m12()) * window()->effectiveDevicePixelRatio();
    QMarginsF margins = overflow();
    if (isMirrored())
        margins = {margins.right(), margins.top(), margins.left(), margins.bottom()};
    const QRectF area = boundingRect().marginsAdded(margins);
    const QSize pixels(int(std::ceil(area.width() * scale)), int(std::ceil(area.height() * scale)));
    if (node && !m_dirty && pixels == m_pixels)
        return node;
    m_dirty = false;
    m_pixels = pixels;

    if (!node) {
        node = window()->createImageNode();
        node->setOwnsTexture(true);
        node->setFiltering(QSGTexture::Linear);
    }
    node->setTexture(window()->createTextureFromImage(painting(area, pixels, scale),
                                                      QQuickWindow::TextureHasAlphaChannel));
    // The picture's last column and row may be parts of a pixel: keep each of its pixels on one of the
    // screen.
    node->setRect(QRectF(area.topLeft(), QSizeF(pixels) / scale));
    return node;
}

#include "moc_PaintedDisplay.cpp"
