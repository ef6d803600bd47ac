#include "VDividingRule.h"

#include "Guide.h"

#include <QQuickWindow>
#include <QSGRectangleNode>

#include <algorithm>
#include <cmath>

VDividingRule::VDividingRule(QQuickItem *parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    const int size = 2 * Guide::instance().line();
    setImplicitSize(size, size);
}

std::pair<QRectF, QRectF> VDividingRule::strokes(qreal line) const
{
    return {{0, 0, line, height()}, {line, 0, line, height()}};
}

void VDividingRule::itemChange(ItemChange change, const ItemChangeData &value)
{
    QQuickItem::itemChange(change, value);
    m_scale.follow(this, change);
}

QSGNode *VDividingRule::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    if (!node) {
        node = new QSGNode;
        for (const QColor &color : {QColor(0, 0, 0, 51), QColor(255, 255, 255, 51)}) {
            QSGRectangleNode *stroke = window()->createRectangleNode();
            stroke->setColor(color);
            node->appendChildNode(stroke);
        }
    }
    const QTransform toScene = itemTransform(nullptr, nullptr);
    const double scale = std::hypot(toScene.m21(), toScene.m22()) * window()->effectiveDevicePixelRatio();
    const auto [dark, light] = strokes(std::max<double>(Guide::instance().line(), 1 / std::max(scale, 0.1)));
    static_cast<QSGRectangleNode *>(node->firstChild())->setRect(dark);
    static_cast<QSGRectangleNode *>(node->lastChild())->setRect(light);
    return node;
}

#include "moc_VDividingRule.cpp"
