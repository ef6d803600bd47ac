#include "PasswordReader.h"

#include "AttachedObject.h"
#include "TextField.h"

#include <QQuickWindow>

PasswordReader::PasswordReader(TextField *field) : QAccessibleObject(field) {}

void PasswordReader::install()
{
    QAccessible::installFactory([](const QString &, QObject *object) -> QAccessibleInterface * {
        auto *field = qobject_cast<TextField *>(object);
        return field && field->displayAsPassword() ? new PasswordReader(field) : nullptr;
    });
}

TextField *PasswordReader::field() const
{
    return static_cast<TextField *>(object());
}

QWindow *PasswordReader::window() const
{
    return field()->window();
}

QRect PasswordReader::rect() const
{
    const QRectF place = field()->mapRectToScene(field()->boundingRect());
    return window() ? place.toRect().translated(window()->mapToGlobal(QPoint())) : QRect();
}

QAccessible::State PasswordReader::state() const
{
    QAccessible::State state;
    state.passwordEdit = true;
    state.editable = field()->editable();
    state.readOnly = !field()->editable();
    state.disabled = !field()->isEnabled();
    state.focusable = field()->isEnabled();
    state.focused = field()->hasActiveFocus();
    state.invisible = !field()->isVisible();
    return state;
}

QString PasswordReader::text(QAccessible::Text kind) const
{
    switch (kind) {
    case QAccessible::Name:
        return accessibleObject(field())->property("name").toString();
    case QAccessible::Value:
        return QString(field()->text().size(), u'\u2022');
    default:
        return {};
    }
}

QAccessibleInterface *PasswordReader::parent() const
{
    for (QQuickItem *item = field()->parentItem(); item; item = item->parentItem()) {
        if (QAccessibleInterface *around = QAccessible::queryAccessibleInterface(item))
            return around;
    }
    return QAccessible::queryAccessibleInterface(window());
}
