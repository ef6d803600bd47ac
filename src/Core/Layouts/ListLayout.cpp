/*
 * Stacks elements along one axis and stretches them across the other. The calculation is written
 * for a column, and a row goes through it with width and height swapped. The drop methods work on
 * the finished places.
 */
#include "ListLayout.h"

Arrangement ListLayout::arrange(const QList<QSizeF> &preferredSizes, const QSizeF &room) const
{
    Arrangement result;
    // Turned, a row of columns is a column of rows.
    const auto turned = [this](const QSizeF &size) { return horizontal() ? size.transposed() : size; };
    double breadth = 0;
    for (const QSizeF &size : preferredSizes)
        breadth = std::max(breadth, turned(size).width());
    const double given = turned(room).width();
    // A group without a size yet takes the breadth of its broadest element.
    const double width = given > 0 ? given : breadth;

    double top = 0;
    result.places.reserve(preferredSizes.size());
    for (const QSizeF &size : preferredSizes) {
        const double height = turned(size).height();
        result.places += horizontal() ? QRectF(top, 0, height, width) : QRectF(0, top, width, height);
        top += height + gap();
    }
    // The loop adds a gap after the last element too: heights of 20 and 30 with a gap of 5 end at
    // 60, but the length is 55.
    const double length = preferredSizes.isEmpty() ? 0 : top - gap();
    result.contentSize = turned({width, length});
    // Asks for the elements' own breadth, not the given one, so the request does not depend on the
    // group's present size.
    result.measuredSize = turned({breadth, length});
    return result;
}

int ListLayout::dropIndex(const QList<QRectF> &places, const QPointF &point) const
{
    const auto isBehind = [&](const QRectF &place) {
        return horizontal() ? point.x() < place.center().x() : point.y() < place.center().y();
    };
    // Past the last centre this is the number of places, which dropGap takes as the end.
    return int(std::ranges::find_if(places, isBehind) - places.begin());
}

QRectF ListLayout::dropGap(const QList<QRectF> &places, int index) const
{
    if (places.isEmpty())
        return {};
    const bool isLast = index >= places.size();
    const QRectF &place = isLast ? places.last() : places[index];
    const double space = index == 0 || isLast ? 0 : gap() / 2;
    if (horizontal())
        return {isLast ? place.right() : place.left() - space, 0, 0, place.height()};
    return {0, isLast ? place.bottom() : place.top() - space, place.width(), 0};
}

#include "moc_ListLayout.cpp"
