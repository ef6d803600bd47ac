#include "GuidedResultStatisticWithForecast.h"

#include "GetText.h"
#include "Guide.h"

#include <cmath>

using namespace Qt::StringLiterals;

void GuidedResultStatisticWithForecast::calculateValues()
{
    GuidedResultStatistic::calculateValues();
    m_forecastHeight = std::floor(m_contentHeight * 0.65);
    m_detailHeight = std::floor((m_contentHeight - m_forecastHeight) / 3);
}

void GuidedResultStatisticWithForecast::showLabels()
{
    if (progress().showForecast)
        showForecast();
    GuidedResultStatistic::showLabels();
}

void GuidedResultStatisticWithForecast::showForecast()
{
    const QString source = u"forecastPath%1"_s.arg(qMin(progress().completedNiveaus + 1, 3));
    const QSizeF room(width() * 1.05, m_forecastHeight);
    const QSizeF size = symbolSize(source, 1).scaled(room, Qt::KeepAspectRatio);
    const QRectF path(QPointF(m_border + (room.width() - size.width()) / 2, height() - size.height()), size);
    showSymbol(u"path"_s, source, path);

    // Small type on a phone is too small.
    const bool isPhone = Guide::instance().isPhone();
    const double unit = isPhone ? 1.4 : 1;
    const QColor color = 0x1F1F1F;
    // The picture's upper sixth is empty; the title may reach into it, but not onto the road.
    const double titleEnd = qMin(3 * m_detailHeight + 20 + 20 * unit, path.y() + path.height() / 6);
    showText(u"title"_s, getText(u"Forecast.EstimatedLearningTime"_s),
             {0, titleEnd - 26 * unit, 3 * m_niveauWidth + 2, 26 * unit},
             {.size = (isPhone ? 17 : 16) * unit, .color = color});
    for (int niveau = progress().completedNiveaus; niveau < GuidedProgress::NiveauCount; ++niveau) {
        const double start = std::floor((isPhone ? 0.05 : 0.3) * m_niveauWidth);
        const double x = niveau * m_niveauWidth + start;
        const double width = std::ceil(0.95 * m_niveauWidth) - start;
        showText(u"date%1"_s.arg(niveau), progress().dates[niveau],
                 {x, height() - 67 * unit, width, 25 * unit},
                 {.size = 18 * unit, .color = color, .horizontal = Qt::AlignRight});
        showText(
            u"days%1"_s.arg(niveau), progress().remainingDays[niveau],
            {x, height() - 45 * unit, width, 35 * unit},
            {.size = 15 * unit, .color = color, .horizontal = Qt::AlignRight, .lines = 2, .bold = false});
    }
}

#include "moc_GuidedResultStatisticWithForecast.cpp"
