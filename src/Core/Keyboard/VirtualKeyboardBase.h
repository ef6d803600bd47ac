#pragma once

#include <QPointer>

#include "VirtualKeyboardButton.h"

/// Base of the on-screen keyboards: its keys type into the inputs of a screen, which keep the focus. Every
/// keyboard runs from left to right, whatever the language.
///
/// Where a screen has a keyboard of its own, its inputs set `deviceKeyboard` to false.
class VirtualKeyboardBase : public QQuickItem
{
    Q_OBJECT
    /// The class of the keys.
    OBSERVABLE(QString, button, Button, QStringLiteral("VirtualKeyboardButton"))
    /// The room between two keys.
    OBSERVABLE(double, spacing, Spacing, 6, updateLayout())
    Q_PROPERTY(QList<QQuickItem *> tabOrder READ tabOrder WRITE setTabOrder NOTIFY tabOrderChanged)
    QML_ELEMENT
    QML_UNCREATABLE("A keyboard is a class of its own")

public:
    using QQuickItem::QQuickItem;

    /// The inputs that the keyboard serves. Those that are no text input get the focus, but no text.
    const QList<QQuickItem *> &tabOrder() const { return m_tabOrder; }
    void setTabOrder(const QList<QQuickItem *> &tabOrder);

    /// The input that the keys type into: the one with the focus, or else the one that had it last, or the
    /// first empty one. Throws std::logic_error for one that is not in the tab order.
    QQuickItem *inputControl() const { return m_inputControl; }
    void setInputControl(QQuickItem *inputControl);

signals:
    void tabOrderChanged();
    /// The key that closes the keyboard was pressed. Its host does that.
    void close();
    /// A key has typed or deleted.
    void change();

protected:
    bool isShifted() const { return m_isShifted; }
    void setIsShifted(bool isShifted);
    /// Holds shift until the key is pressed again.
    bool isCapsLocked() const { return m_isCapsLocked; }
    void setIsCapsLocked(bool isCapsLocked);

    /// Makes the keys, once.
    virtual void createKeys() = 0;
    /// Gives the keys their places, and the keyboard its implicit size.
    virtual void placeKeys() = 0;

    /// Makes a key that does what its record says.
    VirtualKeyboardButton *createKey(const KeyRecord &data);
    /// In the order in which they were made.
    const QList<VirtualKeyboardButton *> &buttons() const { return m_buttons; }

    /// At whole units, which keep its edges sharp.
    static void placeKey(QQuickItem *key, const QRectF &place);
    void updateLayout();

    /// Does what a key with that command does; without a command, types the label.
    void execute(const QString &command, const QString &label = {});

    void componentComplete() override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;

private:
    void updateButtons();

    QList<QQuickItem *> m_tabOrder;
    QPointer<QQuickItem> m_inputControl;
    QPointer<QQuickItem> m_lastUsed;
    qsizetype m_currentTabIndex = 0;
    QList<VirtualKeyboardButton *> m_buttons;
    bool m_isShifted = false;
    bool m_isCapsLocked = false;
};
