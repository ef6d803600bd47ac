#include "SWFSymbol.h"

#include "GraphicUtil.h"

#include <QPainter>
#include <QQmlInfo>

using namespace Qt::StringLiterals;

void SWFSymbol::load()
{
    m_symbol = Symbol::find(source());
    if (m_symbol.picture.isNull() && !source().isEmpty())
        qmlWarning(this) << "There is no symbol or picture " << source();
    keepProportions();
    repaint();
}

void SWFSymbol::paint(QPainter *painter)
{
    if (m_symbol.picture.isNull())
        return;
    QRectF place(QPointF(), m_symbol.picture.size().scaled(size(), Qt::KeepAspectRatio));
    place.moveCenter(boundingRect().center());
    m_symbol.picture.draw(painter, place);
    if (m_symbol.isSingleColor && fill().isValid()) {
        painter->setCompositionMode(QPainter::CompositionMode_SourceIn);
        painter->fillRect(boundingRect(), GraphicUtil::brush(fill(), boundingRect()));
    }
}

bool SWFSymbol::isMirrored() const
{
    if (!m_symbol.pointsSomewhere)
        return false;
    return layoutDirection().isEmpty() ? PaintedDisplay::isMirrored() : layoutDirection() == "rtl"_L1;
}

void SWFSymbol::componentComplete()
{
    PaintedDisplay::componentComplete();
    keepProportions();
}

void SWFSymbol::geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry)
{
    PaintedDisplay::geometryChange(newGeometry, oldGeometry);
    if (newGeometry.size() != oldGeometry.size())
        keepProportions();
}

void SWFSymbol::keepProportions()
{
    QSizeF size = m_symbol.picture.size();
    if (!size.isEmpty() && widthValid() && !heightValid())
        size = {width(), size.height() * width() / size.width()};
    else if (!size.isEmpty() && heightValid() && !widthValid())
        size = {size.width() * height() / size.height(), height()};
    setImplicitSize(size.width(), size.height());
}

#include "moc_SWFSymbol.cpp"
