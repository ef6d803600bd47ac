/*
 * Paints a framed gauge of ten blocks below a line with three labels. When the question count in
 * the status manager changes, the display is repainted: updateLabels() places the scale, and
 * paint() draws the frame and fills as many blocks as the remaining share of the quota covers.
 * Both measure from borderWeight(), and their heights have to fit each other.
 */
#include "OfflineStatistic.h"

#include "Accessors.h"
#include "Guide.h"
#include "SettingContainer.h"
#include "StatusManager.h"

#include <QPainter>

using namespace Qt::StringLiterals;

namespace {

constexpr int BlockCount = 10;
/// The blocks that warn.
constexpr int LowBlockCount = 3;

QLinearGradient downwards(const QRectF &area, const QGradientStops &stops)
{
    QLinearGradient gradient(area.topLeft(), area.bottomLeft());
    gradient.setStops(stops);
    return gradient;
}

} // namespace

OfflineStatistic::OfflineStatistic(QQuickItem *parent) : LabelledDisplay(parent)
{
    connect(&status(), &StatusManager::offlineModeQuestionCountChanged, this, &OfflineStatistic::repaint);
    setImplicitSize(200, 60);
}

void OfflineStatistic::updateLabels()
{
    const QRectF area = boundingRect().adjusted(borderWeight() + 5, borderWeight() + 4, -borderWeight() - 5,
                                                -borderWeight() - 4);
    const QRectF line(area.topLeft(), QSizeF(area.width(), Guide::instance().isPhone() ? 19 : 16));
    const std::pair<QString, Qt::AlignmentFlag> labels[] = {
        {u"0"_s, Qt::AlignLeft}, {u"1/2"_s, Qt::AlignHCenter}, {u"1"_s, Qt::AlignRight}};
    for (const auto &[text, alignment] : labels) {
        // The text serves as the item's name too, which works because the three differ.
        showText(
            text, text, line,
            {.size = Guide::instance().isPhone() ? 18.0 : 14.0, .color = 0xF5F5F5, .horizontal = alignment});
    }
}

void OfflineStatistic::paint(QPainter *painter)
{
    const QRectF frame = boundingRect();
    const QRectF inner = frame.adjusted(1, 1, -1, -1);
    const QRectF content = frame.adjusted(borderWeight(), borderWeight(), -borderWeight(), -borderWeight());
    painter->fillRect(frame, downwards(frame, {{0, 0x3A3A3A}, {1, 0x777777}}));
    painter->fillRect(inner, downwards(inner, {{0, 0x484848}, {1, 0x252525}}));
    painter->fillRect(content, QColor(0x555555));

    const double quota = settings().generalOfflineQuestionCount;
    // Written this way round, the test also stops a quota that is NaN, besides zero and negative
    // ones. Only the empty frame is left then.
    if (!(quota > 0))
        return;
    // Counted in blocks: 30 questions left of 40 give 7.5, so seven blocks are full, the eighth is
    // half full and two are grey.
    const double share = status().remainingOfflineQuestionCount() * BlockCount / quota;
    // Nine gaps of one pixel lie between the blocks. A content width of 192 leaves 183 for them,
    // 18.3 each.
    const double width = (content.width() - BlockCount + 1) / BlockCount;
    // The blocks start where the line of labels ends, 4 + 16 = 20 below the border or 4 + 19 = 23
    // on a phone. Whoever changes the heights in updateLabels() must change these as well.
    const double scale = Guide::instance().isPhone() ? 23 : 20;
    for (int i = 0; i < BlockCount; ++i) {
        QRectF block(content.x() + i * (width + 1), content.y() + scale, width, content.height() - scale);
        const double filled = qBound(0.0, share - i, 1.0);
        if (filled < 1)
            painter->fillRect(block, QColor(0x6E6E6E));
        const QGradientStops stops =
            i < LowBlockCount
                ? QGradientStops{{0, 0xFA2525}, {0.498, 0xFF3131}, {0.502, 0xEC1717}, {1, 0xF52020}}
                : QGradientStops{{0, 0xB4F630}, {0.498, 0xC3FF3F}, {0.502, 0xA4E620}, {1, 0xAFF12B}};
        // The grey ground needed the full width, so the block is narrowed only after it.
        block.setWidth(width * filled);
        if (filled > 0)
            painter->fillRect(block, downwards(block, stops));
    }
}

#include "moc_OfflineStatistic.cpp"
