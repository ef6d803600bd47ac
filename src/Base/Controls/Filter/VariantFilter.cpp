/*
 * Carries the filter between a group of radio buttons and the flash cards of one fixed product,
 * whichever product is current.
 */
#include "VariantFilter.h"

#include "FlashCard.h"
#include "SessionData.h"

void VariantFilter::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part != rdgFilter)
        return;
    FlashCard &cards = SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
    // Set before connecting, so that showing the stored value does not write it back.
    rdgFilter->setSelectedValue(cards.variantFilter());
    connect(rdgFilter, &RadioButtonGroup::change, this,
            [this, &cards] { cards.setVariantFilter(rdgFilter->selectedValue().toString()); });
}

#include "moc_VariantFilter.cpp"
