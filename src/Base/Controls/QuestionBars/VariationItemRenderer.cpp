/*
 * Paints a variant as a square of three layers, border, answer and frame, each over the one
 * before. The item's data holds a shared pointer to the variant, which the other methods fetch
 * through variant(). A tap calls select() on it.
 */
#include "VariationItemRenderer.h"

#include "GetText.h"
#include "IQuestionVariant.h"

#include <QPainter>

using namespace Qt::StringLiterals;

std::shared_ptr<IQuestionVariant> VariationItemRenderer::variant() const
{
    return data().value<std::shared_ptr<IQuestionVariant>>();
}

bool VariationItemRenderer::selected() const
{
    return variant() && variant()->isCurrent();
}

QString VariationItemRenderer::accessibleText() const
{
    return variant() ? QString::number(variant()->variantId() + 1) : QString();
}

QString VariationItemRenderer::accessibleRemark() const
{
    // Without an answer there is no remark; otherwise an open question would be read out as wrong.
    if (!variant() || !variant()->answered())
        return {};
    return getText(variant()->correct() ? u"Access.Right"_s : u"Access.Wrong"_s);
}

void VariationItemRenderer::onMouseClick()
{
    if (const auto chosen = variant())
        chosen->select();
}

VariationItemRenderer::Insets VariationItemRenderer::insets(bool isCurrent) const
{
    // Pointing at the square widens just its border by 2, from 7 to 5 or, for the current variant,
    // from 2 to 0. The smaller insets make the current one look larger: in a square of 50 its
    // answer layer measures 40 instead of 32.
    const bool isPointedAt = isDown() || isHovered();
    if (isCurrent)
        return {isPointedAt ? 0.0 : 2.0, 5, 5};
    return {isPointedAt ? 5.0 : 7.0, 9, 9};
}

QString VariationItemRenderer::frameFill(const IQuestionVariant &) const
{
    return u"questionVariantDividerFill"_s;
}

void VariationItemRenderer::draw(QPainter &painter) const
{
    const auto shown = variant();
    const QRectF area(QPointF(), size());
    const QRectF gradient(0, 0, width() - 10, height() - 10);
    const auto inset = [&](double distance) {
        return area.adjusted(distance, distance, -distance, -distance);
    };
    const Insets distances = insets(shown->isCurrent());
    fill(painter, inset(distances.border),
         isDown()      ? u"questionVariantBorderFill_Down"_s
         : isHovered() ? u"questionVariantBorderFill_Over"_s
                       : u"questionVariantBorderFill"_s,
         area);
    fill(painter, inset(distances.answer),
         !shown->answered() ? u"themeIconFill"_s
         : shown->correct() ? u"feedbackCorrectFill"_s
                            : u"feedbackWrongFill"_s,
         gradient);
    // Four strips form the frame. The upper and lower ones take the corners and the sides fit
    // between them, so no spot is painted twice. In a square of 50 with inset 9 the top runs from
    // 9 to 41, the sides from 10 to 40.
    const QRectF outside = inset(distances.frame);
    const QRectF inside = outside.adjusted(1, 1, -1, -1);
    const QString frame = frameFill(*shown);
    fill(painter, {outside.topLeft(), QPointF(outside.right(), inside.top())}, frame, gradient);
    fill(painter, {QPointF(outside.left(), inside.bottom()), outside.bottomRight()}, frame, gradient);
    fill(painter, {QPointF(outside.left(), inside.top()), inside.bottomLeft()}, frame, gradient);
    fill(painter, {inside.topRight(), QPointF(outside.right(), inside.bottom())}, frame, gradient);
}

#include "moc_VariationItemRenderer.cpp"
