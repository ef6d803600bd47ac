#pragma once

#include <QHash>
#include <QPointer>
#include <QQuickItem>
#include <QVariantList>

#include <functional>
#include <memory>
#include <optional>

#include "GroupLayout.h"
#include "Observable.h"

class ItemRenderer;
struct BubblingEvent;

/// What "change" and "changing" tell: an item has moved in its list, or was chosen (the old index is
/// -1).
struct IndexChange
{
    int oldIndex = -1;
    int newIndex = -1;
};

/// The app's one list. It shows each item of its data as a row, an ItemRenderer. In a Scroller, only the rows
/// in sight exist. New data insert and remove rows; what the student looks at stays where it is.
class DataGroup : public QQuickItem
{
    Q_OBJECT
    /// The items: texts, numbers, or records as std::shared_ptr.
    Q_PROPERTY(QVariantList dataProvider READ dataProvider WRITE setDataProvider NOTIFY dataProviderChanged)
    /// The class of all rows, while no function chooses it.
    OBSERVABLE(QString, itemRenderer, ItemRenderer, {}, chooseRenderers())
    /// Places the rows; without one they stand below one another.
    Q_PROPERTY(GroupLayout *layout READ layout WRITE setLayout NOTIFY layoutChanged)
    /// Its rows are the buttons of a menu: the tabulator key stops at each.
    OBSERVABLE(bool, isMenu, IsMenu, false, updateTabStop())
    QML_ELEMENT

public:
    explicit DataGroup(QQuickItem *parent = nullptr);

    /// Records as the items of a list.
    template <typename Item, typename Records>
    static QVariantList items(const Records &records)
    {
        QVariantList result;
        for (const auto &record : records)
            result += QVariant::fromValue<std::shared_ptr<Item>>(record);
        return result;
    }

    const QVariantList &dataProvider() const { return m_nextItems ? *m_nextItems : m_items; }
    /// The same items once more let the rows read them anew. A row may call this while it is given its item.
    void setDataProvider(const QVariantList &items);

    /// Chooses the class of the row that shows an item.
    using ItemRendererFunction = std::function<QString(const QVariant &item)>;
    void setItemRendererFunction(const ItemRendererFunction &function);

    GroupLayout *layout() const { return m_layout; }
    void setLayout(GroupLayout *layout);

    /// The row of an item; null while it is out of sight.
    ItemRenderer *rowAt(int index);

    /// Scrolls as little as it takes to have the whole row in sight.
    Q_INVOKABLE void scrollTo(int index);
    /// How far that is, along one axis. Of what is too large, the start comes into sight.
    static double wayIntoSight(double start, double end, double viewStart, double viewEnd);

signals:
    void dataProviderChanged();
    void layoutChanged();
    /// What the rows bubble.
    void bubbling(BubblingEvent *event);

protected:
    /// False where new data leave the scroll position the same number, whatever stands there then.
    virtual bool followsRows() const { return true; }

    void updatePolish() override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;
    void keyPressEvent(QKeyEvent *event) override;

    const GroupLayout &currentLayout() const;
    /// The places as the layout knows them, left to right.
    const QList<QRectF> &places() const { return m_arrangement.places; }
    bool isMirrored() const;
    /// Turns an area round where the layout runs from right to left: from the layout's view to the group's,
    /// and back.
    QRectF mirrored(const QRectF &area) const;

    /// The Flickable around the group; null without one.
    QQuickItem *viewport() const { return m_viewport; }
    QPointF scrollPosition() const;
    void setScrollPosition(const QPointF &position);
    /// What is in sight, in the group's coordinates.
    QRectF visibleArea() const;

    /// Somebody is at work in the row, so that it must not show another item.
    virtual bool isInUse(const ItemRenderer *row) const;
    /// The item whose row has the focus, itself or something inside it; -1 when none has.
    int focusedIndex() const;
    /// The item to which an arrow key leads; -1 where there is none, and for other keys.
    int neighbour(int index, int key) const;

    /// A new row for the item, besides the group's own. Null when there is no such class.
    ItemRenderer *createRow(int index) const;

private:
    friend class ItemRenderer;

    /// What the group knows of an item.
    struct Entry
    {
        QString renderer;
        /// Not valid until the item was in sight once.
        QSizeF size;
        ItemRenderer *row = nullptr;
    };

    void chooseRenderers();
    Q_SLOT void rearrange();
    void refresh();
    void followViewport();

    void arrange();
    /// True when a row turned out to have another size than it was placed with.
    bool showVisibleRows();
    /// What an item that nobody has seen yet probably measures.
    QSizeF expectedSize(int index);
    ItemRenderer *takeRow(int index);
    void releaseRow(Entry &entry);
    /// The tabulator key reaches one row; from there the arrow keys lead on.
    void updateTabStop();

    QVariantList m_items;
    /// Came while the rows were given their items, and wait until all have theirs.
    std::optional<QVariantList> m_nextItems;
    QList<Entry> m_entries;
    ItemRendererFunction m_itemRendererFunction;
    QPointer<GroupLayout> m_layout;
    Arrangement m_arrangement;
    bool m_arranged = false;
    bool m_itemsChanged = false;
    bool m_renewsRows = false;
    bool m_isRefreshing = false;
    bool m_isPolishing = false;

    /// The rows that show something, in the order of their items.
    QList<ItemRenderer *> m_rows;
    /// Rows without an item, by class.
    QHash<QString, QList<ItemRenderer *>> m_spareRows;
    QHash<QString, QSizeF> m_expectedSizes;
    int m_tabStop = 0;

    QObject *m_layoutMirroring = nullptr;
    QPointer<QQuickItem> m_viewport;
    QList<QMetaObject::Connection> m_viewportConnections;
};
