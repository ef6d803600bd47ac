/*
 * Draws a question number in one of two looks, depending on whether the bar on the screen is
 * expanded. The item holds no copy of that flag: the bar's signal triggers update(), and drawing
 * then asks preview() afresh.
 */
#include "QuestionIndexSmartphoneItemRenderer.h"

#include "QuestionIndexSmartphoneBar.h"

#include <QPainter>

bool QuestionIndexSmartphoneItemRenderer::preview() const
{
    const QuestionIndexSmartphoneBar *bar = QuestionIndexSmartphoneBar::instance();
    // Without a bar this is false, and the look of the open drawer applies.
    return bar && !bar->expanded();
}

void QuestionIndexSmartphoneItemRenderer::enterScreen()
{
    QuestionIndexItemRenderer::enterScreen();
    // The bar must have entered the screen before the item, else there is nothing to subscribe to.
    if (const QuestionIndexSmartphoneBar *bar = QuestionIndexSmartphoneBar::instance())
        subscribe(bar, &QuestionIndexSmartphoneBar::expandedChanged, this,
                  &QuestionIndexSmartphoneItemRenderer::update);
}

void QuestionIndexSmartphoneItemRenderer::draw(QPainter &painter) const
{
    QuestionIndexItemRenderer::draw(painter);
    if (!preview() || !selected())
        return;
    // Arrows from both sides point at the number.
    const double height = feedbackHeight();
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(255, 255, 255, 168));
    // In preview feedbackHeight() is 20, so this triangle has its base from (0, 0) to (0, 20) and
    // its tip at (10, 10). The next one mirrors it at the right edge.
    painter.drawPolygon(QPolygonF{{0, 0}, {0, height}, {10, height / 2}});
    painter.drawPolygon(QPolygonF{{width(), 0}, {width(), height}, {width() - 10, height / 2}});
}

void QuestionIndexSmartphoneItemRenderer::drawVideoIcon(QPainter &painter) const
{
    // Measured from the lower edge: at a height of 60 the triangle runs from y = 38 to 51, with
    // its tip at 44.5.
    QuestionIndexItemRenderer::drawVideoIcon(
        painter, {4, height() - 27, 23, 23},
        {{{10, height() - 22}, {20, height() - 15.5}, {10, height() - 9}}});
}

#include "moc_QuestionIndexSmartphoneItemRenderer.cpp"
