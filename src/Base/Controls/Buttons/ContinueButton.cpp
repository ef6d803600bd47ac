/*
 * Hands the stored symbol name to the further icon whenever a skin brings that part, unless the
 * name is empty.
 */
#include "ContinueButton.h"

void ContinueButton::partAdded(const SkinPartBase &part)
{
    IconButton::partAdded(part);
    if (part == continueIconMask && !continueIconSource().isEmpty())
        continueIconMask->setSource(continueIconSource());
}

#include "moc_ContinueButton.cpp"
