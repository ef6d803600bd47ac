#pragma once

#include <QAccessibleObject>

class QQuickItem;

/// What a screen reader learns of an item: its role, name and state are those that `Accessible` has. Qt's own
/// tells places without the scale of the window, knows values only as numbers, and reads passwords aloud.
class ItemReader : public QAccessibleObject,
                   public QAccessibleActionInterface,
                   public QAccessibleTextInterface,
                   public QAccessibleValueInterface
{
public:
    explicit ItemReader(QQuickItem *item);

    /// What there is to tell in an item, without what lies out of reach.
    static QList<QQuickItem *> told(const QQuickItem &around);
    /// The one of them that a finger touches; null for none.
    static QAccessibleInterface *at(const QQuickItem &around, const QPoint &screenPoint);

    /// A screen reader has asked what the item says, and may have kept the answer.
    bool isKnown() const { return m_isKnown; }

    QWindow *window() const override;
    QRect rect() const override;
    QAccessible::Role role() const override;
    QAccessible::State state() const override;
    QString text(QAccessible::Text kind) const override;
    QAccessibleInterface *parent() const override;
    int childCount() const override { return int(told(*item()).size()); }
    QAccessibleInterface *child(int index) const override;
    int indexOfChild(const QAccessibleInterface *child) const override;
    QAccessibleInterface *childAt(int x, int y) const override { return at(*item(), {x, y}); }
    void *interface_cast(QAccessible::InterfaceType type) override;

    QStringList actionNames() const override;
    void doAction(const QString &action) override;
    QStringList keyBindingsForAction(const QString &) const override { return {}; }

    QVariant currentValue() const override { return object()->property("value"); }
    void setCurrentValue(const QVariant &value) override { object()->setProperty("value", value); }
    QVariant maximumValue() const override { return object()->property("maximumValue"); }
    QVariant minimumValue() const override { return object()->property("minimumValue"); }
    QVariant minimumStepSize() const override { return object()->property("stepSize"); }

    QString text(int start, int end) const override;
    int characterCount() const override;
    int cursorPosition() const override;
    void setCursorPosition(int position) override;
    int selectionCount() const override;
    void selection(int index, int *start, int *end) const override;
    void setSelection(int index, int start, int end) override;
    void addSelection(int start, int end) override { setSelection(0, start, end); }
    void removeSelection(int) override { setSelection(0, cursorPosition(), cursorPosition()); }
    QRect characterRect(int) const override { return rect(); }
    int offsetAtPoint(const QPoint &) const override { return cursorPosition(); }
    void scrollToSubstring(int, int) override {}
    QString attributes(int offset, int *start, int *end) const override;

private:
    QQuickItem *item() const;
    QVariant told(const char *property) const;
    /// Qt's item that edits the text; the item itself while nobody types.
    QObject *editor() const;

    mutable bool m_isKnown = false;
};
