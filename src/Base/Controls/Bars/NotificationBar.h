#pragma once

#include "SWFSymbol.h"
#include "TouchButton.h"

/// A notice of one line with an icon. A bar whose button does something is a class of its own; a plain one
/// only shows the notice, without the button.
class NotificationBar : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(QString, text, Text, {}, updateAccessible(), say())
    OBSERVABLE(bool, showActionButton, ShowActionButton, true)
    OBSERVABLE(double, iconScale, IconScale, 1)
    /// The name of a symbol.
    OBSERVABLE(QString, iconSource, IconSource, {}, if (iconMask) iconMask->setSource(m_iconSource))
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    QAccessible::Role accessibleRole() const override { return QAccessible::AlertMessage; }
    QString accessibleText() const override { return text(); }
    void itemChange(ItemChange change, const ItemChangeData &value) override;

    /// What the button does.
    virtual void doAction();

    SkinPart<TouchButton> btnAction{this, "btnAction", SkinPartBase::Required};
    SkinPart<SWFSymbol> iconMask{this, "iconMask"};

private:
    void onAction() { doAction(); }
    /// The notice has come.
    void say();
};
