#include "EvalStatistic.h"

#include "EvalManager.h"
#include "Guide.h"

#include <QPainter>

using namespace Qt::StringLiterals;

EvalStatistic::EvalStatistic(QQuickItem *parent) : LabelledDisplay(parent)
{
    connect(&EvalManager::instance(), &EvalManager::change, this, &EvalStatistic::repaint);
}

QRectF EvalStatistic::content() const
{
    return boundingRect().adjusted(borderWeight(), borderWeight(), -borderWeight(), -borderWeight());
}

void EvalStatistic::updateLabels()
{
    const EvalManager &questionnaire = EvalManager::instance();
    if (questionnaire.questions().isEmpty())
        return;
    const bool isPhone = Guide::instance().isPhone();
    const QRectF area = content();
    showText(u"position"_s,
             u"%1/%2"_s.arg(questionnaire.currentIndex() + 1).arg(questionnaire.questions().size()),
             {area.left(), area.top() + 2, area.width(), isPhone ? 23. : 20.},
             {.size = isPhone ? 18. : 14., .color = 0xF5F5F5, .shadow = QColor(0, 0, 0, 128)});
}

void EvalStatistic::paint(QPainter *painter)
{
    const EvalManager &questionnaire = EvalManager::instance();
    const qsizetype count = questionnaire.questions().size();
    if (count == 0)
        return;
    fillDown(painter, boundingRect(), {{0, 0x3A3A3A}, {1, 0x777777}});
    fillDown(painter, boundingRect().adjusted(1, 1, -1, -1), {{0, 0x484848}, {1, 0x252525}});
    painter->fillRect(content(), QColor(0x555555));

    QRectF block = content();
    // On phones they end above the lower edge.
    block.adjust(0, Guide::instance().isPhone() ? 23 : 20, 0, Guide::instance().isPhone() ? -1 : 0);
    block.setWidth((block.width() - double(count - 1)) / double(count));
    for (qsizetype i = 0; i < count; ++i) {
        if (i <= questionnaire.currentIndex())
            fillDown(painter, block, {{0, 0xB4F630}, {0.498, 0xC3FF3F}, {0.502, 0xA4E620}, {1, 0xAFF12B}});
        else
            painter->fillRect(block, QColor(0x6E6E6E));
        block.translate(block.width() + 1, 0);
    }
}

#include "moc_EvalStatistic.cpp"
