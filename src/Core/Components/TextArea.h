#pragma once

#include "TextControl.h"

/// The plain multi-line text input.
class TextArea : public TextControl
{
    Q_OBJECT
    /// True while a mouse is pressed, which selects as it is dragged; a finger scrolls instead.
    OBSERVABLE(bool, selectsByDrag, SelectsByDrag, false)
    QML_ELEMENT

public:
    using TextControl::TextControl;

    void pressEnter() override { insertText(QStringLiteral("\n")); }

protected:
    void describe(QObject &accessible) const override;
    bool eventFilter(QObject *watched, QEvent *event) override;

    SkinPart<QQuickItem> scroller{this, "scroller"};
};
