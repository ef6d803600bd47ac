#pragma once

#include "FailsafeSkinnablePopUpContainer.h"
#include "VirtualKeyboard.h"

/// The full keyboard at the lower edge of the stage. The screen behind it stays usable: a tap on an input
/// chooses where the keys type.
///
/// A screen makes one with its inputs in tab order, keeps it, and opens it over the window's content; a
/// pop-up opens it over its own window, so that what covers the pop-up later covers the keyboard too.
class VirtualKeyboardPopUp : public FailsafeSkinnablePopUpContainer
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit VirtualKeyboardPopUp(const QList<QQuickItem *> &tabOrder = {});

signals:
    /// A key has typed or deleted.
    void change();

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    QAccessible::Role accessibleRole() const override { return QAccessible::NoRole; }
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;
    bool eventFilter(QObject *window, QEvent *event) override;

    SkinPart<VirtualKeyboard> virtualKeyboard{this, "virtualKeyboard", SkinPartBase::Required};

private:
    /// Places and scales the pop-up.
    void resize();

    const QList<QQuickItem *> m_tabOrder;
};
