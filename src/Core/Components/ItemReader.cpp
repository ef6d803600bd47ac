#include "ItemReader.h"

#include "AttachedObject.h"
#include "Skin.h"

#include <QQuickWindow>

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

bool isTold(QQuickItem *item)
{
    const QObject *accessible = accessibleObject(item, false);
    if (!accessible || accessible->property("ignored").toBool())
        return false;
    // Of a row that only holds other things these are told.
    return accessible->property("role").toInt() != QAccessible::ListItem ||
           !accessible->property("name").toString().isEmpty();
}

QString nameOf(QQuickItem *item)
{
    return accessibleObject(item, false)->property("name").toString();
}

QAccessible::Role roleOf(QQuickItem *item)
{
    return QAccessible::Role(accessibleObject(item, false)->property("role").toInt());
}

/// What stands in a text, such as its links, follows it: with each of them, some screen readers would read
/// all of the text around it again.
bool isText(QQuickItem *item)
{
    return roleOf(item) == QAccessible::StaticText || roleOf(item) == QAccessible::Paragraph;
}

/// Without the texts that the one around them has already read.
void collect(const QQuickItem &around, bool isLocked, QList<QQuickItem *> &items, const QString &read = {})
{
    const auto children = around.childItems();
    for (QQuickItem *child : children) {
        // A locked control disables its skin, and is still told.
        const bool isInLocked = isLocked || (!child->isEnabled() && qobject_cast<Skin *>(child));
        if (!child->isEnabled() && !isInLocked)
            continue;
        if (!isTold(child)) {
            collect(*child, isInLocked, items, read);
            continue;
        }
        if (!isText(child) || read.isEmpty() || !read.contains(nameOf(child)))
            items += child;
        if (isText(child))
            collect(*child, isInLocked, items, read.isEmpty() ? nameOf(child) : read);
    }
}

QList<QQuickItem *> collected(const QQuickItem &around)
{
    QList<QQuickItem *> items;
    // Inside a locked control all is disabled.
    collect(around, !around.isEnabled(), items);
    return items;
}

bool isUntitledWindow(QQuickItem *item)
{
    return isTold(item) && roleOf(item) == QAccessible::Dialog && nameOf(item).isEmpty();
}

/// What a window without a title is called.
QQuickItem *firstText(const QList<QQuickItem *> &items)
{
    const auto text = std::ranges::find_if(items, [](QQuickItem *item) {
        return roleOf(item) == QAccessible::StaticText && item->isVisible() && !nameOf(item).isEmpty();
    });
    return text == items.end() ? nullptr : *text;
}

/// A control says its texts itself: those on it, the caption before a field, and the choice behind the name
/// of a list that opens.
bool isSaidByControl(const QString &text, QQuickItem *around, QQuickItem *before, QQuickItem *behind)
{
    const auto isControl = [](QQuickItem *item) {
        return item && roleOf(item) != QAccessible::StaticText && roleOf(item) != QAccessible::Notification;
    };
    const QString part = u", "_s + text + u", "_s;
    const auto says = [&](QQuickItem *item) {
        return isControl(item) && (u", "_s + nameOf(item) + u", "_s).contains(part);
    };
    return says(around) || says(before) ||
           (isControl(behind) && (nameOf(behind) + u", "_s).startsWith(text + u", "_s));
}

/// The list around the item has scrolled it away there.
bool isCutOff(const QQuickItem &item, const QPointF &point)
{
    for (const QQuickItem *around = item.parentItem(); around; around = around->parentItem()) {
        if (around->clip() && !around->contains(item.mapToItem(around, point)))
            return true;
    }
    return false;
}

} // namespace

ItemReader::ItemReader(QQuickItem *item) : QAccessibleObject(item) {}

QQuickItem *ItemReader::item() const
{
    return static_cast<QQuickItem *>(object());
}

QVariant ItemReader::told(const char *property) const
{
    const QObject *accessible = accessibleObject(object(), false);
    return accessible ? accessible->property(property) : QVariant();
}

QList<QQuickItem *> ItemReader::told(const QQuickItem &around)
{
    auto *control = const_cast<QQuickItem *>(&around);
    if (!isTold(control))
        control = nullptr;
    if (control && isText(control))
        return {};
    const QList<QQuickItem *> items = collected(around);
    const QQuickItem *title = control && isUntitledWindow(control) ? firstText(items) : nullptr;
    QList<QQuickItem *> told;
    for (qsizetype place = 0; place < items.size(); ++place) {
        QQuickItem *item = items[place];
        if (roleOf(item) != QAccessible::StaticText ||
            (item != title &&
             !isSaidByControl(nameOf(item), control, items.value(place - 1), items.value(place + 1))))
            told += item;
    }
    return told;
}

QAccessibleInterface *ItemReader::at(const QQuickItem &around, const QPoint &screenPoint)
{
    const QList<QQuickItem *> items = told(around);
    for (auto item = items.crbegin(); item != items.crend(); ++item) {
        const QPointF point = (*item)->mapFromGlobal(screenPoint);
        if ((*item)->isVisible() && (*item)->boundingRect().contains(point) && !isCutOff(**item, point))
            return QAccessible::queryAccessibleInterface(*item);
    }
    return nullptr;
}

QWindow *ItemReader::window() const
{
    return item()->window();
}

QRect ItemReader::rect() const
{
    if (!window() || !item()->isVisible())
        return {};
    return item()
        ->mapRectToScene(item()->boundingRect())
        .toRect()
        .translated(window()->mapToGlobal(QPoint()));
}

QAccessible::Role ItemReader::role() const
{
    return QAccessible::Role(told("role").toInt());
}

QAccessible::State ItemReader::state() const
{
    m_isKnown = true;
    QAccessible::State state;
    state.checkable = told("checkable").toBool();
    state.checked = told("checked").toBool();
    state.selectable = told("selectable").toBool();
    state.selected = told("selected").toBool();
    state.pressed = told("pressed").toBool();
    state.multiLine = told("multiLine").toBool();
    state.readOnly = told("readOnly").toBool();
    state.editable = role() == QAccessible::EditableText && !state.readOnly;
    state.passwordEdit = object()->property("displayAsPassword").toBool();
    state.focusable = item()->activeFocusOnTab() || role() == QAccessible::EditableText;
    state.focused = item()->hasActiveFocus();
    state.invisible = !window() || !window()->isVisible() || !item()->isVisible() || item()->opacity() <= 0;
    state.offscreen = !state.invisible && !rect().intersects(window()->geometry());
    return state;
}

QString ItemReader::text(QAccessible::Text kind) const
{
    m_isKnown = true;
    if (kind == QAccessible::Name) {
        QQuickItem *title = isUntitledWindow(item()) ? firstText(collected(*item())) : nullptr;
        return title ? nameOf(title) : told("name").toString();
    }
    if (kind == QAccessible::Description)
        return told("description").toString();
    if (kind != QAccessible::Value || role() != QAccessible::EditableText)
        return {};
    const QString text = object()->property("text").toString();
    return object()->property("displayAsPassword").toBool() ? QString(text.size(), u'\u2022') : text;
}

QAccessibleInterface *ItemReader::parent() const
{
    for (QQuickItem *around = item()->parentItem(); around; around = around->parentItem()) {
        if (isTold(around) && !isText(around))
            return QAccessible::queryAccessibleInterface(around);
    }
    return QAccessible::queryAccessibleInterface(window());
}

QAccessibleInterface *ItemReader::child(int index) const
{
    return QAccessible::queryAccessibleInterface(told(*item()).value(index));
}

int ItemReader::indexOfChild(const QAccessibleInterface *child) const
{
    return child ? int(told(*item()).indexOf(qobject_cast<QQuickItem *>(child->object()))) : -1;
}

void *ItemReader::interface_cast(QAccessible::InterfaceType type)
{
    if (type == QAccessible::ActionInterface)
        return static_cast<QAccessibleActionInterface *>(this);
    if (type == QAccessible::TextInterface && role() == QAccessible::EditableText)
        return static_cast<QAccessibleTextInterface *>(this);
    if (type == QAccessible::ValueInterface && object()->property("maximumValue").isValid())
        return static_cast<QAccessibleValueInterface *>(this);
    return nullptr;
}

// What a screen reader does

QStringList ItemReader::actionNames() const
{
    switch (role()) {
    case QAccessible::StaticText:
    case QAccessible::Notification:
        return {};
    case QAccessible::CheckBox:
    case QAccessible::RadioButton:
        return {toggleAction(), pressAction(), setFocusAction()};
    default:
        return {pressAction(), setFocusAction()};
    }
}

void ItemReader::doAction(const QString &action)
{
    // What is hidden, or lies below a pop-up or the loading screen, is out of reach for everybody. A screen
    // reader may still know it.
    if (!item()->isEnabled() || !item()->isVisible())
        return;
    if (action == setFocusAction())
        item()->forceActiveFocus(Qt::TabFocusReason);
    else if (action == pressAction() || action == toggleAction())
        QMetaObject::invokeMethod(accessibleObject(object()), "pressAction");
}

// The text of an input

QObject *ItemReader::editor() const
{
    QQuickItem *focused = item()->window() ? item()->window()->activeFocusItem() : nullptr;
    return focused && item()->isAncestorOf(focused) ? focused : object();
}

QString ItemReader::text(int start, int end) const
{
    return text(QAccessible::Value).mid(start, end - start);
}

int ItemReader::characterCount() const
{
    return int(text(QAccessible::Value).size());
}

int ItemReader::cursorPosition() const
{
    return editor()->property("cursorPosition").toInt();
}

void ItemReader::setCursorPosition(int position)
{
    editor()->setProperty("cursorPosition", position);
}

int ItemReader::selectionCount() const
{
    return editor()->property("selectedText").toString().isEmpty() ? 0 : 1;
}

void ItemReader::selection(int, int *start, int *end) const
{
    *start = editor()->property("selectionStart").toInt();
    *end = editor()->property("selectionEnd").toInt();
}

void ItemReader::setSelection(int, int start, int end)
{
    if (editor() != object())
        QMetaObject::invokeMethod(editor(), "select", Q_ARG(int, start), Q_ARG(int, end));
}

QString ItemReader::attributes(int, int *start, int *end) const
{
    *start = 0;
    *end = characterCount();
    return {};
}
