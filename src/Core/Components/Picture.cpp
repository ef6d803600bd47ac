#include "Picture.h"

#include <QBuffer>
#include <QFile>
#include <QImageReader>
#include <QPainter>
#include <QSvgRenderer>

Picture::Picture(const QByteArray &bytes)
{
    if (bytes.startsWith('<')) {
        m_shapes = std::make_shared<QSvgRenderer>(bytes);
        m_size = m_shapes->viewBoxF().size();
        return;
    }
    QBuffer buffer;
    buffer.setData(bytes);
    QImageReader reader(&buffer);
    reader.setAutoTransform(true); // photos are stored as the camera was held
    if (reader.read(&m_pixels)) {
        // As decoded here, drawing needs no further conversion.
        m_pixels.convertTo(m_pixels.hasAlphaChannel() ? QImage::Format_ARGB32_Premultiplied
                                                      : QImage::Format_RGB32);
        m_size = m_pixels.size();
    }
}

Picture Picture::fromFile(const QString &path)
{
    QFile file(path);
    return file.open(QIODevice::ReadOnly) ? Picture(file.readAll()) : Picture();
}

void Picture::draw(QPainter *painter, const QRectF &rectangle) const
{
    if (m_shapes)
        m_shapes->render(painter, rectangle);
    else
        painter->drawImage(rectangle, m_pixels);
}
