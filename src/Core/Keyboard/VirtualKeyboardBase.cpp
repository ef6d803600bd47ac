#include "VirtualKeyboardBase.h"

#include "AttachedObject.h"
#include "Skins.h"
#include "TextArea.h"

#include <stdexcept>

using namespace Qt::StringLiterals;

void VirtualKeyboardBase::setTabOrder(const QList<QQuickItem *> &tabOrder)
{
    if (m_tabOrder == tabOrder)
        return;
    for (QQuickItem *control : std::as_const(m_tabOrder))
        control->disconnect(this);
    m_tabOrder = tabOrder;
    m_currentTabIndex = 0;
    m_inputControl = nullptr;
    m_lastUsed = nullptr;
    for (QQuickItem *control : tabOrder) {
        connect(control, &QQuickItem::activeFocusChanged, this, [this, control](bool hasFocus) {
            if (hasFocus)
                setInputControl(control);
            else if (m_inputControl == control)
                m_inputControl = nullptr;
        });
        connect(control, &QObject::destroyed, this, [this, control] { m_tabOrder.removeAll(control); });
        if (control->hasActiveFocus())
            setInputControl(control);
    }
    emit tabOrderChanged();
}

void VirtualKeyboardBase::setInputControl(QQuickItem *inputControl)
{
    if (m_inputControl == inputControl)
        return;
    if (inputControl) {
        const qsizetype index = m_tabOrder.lastIndexOf(inputControl);
        if (index < 0)
            throw std::logic_error("TabOrder array must contain InputControl!");
        m_currentTabIndex = index;
    }
    m_inputControl = inputControl;
    if (inputControl)
        m_lastUsed = inputControl;
}

void VirtualKeyboardBase::setIsShifted(bool isShifted)
{
    if (m_isShifted == isShifted)
        return;
    m_isShifted = isShifted;
    m_isCapsLocked &= isShifted;
    updateButtons();
}

void VirtualKeyboardBase::setIsCapsLocked(bool isCapsLocked)
{
    if (m_isCapsLocked == isCapsLocked)
        return;
    m_isCapsLocked = isCapsLocked;
    m_isShifted = isCapsLocked;
    updateButtons();
}

void VirtualKeyboardBase::updateButtons()
{
    for (VirtualKeyboardButton *button : std::as_const(m_buttons)) {
        const KeyRecord &data = button->data();
        if (data.command == "SHIFT"_L1)
            button->setSelected(m_isShifted);
        else if (data.command == "CAPS"_L1)
            button->setSelected(m_isCapsLocked);
        button->setLabel(m_isShifted ? data.shiftedLabel : data.label);
    }
}

VirtualKeyboardButton *VirtualKeyboardBase::createKey(const KeyRecord &data)
{
    auto *key = qobject_cast<VirtualKeyboardButton *>(Skins::createItem(button()));
    if (!key)
        throw std::logic_error("The keys of a keyboard must be of a class below VirtualKeyboardButton");
    key->setData(data);
    key->setLabel(data.label);
    key->setIcon(data.icon);
    key->setToggle(data.toggle);
    connect(key, &PushButton::clicked, this, [this, key] { execute(key->data().command, key->label()); });
    key->setParent(this);
    key->setParentItem(this);
    m_buttons += key;
    return key;
}

void VirtualKeyboardBase::execute(const QString &command, const QString &label)
{
    if (!m_inputControl && !m_tabOrder.isEmpty()) {
        QQuickItem *next = TextControl::nextToType(m_tabOrder, m_lastUsed);
        setInputControl(next ? next : m_tabOrder.first());
    }
    auto *text = qobject_cast<TextControl *>(m_inputControl);
    // The keys of the device do not reach it either.
    if (text && !text->isEnabled())
        text = nullptr;
    if (command == "ENTER"_L1) {
        if (qobject_cast<TextArea *>(text))
            text->moveCaretToEnd();
        if (text)
            text->pressEnter();
        return;
    }

    if (command == "CLOSE"_L1) {
        emit close();
    } else if (command == "SHIFT"_L1) {
        setIsShifted(!m_isShifted);
    } else if (command == "CAPS"_L1) {
        setIsCapsLocked(!m_isCapsLocked);
    } else if (command == "TAB"_L1) {
        if (!m_tabOrder.isEmpty())
            setInputControl(m_tabOrder[(m_currentTabIndex + 1) % m_tabOrder.size()]);
    } else {
        if (text) {
            text->moveCaretToEnd();
            if (command == "DELETE"_L1)
                text->deleteBackward();
            else if (command == "DELETEALL"_L1)
                text->setText({});
            else
                text->insertText(label);
        }
        emit change();
        if (command.isEmpty() && !m_isCapsLocked)
            setIsShifted(false);
    }

    if (!m_inputControl)
        return;
    m_inputControl->forceActiveFocus();
    if (auto *next = qobject_cast<TextControl *>(m_inputControl))
        next->moveCaretToEnd();
}

void VirtualKeyboardBase::placeKey(QQuickItem *key, const QRectF &place)
{
    const QRect whole = place.toRect();
    key->setPosition(whole.topLeft());
    key->setSize(whole.size());
}

void VirtualKeyboardBase::updateLayout()
{
    if (!m_buttons.isEmpty())
        placeKeys();
}

void VirtualKeyboardBase::componentComplete()
{
    QQuickItem::componentComplete();
    QObject *mirroring = layoutMirroringObject(this);
    mirroring->setProperty("enabled", false);
    mirroring->setProperty("childrenInherit", true);
    createKeys();
    placeKeys();
}

void VirtualKeyboardBase::geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry)
{
    QQuickItem::geometryChange(newGeometry, oldGeometry);
    if (newGeometry.size() != oldGeometry.size())
        updateLayout();
}

#include "moc_VirtualKeyboardBase.cpp"
