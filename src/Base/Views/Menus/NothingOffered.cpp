/*
 * Binds the log-off button to screen().exit(true), the one action here.
 */
#include "NothingOffered.h"

#include "Accessors.h"
#include "IScreenServices.h"

void NothingOffered::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnLogOff, [] { screen().exit(true); });
}

#include "moc_NothingOffered.cpp"
