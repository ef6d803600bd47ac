#include "EvalAwardView.h"

#include "Enum.h"
#include "ImageCacheManager.h"

using namespace Qt::StringLiterals;

void EvalAwardView::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == decoImage)
        ImageCacheManager::instance().setImageByName(Enum::IMAGE_TYPE_Theme,
                                                     u"backgroundStatusComponent.jpg"_s, decoImage);
}

void EvalAwardView::leaveScreen()
{
    ImageCacheManager::instance().clearImage(decoImage);
    SkinnedComponent::leaveScreen();
}

#include "moc_EvalAwardView.cpp"
