#include "GuidedStatisticWithForecast.h"

#include "Guide.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Texts.h"

#include <QFontMetricsF>
#include <QPainter>
#include <QRegularExpression>

#include <cmath>

using namespace Qt::StringLiterals;

static constexpr QRgb DateColor = 0xD3D3D3;

void GuidedStatisticWithForecast::calculateValues()
{
    GuidedStatistic::calculateValues();
    m_forecastHeight = progress().completed() || !progress().showForecast
                           ? 0
                           : std::floor(m_contentHeight / (tileMode() ? 5 : 3));
    m_detailHeight = std::floor((m_contentHeight - m_progressHeight - m_forecastHeight - 2) / 4);
}

void GuidedStatisticWithForecast::drawBackground(QPainter *painter)
{
    GuidedStatistic::drawBackground(painter);
    if (!isNearGreen())
        return;
    const double band = m_detailHeight * (dashboardMode() ? 1.2 : 2.5);
    painter->fillRect(QRectF(finalStepX(), bottom() - band, m_finalStepWidth, band), QColor(0x404040));
    if (dashboardMode()) {
        const double half = std::floor(m_finalStepWidth / 2);
        painter->fillRect(QRectF(finalStepX() + std::ceil(half / 2),
                                 m_border + m_progressHeight + m_detailHeight + 5, half, 2),
                          QColor(0x898A8A));
    }
}

void GuidedStatisticWithForecast::showLabels()
{
    GuidedStatistic::showLabels();
    if (isNearGreen()) {
        showTrophy();
    } else if (m_forecastHeight > 0) {
        showFlags();
        showDates();
    }
}

void GuidedStatisticWithForecast::showTrophy()
{
    const double padding = dashboardMode() ? 10 : 5;
    const QSizeF size = symbolSize(u"forecastTrophy"_s, dashboardMode() ? 0.7 : 0.8);
    const double x = finalStepX() + padding;
    const double y = bottom() - size.height() - (dashboardMode() ? 4 : 7);
    showSymbol(u"trophy"_s, u"forecastTrophy"_s, {QPointF(x, y), size}, 0xFFED26);

    const int lines = dashboardMode() ? 1 : 2;
    const double textX = x + size.width() + padding;
    showText(u"exams"_s,
             SessionData::stringTable().getFormattedCountText(u"Forecast.ExamsToStatusGreen"_s,
                                                              progress().examsToGreen),
             {textX, bottom() - lines * m_detailHeight, finalStepX() + m_finalStepWidth - 10 - textX,
              lines * m_detailHeight},
             {.size = dashboardMode() ? 19.0 : 16.0,
              .color = 0xF2F2F2,
              .horizontal = Qt::AlignLeft,
              .lines = lines,
              .bold = false});
}

void GuidedStatisticWithForecast::showFlags()
{
    const QSizeF size = symbolSize(u"forecastFlag"_s, dashboardMode() ? 0.8 : 0.3);
    // The first flag stands where its level ends; in a tile they keep clear of the dates.
    const std::array<double, 3> shift =
        tileMode() ? std::array{-1.0, 0.0, 2.0} : std::array{-3.0, -2.0, -1.0};
    for (int niveau = 0; niveau < GuidedProgress::NiveauCount; ++niveau) {
        const bool isDone = niveau < progress().completedNiveaus;
        const double x = m_border + (niveau + 1) * m_niveauWidth + shift[size_t(niveau)];
        showSymbol(u"flag%1"_s.arg(niveau), u"forecastFlag"_s, {QPointF(x, bottom() - size.height()), size},
                   isDone ? 0x6F6F6F : 0xB4B4B4);
        if (isDone && dashboardMode()) {
            const double side = std::floor(m_forecastHeight * 0.4);
            showSymbol(u"done%1"_s.arg(niveau), u"iconQuestionSelect"_s,
                       {niveauX(niveau) + m_niveauWidth - side - 5, bottom() - side, side, side}, 0x6F6F6F);
        }
    }
}

void GuidedStatisticWithForecast::showDates()
{
    for (int niveau = progress().completedNiveaus; niveau < GuidedProgress::NiveauCount; ++niveau) {
        QRectF area(niveauX(niveau), bottom() - m_forecastHeight, m_niveauWidth - 6, m_forecastHeight);
        if (dashboardMode()) {
            // The flag of the level before stands at the start.
            area.adjust(niveau > 0 ? symbolSize(u"forecastFlag"_s, 0.8).width() : 0, 0, -4, 0);
            showDateAndDays(niveau, area);
        } else {
            showDate(niveau, area);
        }
    }
}

void GuidedStatisticWithForecast::showDateAndDays(int niveau, const QRectF &area)
{
    const double date = std::ceil(m_forecastHeight * 0.35);
    const double days = std::ceil(m_forecastHeight * 0.25);
    TextStyle style{
        .size = date, .color = DateColor, .horizontal = Qt::AlignRight, .vertical = Qt::AlignBottom};
    showText(u"date%1"_s.arg(niveau), progress().dates[niveau],
             {area.x(), bottom() - 2 * date - 2, area.width(), date}, style);
    style.size = days;
    style.bold = false;
    showText(u"days%1"_s.arg(niveau), progress().remainingDays[niveau],
             {area.x(), bottom() - days - 2, area.width(), days}, style);
}

void GuidedStatisticWithForecast::showDate(int niveau, const QRectF &area)
{
    const QString text = progress().dates[niveau];
    TextStyle style{
        .size = std::ceil(m_forecastHeight * 0.5), .color = DateColor, .horizontal = Qt::AlignRight};
    QFont font(Texts::instance().fontFamily());
    font.setBold(true);
    font.setPixelSize(int(style.size));
    if (QFontMetricsF(font).horizontalAdvance(text) <= area.width())
        return showText(u"date%1"_s.arg(niveau), text, area, style);

    // A narrow level has the year below the day. Figures fill no line, so that the two may stand close.
    const double line = m_forecastHeight / 2;
    style.size = line * 0.9;
    static const QRegularExpression yearDigits(u"\\d{4}"_s, QRegularExpression::UseUnicodePropertiesOption);
    const qsizetype year = text.indexOf(yearDigits);
    const QRectF first(area.x(), area.y() - 4, area.width(), line + 8);
    showText(u"date%1"_s.arg(niveau), text.left(year), first, style);
    showText(u"year%1"_s.arg(niveau), text.mid(year), first.translated(0, line), style);
}

#include "moc_GuidedStatisticWithForecast.cpp"
