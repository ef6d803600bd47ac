#pragma once

#include "SkinnedComponent.h"

/// A text that Tab leads to, for those who hear the screen: no control says it.
class ReachableText : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(QString, text, Text, {}, showText())
    QML_ELEMENT

public:
    explicit ReachableText(QQuickItem *parent = nullptr);

protected:
    void partAdded(const SkinPartBase &part) override;
    QAccessible::Role accessibleRole() const override { return QAccessible::Paragraph; }
    QString accessibleText() const override { return text(); }

    /// Any item with a property `text`.
    SkinPart<QQuickItem> labelDisplay{this, "labelDisplay", SkinPartBase::Required};

private:
    void showText();
};
