#include "BackgroundItemRenderer.h"

#include "Enum.h"
#include "GetText.h"
#include "ImageCacheManager.h"
#include "Texts.h"
#include "ThemeManager.h"

using namespace Qt::StringLiterals;

void BackgroundItemRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part == imgThumb)
        showThumbnail();
}

void BackgroundItemRenderer::enterScreen()
{
    ItemRenderer::enterScreen();
    subscribe(&ThemeManager::instance(), &ThemeManager::backgroundChanged, this,
              &BackgroundItemRenderer::updateSelection);
    subscribe(&Texts::instance(), &Texts::changed, this, &BackgroundItemRenderer::onDataChange);
    updateSelection();
}

void BackgroundItemRenderer::leaveScreen()
{
    ImageCacheManager::instance().clearImage(imgThumb);
    ItemRenderer::leaveScreen();
}

void BackgroundItemRenderer::onDataChange()
{
    updateSelection();
    showThumbnail();
    setAccessibleName(getText(u"Setting.Background.Name"_s, QString::number(itemIndex() + 1)));
}

void BackgroundItemRenderer::onMouseClick()
{
    ThemeManager::instance().setCurrentBackground(data().toString());
}

void BackgroundItemRenderer::updateSelection()
{
    const QString name = data().toString();
    setSelected(!name.isNull() && ThemeManager::instance().currentBackground() == name);
}

void BackgroundItemRenderer::showThumbnail()
{
    const QString name = data().toString();
    if (imgThumb && !name.isNull())
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Program, name + u"-thumb.jpg"_s,
                                                     imgThumb);
}

#include "moc_BackgroundItemRenderer.cpp"
