#include "GuidedResultStatisticWithForecast.h"

#include "SessionData.h"
#include "StringTableContainer.h"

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
    if (progress().showForecast) {
        const QString source = u"forecastPath%1"_s.arg(qMin(progress().completedNiveaus + 1, 3));
        const QSizeF room(width() * 1.05, m_forecastHeight);
        const QSizeF size = symbolSize(source, 1).scaled(room, Qt::KeepAspectRatio);
        showSymbol(u"path"_s, source,
                   {QPointF(m_border + (room.width() - size.width()) / 2, height() - size.height()), size});

        const QColor color = 0x1F1F1F;
        showText(u"title"_s, SessionData::stringTable().getText(u"Forecast.EstimatedLearningTime"_s),
                 {0, 3 * m_detailHeight + 20, 3 * m_niveauWidth + 2, 20}, {.size = 20, .color = color});
        for (int niveau = progress().completedNiveaus; niveau < GuidedProgress::NiveauCount; ++niveau) {
            const double x = niveau * m_niveauWidth + std::floor(0.3 * m_niveauWidth);
            const double width = std::ceil(0.65 * m_niveauWidth);
            showText(u"date%1"_s.arg(niveau), progress().dates[niveau], {x, height() - 65, width, 20},
                     {.size = 18, .color = color, .horizontal = Qt::AlignRight});
            showText(u"days%1"_s.arg(niveau), progress().remainingDays[niveau], {x, height() - 45, width, 35},
                     {.size = 15, .color = color, .horizontal = Qt::AlignRight, .lines = 2, .bold = false});
        }
    }
    GuidedResultStatistic::showLabels();
}

#include "moc_GuidedResultStatisticWithForecast.cpp"
