#pragma once

#include "SWFSymbol.h"
#include "SkinnedComponent.h"

/// A row of the settings: an icon, a label and one control.
class SettingElement : public SkinnedComponent
{
    Q_OBJECT
    /// The name of a symbol.
    OBSERVABLE(QString, iconSource, IconSource, {}, showTexts())
    OBSERVABLE(QString, label, Label, {}, showTexts())
    /// Another one takes the place of the last.
    Q_PROPERTY(QQuickItem *settingControl READ settingControl WRITE setSettingControl)
    Q_CLASSINFO("DefaultProperty", "settingControl")
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    QQuickItem *settingControl() const { return m_settingControl; }
    void setSettingControl(QQuickItem *control);

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<SWFSymbol> iconMask{this, "iconMask", SkinPartBase::Required};
    SkinPart<QQuickItem> labelDisplay{this, "labelDisplay", SkinPartBase::Required};
    SkinPart<QQuickItem> container{this, "container", SkinPartBase::Required};

private:
    void showTexts();
    void showControl();

    QPointer<QQuickItem> m_settingControl;
};
