#include "DropdownBox.h"

#include "DropdownRenderer.h"
#include "Guide.h"

using namespace Qt::StringLiterals;

void DropdownBox::setTitle(const QString &title)
{
    m_title = title;
    emit titleChanged();
}

bool DropdownBox::isFullscreen() const
{
    return Guide::instance().isPhone();
}

void DropdownBox::partAdded(const SkinPartBase &part)
{
    AlertPopUpElement::partAdded(part);
    onClick(part, btnBack, &DropdownBox::closePopUp);
    if (part != dropdownDataGroupList)
        return;
    connect(dropdownDataGroupList, &DataGroup::bubbling, this, [this](BubblingEvent *event) {
        if (event->type != "change"_L1)
            return;
        event->consumed = true;
        onChosen(event->data.value<IndexChange>().newIndex);
    });
    showItems();
}

void DropdownBox::showItems()
{
    if (!dropdownDataGroupList)
        return;
    // Each row learns whether it is the selected one.
    QVariantList choices;
    for (const QVariant &item : items())
        choices.append(QVariant::fromValue(DropdownChoice{item, item == selectedItem()}));
    dropdownDataGroupList->setItemRenderer(itemRenderer());
    dropdownDataGroupList->setDataProvider(choices);
}

void DropdownBox::onChosen(int index)
{
    const QVariant item = items().value(index);
    if (item == selectedItem())
        return;
    // A second tap must not choose again while the box closes.
    if (const auto select = std::exchange(m_select, {}))
        select(item);
    closePopUp();
}

#include "moc_DropdownBox.cpp"
