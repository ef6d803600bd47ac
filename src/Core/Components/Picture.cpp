#include "Picture.h"

#include "DrawingEffort.h"
#include "ForeignPicture.h"

#include <QBuffer>
#include <QCache>
#include <QDateTime>
#include <QFile>
#include <QFileInfo>
#include <QImageReader>
#include <QPainter>
#include <QSvgRenderer>

namespace {

/// What the latest pictures may take, in bytes.
constexpr qsizetype DecodedSize = 16 * 1024 * 1024;
/// Shapes take so many times the room of their text.
constexpr qsizetype ShapesPerText = 10;

/// Of each picture within a drawing, in megabytes.
constexpr int EmbeddedSize = 32;

struct Decoded
{
    Picture picture;
    QDateTime written;
};

std::shared_ptr<QSvgRenderer> shapesOf(const QByteArray &bytes)
{
    const int limit = QImageReader::allocationLimit();
    QImageReader::setAllocationLimit(EmbeddedSize);
    auto shapes = std::make_shared<QSvgRenderer>(bytes);
    QImageReader::setAllocationLimit(limit);
    return shapes;
}

bool showsSoon(const QByteArray &drawing)
{
    const auto shapes = shapesOf(drawing);
    return !shapes->viewBoxF().isEmpty() && DrawingEffort::isSmall(*shapes);
}

/// Whoever takes pictures from outside cannot draw, and asks.
[[maybe_unused]] const bool isAsked = (ForeignPicture::showsSoon = &showsSoon);

} // namespace

Picture::Picture(const QByteArray &bytes) : Picture(bytes, ForeignPicture::isHarmless(bytes)) {}

Picture::Picture(const QByteArray &bytes, bool isHarmless)
{
    if (!isHarmless)
        return;
    static quint64 count = 0;
    m_key = ++count;
    if (ForeignPicture::isDrawing(bytes)) {
        m_shapes = shapesOf(bytes);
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
    // Screens show the same ones again and again, and to decode them would take most of a visit.
    static QCache<QString, Decoded> latest(DecodedSize);
    const QDateTime written = QFileInfo(path).lastModified();
    if (const Decoded *decoded = latest.object(path); decoded && decoded->written == written)
        return decoded->picture;
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly))
        return {};
    const QByteArray bytes = file.readAll();
    const Picture picture(bytes, path.startsWith(u':') || ForeignPicture::isHarmlessFile(path));
    if (!picture.isNull())
        latest.insert(path, new Decoded{picture, written},
                      picture.isScalable() ? ShapesPerText * bytes.size() : picture.m_pixels.sizeInBytes());
    return picture;
}

void Picture::draw(QPainter *painter, const QRectF &rectangle) const
{
    if (m_shapes)
        m_shapes->render(painter, rectangle);
    else
        painter->drawImage(rectangle, m_pixels);
}
