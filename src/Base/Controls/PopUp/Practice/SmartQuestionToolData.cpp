#include "SmartQuestionToolData.h"

#include "Accessors.h"
#include "HttpCall.h"
#include "Picture.h"
#include "PictureCheck.h"
#include "SettingContainer.h"

#include <QPainter>
#include <QTimer>

#include <cmath>
#include <numbers>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

constexpr double TileWidth = 4;
constexpr double TileHeight = 3;
/// For a help that does not say how wide its tool is.
constexpr double DefaultRadius = 30;

int wholeTiles(double length, double tile)
{
    return int(std::ceil(length / tile));
}

} // namespace

SmartQuestionToolData::SmartQuestionToolData(const QSize &size, QObject *parent)
    : QObject(parent),
      m_size(size),
      m_tiles(size_t(wholeTiles(size.width(), TileWidth) * wholeTiles(size.height(), TileHeight)))
{
}

double SmartQuestionToolData::totalTileCount() const
{
    return m_size.width() / TileWidth * (m_size.height() / TileHeight);
}

void SmartQuestionToolData::initialize(const QString &defaultPicture, const QString &overlayPicture,
                                       double toolWidth)
{
    m_toolRadius = toolWidth > 0 ? qMin(toolWidth, double(m_size.width())) : DefaultRadius;
    load(defaultPicture, m_defaultData);
    load(overlayPicture, m_overlayData);
}

void SmartQuestionToolData::load(const QString &fileName, QImage &picture, int attempts)
{
    const QUrl address(settings().urlImage() + u"824x618/"_s + fileName);
    HttpCall *call = HttpCall::get(address, 30s, this);
    const auto show = [=, this, &picture](const QByteArray &harmless) {
        const Picture loaded(harmless);
        if (loaded.isNull()) {
            if (attempts > 1)
                QTimer::singleShot(1s, this, [=, this, &picture] { load(fileName, picture, attempts - 1); });
            else
                emit loadFailed();
            return;
        }
        picture = QImage(m_size, QImage::Format_ARGB32_Premultiplied);
        picture.fill(Qt::transparent);
        QPainter painter(&picture);
        painter.setRenderHint(QPainter::SmoothPixmapTransform);
        loaded.draw(&painter, picture.rect());
        painter.end();
        if (m_defaultData.isNull() || m_overlayData.isNull())
            return;
        m_image = m_defaultData;
        emit loadComplete();
    };
    connect(call, &HttpCall::finished, this, [this, call, show] {
        PictureCheck::start(call->succeeded() ? call->body() : QByteArray(), this, show);
    });
}

void SmartQuestionToolData::modify(const QPointF &point, bool undo)
{
    if (m_image.isNull())
        return;
    // The tiles whose corner lies in the square inside the disc: a stroke paints a little more than it
    // counts.
    const double half = std::trunc(std::numbers::sqrt2 * m_toolRadius / 2);
    const auto first = [half](double at, double tile) {
        return int(qMax(0., (at - half + tile - 1) / tile));
    };
    const auto last = [half](double at, double tile, int length) {
        return int(std::floor(qMin(length / tile - 1, (at + half) / tile)));
    };
    const int right = last(point.x(), TileWidth, m_size.width());
    const int bottom = last(point.y(), TileHeight, m_size.height());
    const int columns = wholeTiles(m_size.width(), TileWidth);
    int changed = 0;
    for (int row = first(point.y(), TileHeight); row <= bottom; ++row) {
        for (int column = first(point.x(), TileWidth); column <= right; ++column) {
            auto tile = m_tiles[size_t(row * columns + column)];
            changed += tile == undo;
            tile = !undo;
        }
    }
    if (changed == 0)
        return;
    m_currentCount += undo ? -changed : changed;
    QPainter painter(&m_image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(undo ? m_defaultData : m_overlayData);
    painter.drawEllipse(point, m_toolRadius, m_toolRadius);
}

void SmartQuestionToolData::modify(const QLineF &way, bool undo)
{
    // So close to each other, discs have a straight edge.
    const int count = qMax(1, int(std::ceil(way.length() * 4 / m_toolRadius)));
    for (int i = 1; i <= count; ++i)
        modify(way.pointAt(double(i) / count), undo);
}

void SmartQuestionToolData::finalize()
{
    if (m_image.isNull())
        return;
    m_image = m_overlayData;
    m_tiles.assign(m_tiles.size(), true);
    m_currentCount = totalTileCount();
}

#include "moc_SmartQuestionToolData.cpp"
