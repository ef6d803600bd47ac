/*
 * Shows a term without reacting to taps: the German word becomes the label, the translation is
 * looked up at each read of the property, and both are empty without a term.
 */
#include "TermTranslationItemRenderer.h"

#include "TermTranslationContainer.h"

using Term = TermTranslationContainer::Term;

TermTranslationItemRenderer::TermTranslationItemRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

QString TermTranslationItemRenderer::translation() const
{
    const Term term = data().value<Term>();
    return term ? term->getCurrentTranslation(TermTranslation::languageKey()) : QString();
}

void TermTranslationItemRenderer::onDataChange()
{
    const Term term = data().value<Term>();
    setLabel(term ? term->german() : QString());
}

#include "moc_TermTranslationItemRenderer.cpp"
