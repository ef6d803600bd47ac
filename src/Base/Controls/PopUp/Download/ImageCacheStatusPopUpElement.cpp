#include "ImageCacheStatusPopUpElement.h"

#include "GetText.h"
#include "WriteLabel.h"

QString ImageCacheStatusPopUpElement::spokenTitle() const
{
    return getText(QStringLiteral("Command.Loading"));
}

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
