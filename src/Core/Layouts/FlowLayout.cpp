/*
 * Breaks a sequence of sizes into rows from left to right and finds where something dragged over
 * them would go. The places that arrange yields come back as input to dropIndex and dropGap, which
 * recognise a row by its top edge alone. All elements of a row must therefore keep exactly the
 * same top.
 */
#include "FlowLayout.h"

#include <cmath>

using namespace Qt::StringLiterals;

Arrangement FlowLayout::arrange(const QList<QSizeF> &preferredSizes, const QSizeF &room) const
{
    Arrangement result;
    const double rightEdge = room.width() - paddingRight();
    double x = paddingLeft();
    double y = paddingTop();
    double rowHeight = 0;
    double right = 0;
    double bottom = 0;
    // A last row with fewer elements shares the width among those it has: with 3 columns, 5
    // elements, 312 of room, no paddings and a gap of 6, the first three are 100 wide and the last
    // two 153.
    const auto sharedWidth = [&](qsizetype index) {
        const qsizetype first = index - index % columns();
        const double count = std::min<double>(columns(), preferredSizes.size() - first);
        return std::max(0.0, rightEdge - paddingLeft() - (count - 1) * horizontalGap()) / count;
    };
    for (const QSizeF &size : preferredSizes) {
        const qsizetype index = result.places.size();
        const double width = columns() > 0               ? sharedWidth(index)
                             : std::isnan(columnWidth()) ? size.width()
                                                         : columnWidth();
        const bool fits = columns() > 0 ? index % columns() > 0 : x + horizontalGap() + width <= rightEdge;
        // At the left edge an element is placed even if it is wider than the room; a break there
        // would only leave an empty row.
        if (x == paddingLeft() || fits) {
            if (!result.places.isEmpty() && x != paddingLeft())
                x += horizontalGap();
            rowHeight = std::max(rowHeight, size.height());
        } else {
            x = paddingLeft();
            y += verticalGap() + rowHeight;
            rowHeight = size.height();
        }
        result.places += QRectF(x, y, width, size.height());
        x += width;
        right = std::max(right, x);
        bottom = std::max(bottom, y + rowHeight);
    }
    result.contentSize = {right + paddingRight(), bottom + paddingBottom()};
    // The group may be made as narrow as one element.
    result.measuredSize = {preferredSizes.value(0, {0, 0}).width() + paddingLeft() + paddingRight(),
                           result.contentSize.height()};

    // Negative when the rows are higher than the room; "middle" and "bottom" then move them up
    // beyond the top edge.
    const double free = room.height() - result.contentSize.height();
    const double offset = verticalAlign() == "middle"_L1   ? std::floor(free / 2 + 0.5)
                          : verticalAlign() == "bottom"_L1 ? std::floor(free + 0.5)
                                                           : 0;
    for (QRectF &place : result.places)
        place.translate(0, offset);
    return result;
}

int FlowLayout::dropIndex(const QList<QRectF> &places, const QPointF &point) const
{
    // A row reaches down to its highest element, and what is dropped into its gaps belongs to it.
    int index = 0;
    while (index < places.size()) {
        const double top = places[index].top();
        double bottom = top;
        int next = index;
        while (next < places.size() && places[next].top() == top)
            bottom = std::max(bottom, places[next++].bottom());
        // The lower half of the gap already belongs to the next row, while the last row takes
        // everything beneath it.
        if (point.y() < bottom + verticalGap() / 2 || next == places.size()) {
            while (index < next && point.x() >= places[index].center().x())
                ++index;
            // Behind the row's last centre this is the index of the next row's first element.
            return index;
        }
        index = next;
    }
    return index;
}

QRectF FlowLayout::dropGap(const QList<QRectF> &places, int index) const
{
    if (places.isEmpty())
        return {};
    if (index >= places.size())
        return {places.last().right(), places.last().top(), 0, places.last().height()};
    const QRectF &place = places[index];
    const bool startsRow = index == 0 || places[index - 1].top() != place.top();
    // Between two elements the line stands in the middle of their gap: at 43 for a left edge of 46
    // and a gap of 6.
    return {place.left() - (startsRow ? 0 : horizontalGap() / 2), place.top(), 0, place.height()};
}

#include "moc_FlowLayout.cpp"
