#include "ChoiceScroller.h"

ChoiceScroller::ChoiceScroller(QQuickItem *parent) : SnappingScroller(Qt::Vertical, parent)
{
    // The drum beside it would hide a side of the keyboard's ring.
    connect(this, &ChoiceScroller::keyboardFocusChanged, this, [this] { setZ(hasKeyboardFocus() ? 1 : 0); });
}

void ChoiceScroller::partAdded(const SkinPartBase &part)
{
    SnappingScroller::partAdded(part);
    if (part == choiceScrollerDataGroup)
        showTexts(dataProvider());
    onClick(part, btnUp, [this] { step(false); });
    onClick(part, btnDown, [this] { step(true); });
}

void ChoiceScroller::setSelectedItem(const QString &item)
{
    if (m_selectedItem == item)
        return;
    m_selectedItem = item;
    scrollToItem(item);
    updateAccessible();
    emit selectedItemChanged();
}

void ChoiceScroller::start()
{
    if (m_selectedItem.isNull())
        onScroll();
    else
        scrollToItem(m_selectedItem);
}

void ChoiceScroller::onScroll()
{
    const int index = centerIndex();
    if (index < 0 || dataProvider()[index] == m_selectedItem)
        return;
    m_selectedItem = dataProvider()[index];
    emit selectedItemChanged();
}

void ChoiceScroller::step(bool forwards)
{
    const int next = chosenIndex() + (forwards ? 1 : -1);
    if (next >= 0 && next < dataProvider().size())
        snapTo(next);
}

#include "moc_ChoiceScroller.cpp"
