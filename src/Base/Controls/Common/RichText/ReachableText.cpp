/*
 * Writes a text into the skin's label, when the text changes and again when the label arrives, so
 * either may come first.
 */
#include "ReachableText.h"

#include "WriteLabel.h"

ReachableText::ReachableText(QQuickItem *parent) : SkinnedComponent(parent)
{
    setActiveFocusOnTab(true);
}

void ReachableText::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == labelDisplay)
        showText();
}

void ReachableText::showText()
{
    writeLabel(labelDisplay, text());
    updateAccessible();
}

#include "moc_ReachableText.cpp"
