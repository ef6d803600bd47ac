#pragma once

#include <QImage>
#include <QSizeF>

#include <memory>

class QPainter;
class QSvgRenderer;

/// A loaded picture, of pixels or of shapes; the latter stays sharp at every size.
class Picture
{
public:
    Picture() = default;
    /// Null when the bytes are no picture. Drawings from outside go through `PictureCheck` before.
    explicit Picture(const QByteArray &bytes);

    /// Null when the file is missing or no picture.
    static Picture fromFile(const QString &path);

    bool isNull() const { return m_size.isEmpty(); }
    /// The natural size, in design units.
    QSizeF size() const { return m_size; }
    bool isScalable() const { return m_shapes != nullptr; }
    /// Null for shapes.
    const QImage &pixels() const { return m_pixels; }
    /// The same for this picture and its copies, another for every other one; 0 for none.
    quint64 key() const { return m_key; }
    void draw(QPainter *painter, const QRectF &rectangle) const;

private:
    std::shared_ptr<QSvgRenderer> m_shapes;
    QImage m_pixels;
    QSizeF m_size;
    quint64 m_key = 0;
};
