#include "QuestionIndexItemRenderer.h"

#include "Accessors.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "GetText.h"
#include "GraphicUtil.h"
#include "IQuestion.h"
#include "IQuestionContainer.h"
#include "IQuestionVariant.h"
#include "StatusManager.h"
#include "Theme.h"

#include <QPainter>

using namespace Qt::StringLiterals;

std::shared_ptr<IQuestion> QuestionIndexItemRenderer::question() const
{
    return data().value<std::shared_ptr<IQuestion>>();
}

bool QuestionIndexItemRenderer::selected() const
{
    return question() && question()->isCurrent();
}

bool QuestionIndexItemRenderer::answered() const
{
    return question() && question()->currentVariant()->answered();
}

bool QuestionIndexItemRenderer::shownAsRight() const
{
    return answered() && !isExamRunning() && question()->type() != Enum::QUESTIONTYPE_Open &&
           question()->currentVariant()->correct();
}

void QuestionIndexItemRenderer::onDataChange()
{
    setLabel(question() ? QString::number(question()->position()) : QString());
    update();
}

void QuestionIndexItemRenderer::update()
{
    redraw();
    invalidateSkinState();
    updateAccessible();
    emit updated();
}

void QuestionIndexItemRenderer::onMouseClick()
{
    const auto chosen = question();
    if (!chosen)
        return;
    // An exam keeps what was answered, whichever way the student leaves the question.
    IQuestionContainer *run = chosen->manager();
    if (run && run->isExamSimulationMode())
        run->saveCurrentAnswer();
    chosen->select();
}

void QuestionIndexItemRenderer::hoverMoveEvent(QHoverEvent *event)
{
    if (!config().mobile)
        DrawnItemRenderer::hoverMoveEvent(event);
}

void QuestionIndexItemRenderer::draw(QPainter &painter) const
{
    const QRectF area(QPointF(), size());
    fill(painter, area,
         selected() || isDown() ? u"questionIndexFill_Down"_s
         : isHovered()          ? u"questionIndexFill_Over"_s
                                : u"questionIndexFill"_s,
         area);
    const QColor light(255, 255, 255, 64);
    const QColor dark(0, 0, 0, 64);
    painter.fillRect(QRectF(0, 0, width(), topBorderHeight()), light);
    painter.fillRect(QRectF(0, height() - 1, width(), 1), dark);
    if (answered())
        drawFeedback(painter);
    painter.fillRect(QRectF(0, 0, 1, height()), QColor(255, 255, 255, 128));
    painter.fillRect(QRectF(width() - 1, 0, 1, height()), dark);

    const IQuestionVariant *variant = question()->currentVariant();
    if (variant->difficult() || variant->marked())
        drawMark(painter);
    if (!qIsNaN(variant->videoId()))
        drawVideoIcon(painter);
}

QString QuestionIndexItemRenderer::accessibleText() const
{
    return question() ? getText(u"Question.Index"_s, question()->position()) : QString();
}

QString QuestionIndexItemRenderer::accessibleRemark() const
{
    if (!question())
        return {};
    const IQuestionVariant &variant = *question()->currentVariant();
    QStringList remarks;
    if (variant.answered() && (isExamRunning() || question()->type() == Enum::QUESTIONTYPE_Open))
        remarks += getText(u"Result.QuestionCount"_s);
    else if (variant.answered())
        remarks += getText(variant.correct() ? u"Access.Right"_s : u"Access.Wrong"_s);
    if (variant.marked())
        remarks += getText(u"Access.Marked"_s);
    return remarks.join(u", "_s);
}

bool QuestionIndexItemRenderer::isExamRunning() const
{
    const IQuestionContainer *run = question()->manager();
    // In a classroom everybody sees at once which answers were right.
    return run && run->isExamSimulationMode() && !run->isPresentationSystemMode() &&
           qIsNaN(run->reviewMode());
}

void QuestionIndexItemRenderer::drawFeedback(QPainter &painter) const
{
    const QRectF band(0, 0, width(), feedbackHeight());
    if (isExamRunning()) {
        // An exam tells only that there is an answer.
        const bool isGray = status().isBrindleCheckActive() || status().isMRActive();
        painter.fillRect(band, isGray ? QColor(0x70, 0x70, 0x70) : QColor(0x37, 0x91, 0x49));
        return;
    }
    fill(painter, band,
         shownAsRight()                                  ? u"feedbackCorrectFill"_s
         : question()->type() == Enum::QUESTIONTYPE_Open ? u"feedbackOpenFill"_s
                                                         : u"feedbackWrongFill"_s,
         QRectF(QPointF(), size()));
}

void QuestionIndexItemRenderer::drawMark(QPainter &painter) const
{
    const double size = markSize();
    const QRectF corner(width() - size, height() - size, size, size);
    const auto draw = [&](double inset, const QString &fill) {
        const QPointF tip(width() - 1, height() - 1);
        painter.setBrush(GraphicUtil::brush(Theme::instance().fill(fill), corner));
        painter.drawPolygon(
            QPolygonF{{width() - size + inset, tip.y()}, tip, {tip.x(), height() - size + inset}});
    };
    painter.setPen(Qt::NoPen);
    draw(0, u"commandBorderFill_Selected"_s);
    draw(1, u"commandFill_Selected"_s);
}

void QuestionIndexItemRenderer::drawVideoIcon(QPainter &painter) const
{
    drawVideoIcon(painter, {2, height() - 13, 11, 11},
                  {{{5, height() - 11}, {10, height() - 7.5}, {5, height() - 4}}});
}

void QuestionIndexItemRenderer::drawVideoIcon(QPainter &painter, const QRectF &plate,
                                              const QPolygonF &sign) const
{
    painter.fillRect(plate, QColor(0, 0, 0, 89));
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0xE3, 0xE3, 0xE3));
    painter.drawPolygon(sign);
}

#include "moc_QuestionIndexItemRenderer.cpp"
