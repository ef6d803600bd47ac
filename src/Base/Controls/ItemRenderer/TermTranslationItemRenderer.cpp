#include "TermTranslationItemRenderer.h"

#include "Accessors.h"
#include "SettingContainer.h"
#include "TermTranslationContainer.h"

using Term = TermTranslationContainer::Term;

TermTranslationItemRenderer::TermTranslationItemRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

QString TermTranslationItemRenderer::translation() const
{
    const Term term = data().value<Term>();
    return term ? term->getCurrentTranslation(settings().termTranslationLanguage()) : QString();
}

void TermTranslationItemRenderer::onDataChange()
{
    const Term term = data().value<Term>();
    setLabel(term ? term->german() : QString());
}

#include "moc_TermTranslationItemRenderer.cpp"
