#include "DataGroup.h"

#include "AttachedObject.h"
#include "FrameClock.h"
#include "Guide.h"
#include "ItemRenderer.h"
#include "ListLayout.h"
#include "SkinnedComponent.h"
#include "Skins.h"

#include <QQmlInfo>
#include <QQuickWindow>

#include <limits>

using namespace Qt::StringLiterals;

static QRectF area(const QQuickItem *item)
{
    return {item->position(), item->size()};
}

/// QRectF knows no overlap with something that has no height.
static bool overlap(const QRectF &place, const QRectF &view)
{
    // In a scaled window the edges of both are rounded: rows that only touch the view are out of sight.
    constexpr double touch = 0.01;
    return place.top() < view.bottom() - touch && place.left() < view.right() - touch &&
           std::max(place.bottom(), place.top() + 1) > view.top() + touch &&
           std::max(place.right(), place.left() + 1) > view.left() + touch;
}

DataGroup::DataGroup(QQuickItem *parent) : QQuickItem(parent) {}

void DataGroup::setDataProvider(const QVariantList &items)
{
    if (m_isPolishing) {
        m_nextItems = items;
        return;
    }
    // The new items may be the very ones that the list has.
    const QVariantList oldItems = m_items;
    m_items = items;
    QList<Entry> oldEntries = std::exchange(m_entries, QList<Entry>(items.size()));

    // What changes is mostly one stretch of the list. What is before and behind it stays as it is.
    const qsizetype common = std::min(items.size(), oldItems.size());
    const qsizetype head = std::ranges::mismatch(items, oldItems).in1 - items.begin();
    qsizetype tail = 0;
    while (tail < common - head && items[items.size() - 1 - tail] == oldItems[oldItems.size() - 1 - tail])
        ++tail;
    std::copy_n(oldEntries.cbegin(), head, m_entries.begin());
    std::copy_n(oldEntries.cend() - tail, tail, m_entries.end() - tail);

    // In the stretch itself, the rows in sight go along with their items. Where these are gone, the next item
    // takes over the row.
    QList<qsizetype> left;
    for (qsizetype i = head; i < oldItems.size() - tail; ++i) {
        if (!oldEntries[i].row)
            continue;
        qsizetype place = head;
        while (place < items.size() - tail && (m_entries[place].row || items[place] != oldItems[i]))
            ++place;
        if (place < items.size() - tail)
            m_entries[place] = oldEntries[i];
        else
            left += i;
    }
    for (const qsizetype i : std::as_const(left)) {
        if (i < items.size() - tail && !m_entries[i].row)
            m_entries[i] = oldEntries[i];
        else
            releaseRow(oldEntries[i]);
    }
    m_itemsChanged = true;
    m_renewsRows = true;
    chooseRenderers();
    emit dataProviderChanged();
}

void DataGroup::setItemRendererFunction(const ItemRendererFunction &function)
{
    m_itemRendererFunction = function;
    chooseRenderers();
}

void DataGroup::chooseRenderers()
{
    if (m_isPolishing) {
        m_nextItems = dataProvider();
        return;
    }
    for (qsizetype i = 0; i < m_entries.size(); ++i) {
        const QString renderer = m_itemRendererFunction ? m_itemRendererFunction(m_items[i]) : m_itemRenderer;
        if (m_entries[i].renderer == renderer)
            continue;
        releaseRow(m_entries[i]);
        m_entries[i] = {renderer, {}};
    }
    rearrange();
}

void DataGroup::setLayout(GroupLayout *layout)
{
    if (m_layout == layout)
        return;
    if (m_layout)
        m_layout->disconnect(this);
    m_layout = layout;
    if (m_layout)
        connect(m_layout, &GroupLayout::changed, this, &DataGroup::rearrange);
    rearrange();
    emit layoutChanged();
}

const GroupLayout &DataGroup::currentLayout() const
{
    static const ListLayout oneBelowTheOther;
    return m_layout ? *m_layout : static_cast<const GroupLayout &>(oneBelowTheOther);
}

void DataGroup::rearrange()
{
    m_arranged = false;
    refresh();
}

void DataGroup::refresh()
{
    // In time for the next picture, and also where there is none.
    polish();
    if (std::exchange(m_isRefreshing, true))
        return;
    FrameClock::instance().callLater(this, [this] {
        m_isRefreshing = false;
        ensurePolished();
    });
}

void DataGroup::updatePolish()
{
    // What a row does with its item may lead back here.
    if (m_isPolishing)
        return;
    // A text that breaks has its height from its width: such rows take a second round.
    for (int round = 0; round < 4; ++round) {
        m_isPolishing = true;
        if (!m_arranged)
            arrange();
        const bool isPlacedWell = !showVisibleRows();
        m_isPolishing = false;
        if (m_nextItems)
            setDataProvider(*std::exchange(m_nextItems, std::nullopt));
        else if (isPlacedWell)
            break;
        m_arranged = false;
    }
    m_itemsChanged = false;
}

bool DataGroup::isMirrored() const
{
    return m_layoutMirroring && m_layoutMirroring->property("enabled").toBool();
}

QRectF DataGroup::mirrored(const QRectF &area) const
{
    return isMirrored() ? QRectF(width() - area.right(), area.top(), area.width(), area.height()) : area;
}

void DataGroup::arrange()
{
    QList<QSizeF> sizes;
    sizes.reserve(m_entries.size());
    for (qsizetype i = 0; i < m_entries.size(); ++i)
        sizes += m_entries[i].size.isValid() ? m_entries[i].size : expectedSize(int(i));

    // The first row in sight that stays; it still stands where it was.
    const QRectF view = visibleArea();
    qsizetype anchor = 0;
    const auto stays = [&](qsizetype i) {
        const ItemRenderer *row = m_entries[i].row;
        return row && row->data() == m_items[i] && overlap(area(row), view);
    };
    while (anchor < m_entries.size() && !stays(anchor))
        ++anchor;
    const bool isAtLineStart = isMirrored() ? view.right() >= width() : view.left() <= 0;
    const double hiddenBefore = std::max(0.0, width() - view.width());
    QPointF position = scrollPosition();

    m_arrangement = currentLayout().arrange(sizes, size());
    m_arranged = true;
    setImplicitSize(m_arrangement.measuredSize.width(), m_arrangement.measuredSize.height());
    if (!m_viewport)
        return;

    // A list that fills may have been taken to the place where the student was.
    if (anchor == m_entries.size())
        position = scrollPosition();
    QPointF moved;
    if (anchor < m_entries.size() && (followsRows() || !m_itemsChanged))
        moved = mirrored(places()[anchor]).topLeft() - m_entries[anchor].row->position();
    // A list that stands at its start stays there, whatever comes before its first row.
    if (view.top() <= 0)
        moved.setY(0);
    if (isAtLineStart)
        moved.setX(isMirrored() ? std::max(0.0, width() - view.width()) - hiddenBefore : 0);
    setScrollPosition(position + moved);
}

bool DataGroup::showVisibleRows()
{
    const QRectF view = mirrored(visibleArea());
    for (qsizetype i = 0; i < m_entries.size(); ++i) {
        Entry &entry = m_entries[i];
        if (entry.row && !overlap(places()[i], view) && !isInUse(entry.row))
            releaseRow(entry);
    }

    bool isPlacedWell = true;
    m_rows.clear();
    for (qsizetype i = 0; i < m_entries.size(); ++i) {
        Entry &entry = m_entries[i];
        if (!entry.row && (!overlap(places()[i], view) || !(entry.row = takeRow(int(i)))))
            continue;
        ItemRenderer *row = entry.row;
        row->setItemIndex(int(i));
        if (m_renewsRows && row->data() == m_items[i])
            row->renewData();
        else
            row->setData(m_items[i]);
        const QRectF place = mirrored(places()[i]);
        row->setPosition(place.topLeft());
        row->setSize(place.size());
        row->setVisible(true);
        // Screen readers go through the rows in this order.
        if (!m_rows.isEmpty())
            row->stackAfter(m_rows.last());
        m_rows += row;

        const QSizeF size(row->implicitWidth(), row->implicitHeight());
        if (entry.size != size) {
            isPlacedWell =
                isPlacedWell && !entry.size.isValid() && size == m_expectedSizes.value(entry.renderer);
            entry.size = size;
        }
    }
    for (const auto &rows : std::as_const(m_spareRows)) {
        for (ItemRenderer *row : rows) {
            row->setVisible(false);
            row->setFocus(false);
            row->setItemIndex(-1);
            row->setData({});
        }
    }
    m_renewsRows = false;
    updateTabStop();
    return !isPlacedWell;
}

QSizeF DataGroup::expectedSize(int index)
{
    const QString renderer = m_entries[index].renderer;
    const auto known = m_expectedSizes.constFind(renderer);
    if (known != m_expectedSizes.cend())
        return *known;
    QSizeF size(0, 0);
    if (ItemRenderer *row = takeRow(index)) {
        row->setData(m_items[index]);
        size = {row->implicitWidth(), row->implicitHeight()};
        row->setSize(currentLayout().arrange({size}, this->size()).places.first().size());
        size = {row->implicitWidth(), row->implicitHeight()};
        m_spareRows[renderer] += row;
        // Some rows know their height only later. Until then not all of them are in sight.
        if (size.height() <= 0)
            size.setHeight(Guide::instance().target());
    }
    return m_expectedSizes[renderer] = size;
}

ItemRenderer *DataGroup::createRow(int index) const
{
    const QString &renderer = m_entries[index].renderer;
    if (renderer.isEmpty())
        return nullptr;
    QVariantMap properties{{u"itemData"_s, m_items[index]}};
    // Its texts are laid out once when their room is known from the start.
    const double width = currentLayout().arrange({QSizeF(0, 0)}, size()).places.first().width();
    if (width > 0)
        properties[u"width"_s] = width;
    QQuickItem *item = Skins::createItem(renderer, properties);
    auto *row = qobject_cast<ItemRenderer *>(item);
    if (item && !row) {
        qmlWarning(this) << renderer << " is no ItemRenderer";
        delete item;
    }
    return row;
}

ItemRenderer *DataGroup::takeRow(int index)
{
    QList<ItemRenderer *> &spareRows = m_spareRows[m_entries[index].renderer];
    if (!spareRows.isEmpty())
        return spareRows.takeLast();
    ItemRenderer *row = createRow(index);
    if (!row) {
        // It was reported once; items of that class have no row.
        const QString renderer = m_entries[index].renderer;
        for (Entry &entry : m_entries) {
            if (entry.renderer == renderer)
                entry.renderer.clear();
        }
        return nullptr;
    }
    row->setParent(this);
    row->setParentItem(this);
    connect(row, &QQuickItem::implicitWidthChanged, this, &DataGroup::refresh);
    connect(row, &QQuickItem::implicitHeightChanged, this, &DataGroup::refresh);
    return row;
}

void DataGroup::releaseRow(Entry &entry)
{
    if (entry.row)
        m_spareRows[entry.renderer] += std::exchange(entry.row, nullptr);
}

bool DataGroup::isInUse(const ItemRenderer *row) const
{
    const QQuickItem *focused = window() ? window()->activeFocusItem() : nullptr;
    return row->isDown() || (focused && (row == focused || row->isAncestorOf(focused)));
}

ItemRenderer *DataGroup::rowAt(int index)
{
    ensurePolished();
    return index >= 0 && index < m_entries.size() ? m_entries[index].row : nullptr;
}

// Scrolling

void DataGroup::followViewport()
{
    for (const auto &connection : std::exchange(m_viewportConnections, {}))
        disconnect(connection);
    m_viewport = nullptr;
    // A Flickable moves its content, and what is around the list may move as well.
    for (QQuickItem *item = this; item && !m_viewport; item = item->parentItem()) {
        if (item->inherits("QQuickFlickable")) {
            m_viewport = item;
            m_viewportConnections += connect(item, &QQuickItem::widthChanged, this, &DataGroup::refresh);
            m_viewportConnections += connect(item, &QQuickItem::heightChanged, this, &DataGroup::refresh);
        } else {
            m_viewportConnections += connect(item, &QQuickItem::xChanged, this, &DataGroup::refresh);
            m_viewportConnections += connect(item, &QQuickItem::yChanged, this, &DataGroup::refresh);
        }
    }
    refresh();
}

QRectF DataGroup::visibleArea() const
{
    if (m_viewport)
        return mapRectFromItem(m_viewport, m_viewport->boundingRect());
    constexpr double far = std::numeric_limits<int>::max();
    return {-far, -far, 2 * far, 2 * far};
}

QPointF DataGroup::scrollPosition() const
{
    return m_viewport ? QPointF(m_viewport->property("contentX").toDouble(),
                                m_viewport->property("contentY").toDouble())
                      : QPointF();
}

void DataGroup::setScrollPosition(const QPointF &position)
{
    const auto move = [this](const char *property, double to, double room, double length) {
        to = std::clamp(to, 0.0, std::max(0.0, length - room));
        // To set it ends the flight of the content, even where nothing changes.
        if (m_viewport->property(property).toDouble() != to)
            m_viewport->setProperty(property, to);
    };
    move("contentX", position.x(), m_viewport->width(), m_viewport->property("contentWidth").toDouble());
    move("contentY", position.y(), m_viewport->height(), m_viewport->property("contentHeight").toDouble());
}

double DataGroup::wayIntoSight(double start, double end, double viewStart, double viewEnd)
{
    // It fills the view already: whoever looks at its middle stays there.
    if (start <= viewStart && end >= viewEnd)
        return 0;
    return start < viewStart ? start - viewStart
                             : std::clamp(end - viewEnd, 0.0, std::max(0.0, start - viewStart));
}

void DataGroup::scrollTo(int index)
{
    // Rows that come into sight may turn out higher than expected.
    for (int round = 0; round < 2; ++round) {
        ensurePolished();
        if (!m_viewport || index < 0 || index >= places().size())
            return;
        const QRectF place = mirrored(places()[index]);
        const QRectF view = visibleArea();
        setScrollPosition(scrollPosition() +
                          QPointF(wayIntoSight(place.left(), place.right(), view.left(), view.right()),
                                  wayIntoSight(place.top(), place.bottom(), view.top(), view.bottom())));
    }
    ensurePolished();
}

void DataGroup::itemChange(ItemChange change, const ItemChangeData &value)
{
    QQuickItem::itemChange(change, value);
    if (change != ItemSceneChange)
        return;
    if (value.window && !m_layoutMirroring) {
        m_layoutMirroring = layoutMirroringObject(this);
        connect(m_layoutMirroring, SIGNAL(enabledChanged()), this, SLOT(rearrange()));
    }
    followViewport();
}

void DataGroup::geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry)
{
    QQuickItem::geometryChange(newGeometry, oldGeometry);
    if (newGeometry.size() == oldGeometry.size())
        return;
    if (newGeometry.width() != oldGeometry.width()) {
        // What broke at the old width may break elsewhere now.
        m_expectedSizes.clear();
        for (Entry &entry : m_entries)
            entry.size = {};
    }
    rearrange();
}

// Keyboard

void DataGroup::updateTabStop()
{
    // From outside one comes to the chosen row, or else back to the one that was left. Rows with buttons of
    // their own are all stops: to stop at the buttons alone would pass the rows by.
    const auto hasButtons = [](ItemRenderer *row) {
        const QQuickItem *next = row->nextItemInFocusChain();
        return next != row && row->isAncestorOf(next);
    };
    ItemRenderer *stop = nullptr;
    for (ItemRenderer *row : std::as_const(m_rows)) {
        if (row->hasActiveFocus() || (row->selected() && focusedIndex() < 0))
            m_tabStop = row->itemIndex();
        if (row->interactive() && row->isEnabled() && (!stop || row->itemIndex() == m_tabStop))
            stop = row;
    }
    for (ItemRenderer *row : std::as_const(m_rows)) {
        const bool isStop = row->interactive() && row->isEnabled() && (m_isMenu || hasButtons(row));
        row->setActiveFocusOnTab(row == stop || isStop);
    }
}

int DataGroup::neighbour(int index, int key) const
{
    if (key != Qt::Key_Up && key != Qt::Key_Down && key != Qt::Key_Left && key != Qt::Key_Right)
        return -1;
    const bool isSideways = key == Qt::Key_Left || key == Qt::Key_Right;
    const bool isForwards = key == Qt::Key_Down || key == (isMirrored() ? Qt::Key_Left : Qt::Key_Right);
    const QRectF &from = places()[index];
    int nearest = -1;
    const auto distance = [&](int i) { return std::abs(places()[i].center().x() - from.center().x()); };
    for (int i = index + (isForwards ? 1 : -1); i >= 0 && i < places().size(); i += isForwards ? 1 : -1) {
        const QRectF &to = places()[i];
        const bool isBeside = to.top() < from.bottom() && to.bottom() > from.top();
        if (isSideways)
            return isBeside ? i : -1;
        if (nearest >= 0 && to.top() != places()[nearest].top())
            break;
        if (!isBeside && (nearest < 0 || distance(i) < distance(nearest)))
            nearest = i;
    }
    return nearest;
}

int DataGroup::focusedIndex() const
{
    const QQuickItem *focused = window() ? window()->activeFocusItem() : nullptr;
    for (const ItemRenderer *row : m_rows) {
        if (focused && (row == focused || row->isAncestorOf(focused)))
            return row->itemIndex();
    }
    return -1;
}

void DataGroup::keyPressEvent(QKeyEvent *event)
{
    event->ignore();
    int key = event->key();
    int index = focusedIndex();
    if (index < 0)
        return;
    if (key == Qt::Key_Home) {
        index = 0;
        key = Qt::Key_Down;
    } else if (key == Qt::Key_End) {
        index = int(m_items.size()) - 1;
        key = Qt::Key_Up;
    } else {
        index = neighbour(index, key);
    }
    // Lists inside a row get their rows with the next picture, but the keyboard goes on now. It comes to the
    // end where it enters, not to where it was when the row showed something else.
    const bool isBackwards = key == Qt::Key_Up;
    const auto enter = [isBackwards](const auto &self, const QQuickItem *item) -> void {
        const auto children = item->childItems();
        for (QQuickItem *child : children) {
            if (auto *list = qobject_cast<DataGroup *>(child)) {
                list->ensurePolished();
                list->m_tabStop = isBackwards ? int(list->m_items.size()) - 1 : 0;
                list->updateTabStop();
            }
            self(self, child);
        }
    };
    for (; index >= 0; index = neighbour(index, key)) {
        scrollTo(index);
        ItemRenderer *row = rowAt(index);
        if (!row)
            return;
        enter(enter, row);
        // A row that only shows something may hold what does more.
        QQuickItem *target = row->interactive() && row->isEnabled() ? row : row->nextItemInFocusChain();
        if (row != target && !row->isAncestorOf(target))
            continue;
        event->accept();
        target->forceActiveFocus(Qt::TabFocusReason);
        return;
    }
}

#include "moc_DataGroup.cpp"
