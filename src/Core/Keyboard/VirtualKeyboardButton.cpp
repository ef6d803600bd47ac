#include "VirtualKeyboardButton.h"

#include "Texts.h"
#include "WriteLabel.h"

using namespace Qt::StringLiterals;

VirtualKeyboardButton::VirtualKeyboardButton(QQuickItem *parent) : PushButton(parent)
{
    setFocusOnPress(false);
    setActiveFocusOnTab(false);
    connect(this, &PushButton::enabledChanged, this, [this] { setActiveFocusOnTab(false); });
    connect(this, &PushButton::labelChanged, this, &VirtualKeyboardButton::showCapital);
}

void VirtualKeyboardButton::setData(const KeyRecord &data)
{
    m_data = data;
    updateAccessible();
}

void VirtualKeyboardButton::onMouseClick()
{
    if (toggle())
        setSelected(!selected());
}

QString VirtualKeyboardButton::currentSkinState() const
{
    return selected() ? u"down"_s : PushButton::currentSkinState();
}

void VirtualKeyboardButton::partAdded(const SkinPartBase &part)
{
    PushButton::partAdded(part);
    if (part == labelDisplay)
        showCapital();
    if (part == iconDisplay)
        showIcon();
}

void VirtualKeyboardButton::showIcon()
{
    if (iconDisplay)
        iconDisplay->setProperty("source", icon());
}

void VirtualKeyboardButton::showCapital()
{
    // That of the character: "ß" has none, while as a text it would become two letters.
    if (labelDisplay && label().size() == 1)
        writeLabel(labelDisplay, QString(label().front().toUpper()));
}

QString VirtualKeyboardButton::accessibleText() const
{
    if (!m_data.command.isEmpty())
        return Texts::instance().lookUp(u"Access.Key."_s + m_data.command);
    return label() == " "_L1 ? Texts::instance().lookUp(u"Access.Key.SPACE"_s) : label();
}

void VirtualKeyboardButton::describe(QObject &accessible) const
{
    PushButton::describe(accessible);
    accessible.setProperty("checkable", toggle());
    accessible.setProperty("checked", selected());
}

void VirtualKeyboardButton::enterScreen()
{
    PushButton::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &VirtualKeyboardButton::updateAccessible);
}

#include "moc_VirtualKeyboardButton.cpp"
