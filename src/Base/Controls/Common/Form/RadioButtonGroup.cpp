/*
 * Keeps one selection among the buttons that have joined, and remembers a wanted value while no
 * button has it. Buttons report here when they join, leave or change, and choices by button, by
 * value and by click meet in setSelection.
 */
#include "RadioButtonGroup.h"

#include "RadioButton.h"

#include <QQuickWindow>

void RadioButtonGroup::setSelection(RadioButton *button)
{
    m_awaitedValue.clear();
    if (m_selection == button)
        return;
    // m_selection names the new button before the former one reports that it is deselected, so
    // onSelectedChanged finds no match and does not clear the choice.
    RadioButton *former = std::exchange(m_selection, button);
    if (former)
        former->setSelected(false);
    if (button)
        button->setSelected(true);
    updateTabStops();
    emit selectionChanged();
}

QVariant RadioButtonGroup::selectedValue() const
{
    return m_selection ? m_selection->value() : QVariant();
}

void RadioButtonGroup::setSelectedValue(const QVariant &value)
{
    const auto button = std::ranges::find(m_buttons, value, &RadioButton::value);
    const bool isKnown = value.isValid() && button != m_buttons.end();
    // This clears m_awaitedValue, so an unknown value can be stored only afterwards.
    setSelection(isKnown ? *button : nullptr);
    if (!isKnown)
        m_awaitedValue = value;
}

void RadioButtonGroup::takeIn(RadioButton *button)
{
    if (!m_buttons.contains(button))
        m_buttons += button;
    if (button->selected() || (m_awaitedValue.isValid() && button->value() == m_awaitedValue))
        setSelection(button);
    updateTabStops();
}

void RadioButtonGroup::letGo(RadioButton *button)
{
    m_buttons.removeOne(button);
    if (m_selection == button) {
        // Set directly, without a call to the button, which may be in its destructor.
        m_selection = nullptr;
        emit selectionChanged();
    }
    updateTabStops();
}

void RadioButtonGroup::onSelectedChanged(RadioButton *button)
{
    if (button->selected())
        setSelection(button);
    else if (m_selection == button)
        setSelection(nullptr);
}

RadioButton *RadioButtonGroup::neighbour(RadioButton *button, bool forwards) const
{
    QList<RadioButton *> buttons;
    std::ranges::copy_if(m_buttons, std::back_inserter(buttons),
                         [](RadioButton *other) { return other->isEnabled() && other->isVisible(); });
    // From top to bottom, then from left to right; the centers are rounded, so a fraction of a
    // point need not split a row.
    std::ranges::sort(buttons, {}, [](RadioButton *other) {
        const QQuickItem *stage = other->window()->contentItem();
        const QPoint center = other->mapToItem(stage, other->boundingRect().center()).toPoint();
        return std::pair(center.y(), center.x());
    });
    // Of three buttons, forwards from 2 gives 3, which wraps to 0, and backwards from 0 gives -1,
    // which wraps to 2.
    const qsizetype index = buttons.indexOf(button) + (forwards ? 1 : -1);
    return buttons[(index + buttons.size()) % buttons.size()];
}

void RadioButtonGroup::updateTabStops()
{
    // Without an enabled selection each enabled button is a stop, else the tabulator key could not
    // enter the group.
    const bool hasStop = m_selection && m_selection->isEnabled();
    for (RadioButton *button : std::as_const(m_buttons))
        button->setActiveFocusOnTab(button->isEnabled() && (!hasStop || button == m_selection));
}

#include "moc_RadioButtonGroup.cpp"
