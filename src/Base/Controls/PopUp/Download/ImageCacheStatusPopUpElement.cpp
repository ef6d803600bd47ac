#include "ImageCacheStatusPopUpElement.h"

#include "WriteLabel.h"

void ImageCacheStatusPopUpElement::partAdded(const SkinPartBase &part)
{
    AlertPopUpElement::partAdded(part);
    showText();
}

bool ImageCacheStatusPopUpElement::close()
{
    emit closed();
    return true;
}

void ImageCacheStatusPopUpElement::showText()
{
    writeLabel(labelDisplay, text());
}

#include "moc_ImageCacheStatusPopUpElement.cpp"
