/*
 * Sets the current variant apart by its size and an answered one by its frame.
 */
#include "VariationItemSmartphoneRenderer.h"

#include "IQuestionVariant.h"

using namespace Qt::StringLiterals;

VariationItemRenderer::Insets VariationItemSmartphoneRenderer::insets(bool isCurrent) const
{
    // Smaller insets leave the current variant more room than its neighbours.
    return isCurrent ? Insets{0, 5, 5} : Insets{8, 11, 11};
}

QString VariationItemSmartphoneRenderer::frameFill(const IQuestionVariant &variant) const
{
    // Until there is an answer, the base class chooses the fill.
    if (!variant.answered())
        return VariationItemRenderer::frameFill(variant);
    return variant.correct() ? u"feedbackCorrectBorderFill"_s : u"feedbackWrongBorderFill"_s;
}

#include "moc_VariationItemSmartphoneRenderer.cpp"
