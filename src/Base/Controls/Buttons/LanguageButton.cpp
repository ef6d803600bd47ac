/*
 * Looks up the flag's picture name by the current language key.
 */
#include "LanguageButton.h"

#include "Symbols.h"

QString LanguageButton::flag() const
{
    return Symbols::getFlag(languageKey());
}

#include "moc_LanguageButton.cpp"
