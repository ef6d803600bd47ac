/*
 * Picks the skin state, wet or dry, from the road's condition.
 */
#include "BreakingDistanceFormula.h"

QString BreakingDistanceFormula::currentSkinState() const
{
    return isWet() ? QStringLiteral("wet") : QStringLiteral("dry");
}

#include "moc_BreakingDistanceFormula.cpp"
