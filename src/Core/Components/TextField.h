#pragma once

#include "TextControl.h"

/// The plain single-line text input.
class TextField : public TextControl
{
    Q_OBJECT
    /// Shows a dot for each character.
    OBSERVABLE(bool, displayAsPassword, DisplayAsPassword, false)
    /// The form does not accept the text, and the input shows it.
    OBSERVABLE(bool, isError, IsError, false, invalidateSkinState())
    Q_PROPERTY(bool focused READ isFocused NOTIFY focusChange)
    QML_ELEMENT

public:
    explicit TextField(QQuickItem *parent = nullptr);

    bool isFocused() const { return hasActiveFocus(); }

    void pressEnter() override { emit enter(); }

signals:
    /// The Enter key was pressed.
    void enter();
    void focusChange();

protected:
    void partAdded(const SkinPartBase &part) override;
    bool eventFilter(QObject *watched, QEvent *event) override;
};
