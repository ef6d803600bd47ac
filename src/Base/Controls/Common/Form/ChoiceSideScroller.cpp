/*
 * Fills a sideways strip with texts and keeps currentCenterItem in step with the one in the
 * middle. Each scroll sets that property through onScroll, and stepping starts from it.
 */
#include "ChoiceSideScroller.h"

void ChoiceSideScroller::partAdded(const SkinPartBase &part)
{
    SnappingScroller::partAdded(part);
    if (part == choiceScrollerDataGroup)
        showTexts(choiceScrollerElementList());
}

void ChoiceSideScroller::scrollToItemIndex(int index, bool animate)
{
    // snapTo turns away a negative index, such as the -1 of an unknown text.
    if (index < choiceScrollerElementList().size())
        snapTo(index, animate);
}

void ChoiceSideScroller::scrollToItem(const QString &item, bool animate)
{
    scrollToItemIndex(int(choiceScrollerElementList().indexOf(item)), animate);
}

void ChoiceSideScroller::start()
{
    onScroll();
    // A starting text that is not in the list gives -1, which becomes 0, the first text.
    scrollToItemIndex(std::max(0, int(choiceScrollerElementList().indexOf(startingItem()))));
}

void ChoiceSideScroller::onScroll()
{
    setCurrentCenterItem(choiceScrollerElementList().value(centerIndex()));
}

void ChoiceSideScroller::step(bool forwards)
{
    scrollToItemIndex(currentCenterItemIndex() + (forwards ? 1 : -1));
}

#include "moc_ChoiceSideScroller.cpp"
