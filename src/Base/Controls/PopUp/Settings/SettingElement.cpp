#include "SettingElement.h"

#include "WriteLabel.h"

void SettingElement::setSettingControl(QQuickItem *control)
{
    if (m_settingControl && m_settingControl != control)
        m_settingControl->setParentItem(nullptr);
    m_settingControl = control;
    showControl();
}

void SettingElement::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == container)
        showControl();
    else
        showTexts();
}

void SettingElement::showTexts()
{
    if (iconMask)
        iconMask->setSource(iconSource());
    writeLabel(labelDisplay, label());
}

void SettingElement::showControl()
{
    if (container && m_settingControl)
        m_settingControl->setParentItem(container);
}

#include "moc_SettingElement.cpp"
