#pragma once

#include <QVariant>

#include "PushButton.h"

class DataGroup;

/// Base of every row of a list: shows one item of data. A list gives a row another item when it needs it
/// elsewhere, so a row keeps nothing of its own but what it reads from its item.
///
/// What a row does at a tap stands in onMouseClick(). It tells its list through bubble(): "select" when it
/// was chosen, "change" with tellChange().
class ItemRenderer : public PushButton
{
    Q_OBJECT
    /// The row's item; Qt Quick keeps the name `data` for an item's children.
    Q_PROPERTY(QVariant itemData READ data WRITE setData NOTIFY dataChanged)
    Q_PROPERTY(int itemIndex READ itemIndex NOTIFY itemIndexChanged)
    Q_PROPERTY(bool selected READ selected WRITE setSelected NOTIFY selectedChanged)
    /// False for a row that only shows something: it takes no presses and no focus.
    OBSERVABLE(bool, interactive, Interactive, true, updateInteractive())
    /// The row is the picture of one that is being dragged.
    OBSERVABLE(bool, dragging, Dragging, false, invalidateSkinState())
    QML_ELEMENT
    QML_UNCREATABLE("A row is a class of its own")

public:
    explicit ItemRenderer(QQuickItem *parent = nullptr);

    const QVariant &data() const { return m_data; }
    void setData(const QVariant &data);

    /// The item's place in the list; -1 outside of one.
    int itemIndex() const { return m_itemIndex; }

    virtual bool selected() const { return m_selected; }
    virtual void setSelected(bool selected);

    /// Where the row is taken to another place in a list that scrolls; null for anywhere.
    virtual QQuickItem *dragHandle() const { return nullptr; }

signals:
    void dataChanged();
    void itemIndexChanged();
    void selectedChanged();

protected:
    /// The row has another item, or its item has changed; the item is null when the row has none now.
    virtual void onDataChange() {}

    /// Bubbles "change" with an IndexChange to the row's place in the list.
    void tellChange();

    /// "down", "hovered", "selected" or "normal", and "downAndSelected", "hoveredAndSelected",
    /// "normalAndSelected" or "disabled" where the skin has them. A skin without states has one look.
    QString currentSkinState() const override;
    QAccessible::Role accessibleRole() const override;
    void describe(QObject &accessible) const override;
    void focusInEvent(QFocusEvent *event) override;

private:
    friend class DataGroup;

    void setItemIndex(int index);
    void renewData();
    void updateInteractive();

    QVariant m_data;
    int m_itemIndex = -1;
    bool m_selected = false;
};
