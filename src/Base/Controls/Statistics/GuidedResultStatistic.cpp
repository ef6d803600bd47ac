#include "GuidedResultStatistic.h"

#include <QPainter>

#include <cmath>

using namespace Qt::StringLiterals;

void GuidedResultStatistic::calculateValues()
{
    m_niveauWidth = std::floor((m_contentWidth - 2) * 0.33);
    m_finalStepWidth = 0;
    m_progressHeight = 0;
    m_detailHeight = std::floor(m_contentHeight / 3);
    m_stepWidth = std::floor((m_niveauWidth - 2) / 3);
    m_middleStepWidth = m_niveauWidth - 2 * (m_stepWidth + 1);
}

void GuidedResultStatistic::drawChildren(QPainter *painter)
{
    drawSteps(painter);
}

void GuidedResultStatistic::drawStep(QPainter *painter, const QRectF &step, double percentage)
{
    if (percentage < 100)
        painter->fillRect(step, QColor(0xA7A7A7));
    if (percentage <= 0)
        return;
    QLinearGradient green(step.topLeft(), step.bottomLeft());
    green.setStops({{0, 0x6EBB03},
                    {16 / 255.0, 0x7ED307},
                    {127 / 255.0, 0x8BE014},
                    {128 / 255.0, 0x77CC00},
                    {224 / 255.0, 0x75C900},
                    {1, 0x6CB900}});
    painter->fillRect(QRectF(step.topLeft(), QSizeF(step.width() * percentage / 100, step.height())), green);
}

void GuidedResultStatistic::showLabels()
{
    if (progress().completed())
        return;
    const int niveau = progress().stepIndex / 3;
    const QRectF box(m_border + (m_stepWidth + 1) * progress().stepIndex + 10,
                     bottom() - m_detailHeight * (niveau + 3) - stepOffset(), m_stepWidth,
                     2 * m_detailHeight);
    QRectF tick(QPointF(), symbolSize(u"iconQuestionSelect"_s, 1).scaled(box.size(), Qt::KeepAspectRatio));
    tick.moveCenter(box.center());
    tick.moveRight(box.right());
    showSymbol(u"tick"_s, u"iconQuestionSelect"_s, tick, 0x589700);
}

#include "moc_GuidedResultStatistic.cpp"
