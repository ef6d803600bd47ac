/*
 * Keeps the choice as an index into the items and opens or closes the list by a change of skin
 * state. The list part gets its labels, scroll place and focus when it is added, and its close and
 * change events bubble back here. The list also closes when the focus goes elsewhere, when the
 * field is hidden or disabled, and when new items arrive. Setters send selectionChanged; change is
 * kept for another entry picked in the list.
 */
#include "TouchableDropDownList.h"

#include "ItemRenderer.h"
#include "WriteLabel.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;

TouchableDropDownList::TouchableDropDownList(QQuickItem *parent) : SkinnedComponent(parent)
{
    connect(this, &TouchableDropDownList::enabledChanged, this, &TouchableDropDownList::closeDropDown);
    connect(this, &TouchableDropDownList::accessibleNameChanged, this, &TouchableDropDownList::showSelection);
}

void TouchableDropDownList::setDataProvider(const QVariantList &items)
{
    // Fetched before the items are replaced, because the choice is only known by its index. The
    // index then follows the item to its new place, or becomes -1 if the item is gone.
    const QVariant selected = selectedItem();
    closeDropDown();
    m_dataProvider = items;
    // Before completion an index without an item is kept: a 2 that was set ahead of the items is
    // still 2 when they arrive.
    if (selected.isValid() || isComponentComplete())
        m_selectedIndex = selected.isValid() ? int(items.indexOf(selected)) : -1;
    showSelection();
    emit dataProviderChanged();
    emit selectionChanged();
}

void TouchableDropDownList::setLabelFunction(const LabelFunction &function)
{
    m_labelFunction = function;
    showSelection();
    emit selectionChanged();
}

void TouchableDropDownList::setSelectedIndex(int index)
{
    // Until the component is complete, its items may still be to come.
    if (isComponentComplete() && (index < 0 || index >= m_dataProvider.size()))
        index = -1;
    if (m_selectedIndex == index)
        return;
    m_selectedIndex = index;
    showSelection();
    emit selectionChanged();
}

QString TouchableDropDownList::label(const QVariant &item) const
{
    return m_labelFunction ? m_labelFunction(item) : item.toString();
}

QString TouchableDropDownList::selectedLabel() const
{
    return selectedItem().isValid() ? label(selectedItem()) : QString();
}

void TouchableDropDownList::showSelection()
{
    writeLabel(labelDisplay, selectedLabel());
    if (openButton) {
        QStringList names{accessibleName(), selectedLabel()};
        // Empty parts would leave a stray comma: a field named Level with nothing chosen reads
        // "Level", not "Level, ".
        names.removeAll(QString());
        openButton->setAccessibleName(names.join(u", "_s));
    }
}

void TouchableDropDownList::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, openButton, &TouchableDropDownList::openDropDown);
    showSelection();
    if (part != dataGroup)
        return;
    connect(dataGroup, &DataGroup::bubbling, this, &TouchableDropDownList::onListEvent);
    QVariantList labels;
    for (const QVariant &item : std::as_const(m_dataProvider))
        labels += label(item);
    dataGroup->setDataProvider(labels);
    // With nothing chosen (-1), the first row is scrolled to and gets the focus.
    const int index = std::max(0, m_selectedIndex);
    dataGroup->scrollTo(index);
    if (ItemRenderer *row = dataGroup->rowAt(index))
        row->forceActiveFocus(m_openedByKeyboard ? Qt::TabFocusReason : Qt::MouseFocusReason);
}

void TouchableDropDownList::componentComplete()
{
    SkinnedComponent::componentComplete();
    // Sends the early index through the range check that was put off until now: 5 with three items
    // becomes -1.
    setSelectedIndex(m_selectedIndex);
}

QString TouchableDropDownList::currentSkinState() const
{
    return !isEnabled() ? u"disabled"_s : m_isOpen ? u"open"_s : u"normal"_s;
}

void TouchableDropDownList::enterScreen()
{
    subscribe(window(), &QQuickWindow::activeFocusItemChanged, this, &TouchableDropDownList::onFocusMoved);
}

void TouchableDropDownList::itemChange(ItemChange change, const ItemChangeData &value)
{
    SkinnedComponent::itemChange(change, value);
    if (change == ItemVisibleHasChanged && !value.boolValue)
        closeDropDown();
}

void TouchableDropDownList::openDropDown()
{
    if (m_isOpen || !isEnabled() || !window() || m_dataProvider.isEmpty())
        return;
    // Asked while the button still has the focus, since the list takes it later. The answer gives
    // the focus reason both for the row and for the way back to the button.
    m_openedByKeyboard = openButton && openButton->hasKeyboardFocus();
    m_isOpen = true;
    invalidateSkinState();
    emit isTouchableDropDownOpenChanged();
}

void TouchableDropDownList::closeDropDown()
{
    if (!m_isOpen)
        return;
    m_isOpen = false;
    // Only a focus that is still in the list goes back to the button. As m_isOpen is already
    // false, onFocusMoved can call closeDropDown again without effect.
    if (openButton && hasFocusInList())
        openButton->forceActiveFocus(m_openedByKeyboard ? Qt::TabFocusReason : Qt::MouseFocusReason);
    invalidateSkinState();
    emit isTouchableDropDownOpenChanged();
}

bool TouchableDropDownList::hasFocusInList() const
{
    return dataGroup && window() && dataGroup->isAncestorOf(window()->activeFocusItem());
}

void TouchableDropDownList::onFocusMoved()
{
    if (dataGroup && !hasFocusInList())
        closeDropDown();
}

void TouchableDropDownList::onListEvent(BubblingEvent *event)
{
    if (event->type == "close"_L1) {
        event->consumed = true;
        closeDropDown();
    } else if (event->type == "change"_L1) {
        event->consumed = true;
        const int index = event->data.value<IndexChange>().newIndex;
        // Compared before setSelectedIndex makes the two equal. A tap on the entry already chosen
        // just closes the list.
        const bool isOther = index != m_selectedIndex;
        closeDropDown();
        setSelectedIndex(index);
        if (isOther)
            emit change();
    }
}

#include "moc_TouchableDropDownList.cpp"
