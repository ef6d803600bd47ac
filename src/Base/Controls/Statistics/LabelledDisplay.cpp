/*
 * Keeps child items by name and lets a subclass lay them out anew on each polish. updatePolish()
 * empties the set of shown names and calls updateLabels(), whose calls of showText() and
 * showSymbol() pass through place() and enter their names again. Items whose names did not come
 * back are then hidden, not deleted, so that they can be used again.
 */
#include "LabelledDisplay.h"

#include "Skins.h"
#include "Symbol.h"
#include "WriteLabel.h"

#include <QFont>
#include <QPainter>

using namespace Qt::StringLiterals;

void LabelledDisplay::updatePolish()
{
    PaintedDisplay::updatePolish();
    if (width() <= 0 || height() <= 0)
        return;
    m_shown.clear();
    updateLabels();
    for (auto item = m_items.cbegin(); item != m_items.cend(); ++item)
        item.value()->setVisible(m_shown.contains(item.key()));
}

QQuickItem *LabelledDisplay::place(const QString &name, const QString &component, const QRectF &area)
{
    // The reference leads into the hash, so the new item is stored by the assignment below. It
    // holds only until something else is inserted into m_items.
    QQuickItem *&item = m_items[name];
    if (!item) {
        item = Skins::createItem(component);
        // The parent owns the item, the parent item puts it into the scene; it needs both.
        item->setParent(this);
        item->setParentItem(this);
    }
    m_shown += name;
    // Mirrored, the distance to the right edge becomes the one to the left: in a width of 200 an
    // area from 10 to 60 moves to x = 140.
    item->setPosition({isMirrored() ? width() - area.right() : area.x(), area.y()});
    item->setSize(area.size());
    return item;
}

void LabelledDisplay::showText(const QString &name, const QString &text, const QRectF &area,
                               const TextStyle &style)
{
    QQuickItem *label = place(name, u"ShrinkingLabel"_s, area);
    QFont font = label->property("font").value<QFont>();
    font.setBold(style.bold);
    // QFont takes no pixel size below 1, and a size of 0.6 would be cut to 0.
    font.setPixelSize(qMax(1, int(style.size)));
    label->setProperty("font", font);
    label->setProperty("color", style.color);
    label->setProperty("horizontalAlignment", style.horizontal);
    label->setProperty("maxDisplayedLines", style.lines);
    label->setProperty("verticalAlignment", style.vertical);
    if (style.shadow.isValid()) {
        constexpr int Raised = 2; // Text.Raised
        label->setProperty("style", Raised);
        label->setProperty("styleColor", style.shadow);
    }
    writeLabel(label, text);
}

void LabelledDisplay::showSymbol(const QString &name, const QString &source, const QRectF &area,
                                 const QColor &fill)
{
    QQuickItem *symbol = place(name, u"SWFSymbol"_s, area);
    symbol->setProperty("gray", gray());
    symbol->setProperty("source", source);
    if (fill.isValid())
        symbol->setProperty("fill", fill);
}

void LabelledDisplay::fillDown(QPainter *painter, const QRectF &area, const QGradientStops &stops)
{
    QLinearGradient gradient(area.topLeft(), area.bottomLeft());
    gradient.setStops(stops);
    painter->fillRect(area, gradient);
}

QSizeF LabelledDisplay::symbolSize(const QString &source, double scale)
{
    return Symbol::find(source).picture.size() * scale;
}

#include "moc_LabelledDisplay.cpp"
