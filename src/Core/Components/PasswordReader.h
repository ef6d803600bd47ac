#pragma once

#include <QAccessibleObject>

class TextField;

/// What a screen reader learns of a password field. Qt's own answer would contain the password.
class PasswordReader : public QAccessibleObject
{
public:
    explicit PasswordReader(TextField *field);

    /// From now on screen readers get this answer for each field that shows dots.
    static void install();

    QWindow *window() const override;
    QRect rect() const override;
    QAccessible::Role role() const override { return QAccessible::EditableText; }
    QAccessible::State state() const override;
    QString text(QAccessible::Text kind) const override;
    QAccessibleInterface *parent() const override;
    QAccessibleInterface *child(int) const override { return nullptr; }
    int childCount() const override { return 0; }
    int indexOfChild(const QAccessibleInterface *) const override { return -1; }

private:
    TextField *field() const;
};
