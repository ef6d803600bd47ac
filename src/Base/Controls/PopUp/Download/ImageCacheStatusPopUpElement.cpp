#include "ImageCacheStatusPopUpElement.h"

void ImageCacheStatusPopUpElement::partAdded(const SkinPartBase &part)
{
    AlertPopUpElement::partAdded(part);
    showText();
}

void ImageCacheStatusPopUpElement::showText()
{
    if (labelDisplay)
        labelDisplay->setProperty("text", text());
}

#include "moc_ImageCacheStatusPopUpElement.cpp"
