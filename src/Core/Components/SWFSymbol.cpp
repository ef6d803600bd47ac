#include "SWFSymbol.h"

#include "GraphicUtil.h"

#include <QFile>
#include <QHash>
#include <QPainter>
#include <QQmlInfo>

using namespace Qt::StringLiterals;

namespace {

struct Symbol
{
    QString file;
    bool isSingleColor;
    bool pointsSomewhere;
    /// Loaded at its first use.
    Picture picture = {};
};

QHash<QString, Symbol> &symbolTable()
{
    static QHash<QString, Symbol> table = [] {
        QHash<QString, Symbol> symbols;
        QFile file(u":/symbols/symbols.tsv"_s);
        file.open(QIODevice::ReadOnly);
        const auto lines = QString::fromUtf8(file.readAll()).split(u'\n', Qt::SkipEmptyParts).mid(1);
        for (const QString &line : lines) {
            const auto cells = line.split(u'\t');
            symbols[cells[0]] = {u":/symbols/"_s + cells[1], cells[2] == "mono"_L1, cells[3] == "mirror"_L1};
        }
        return symbols;
    }();
    return table;
}

} // namespace

void SWFSymbol::load()
{
    m_picture = {};
    m_isSingleColor = false;
    m_pointsSomewhere = false;
    auto &table = symbolTable();
    if (const auto symbol = table.find(source()); symbol != table.end()) {
        if (symbol->picture.isNull())
            symbol->picture = Picture::fromFile(symbol->file);
        m_picture = symbol->picture;
        m_isSingleColor = symbol->isSingleColor;
        m_pointsSomewhere = symbol->pointsSomewhere;
    } else if (!source().isEmpty()) {
        m_picture = Picture::fromFile(source());
    }
    if (m_picture.isNull() && !source().isEmpty())
        qmlWarning(this) << "There is no symbol or picture " << source();
    keepProportions();
    repaint();
}

QStringList SWFSymbol::symbols()
{
    return symbolTable().keys();
}

void SWFSymbol::paint(QPainter *painter)
{
    if (m_picture.isNull())
        return;
    QRectF place(QPointF(), m_picture.size().scaled(size(), Qt::KeepAspectRatio));
    place.moveCenter(boundingRect().center());
    m_picture.draw(painter, place);
    if (m_isSingleColor && fill().isValid()) {
        painter->setCompositionMode(QPainter::CompositionMode_SourceIn);
        painter->fillRect(boundingRect(), GraphicUtil::brush(fill(), boundingRect()));
    }
}

bool SWFSymbol::isMirrored() const
{
    if (!m_pointsSomewhere)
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
    QSizeF size = m_picture.size();
    if (!size.isEmpty() && widthValid() && !heightValid())
        size = {width(), size.height() * width() / size.width()};
    else if (!size.isEmpty() && heightValid() && !widthValid())
        size = {size.width() * height() / size.height(), height()};
    setImplicitSize(size.width(), size.height());
}

#include "moc_SWFSymbol.cpp"
