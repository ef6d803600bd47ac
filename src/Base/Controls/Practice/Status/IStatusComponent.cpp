/*
 * Supplies the defaults for the components of the status screen: the state they belong to, the
 * pictures and the info message.
 */
#include "IStatusComponent.h"

#include "Accessors.h"
#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "ImageCacheManager.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

// The state is read once, here. A component must therefore be made after the state has changed,
// and it keeps its name when the state moves on.
IStatusComponent::IStatusComponent(QQuickItem *parent)
    : SkinnedComponent(parent), m_state(status().currentState())
{
}

void IStatusComponent::updateDecoImage(FailsafeImage *decoImage, FailsafeImage *decoRightImage)
{
    ImageCacheManager &images = ImageCacheManager::instance();
    if (decoRightImage)
        images.setImageByName(Enum::IMAGE_TYPE_Theme, u"backgroundStatusComponent.jpg"_s, decoRightImage);
    // Only a null name means no picture; an empty one that is not null would still be passed on.
    if (decoImage && !decoImageName().isNull())
        images.setImageByName(Enum::IMAGE_TYPE_Program, decoImageName(), decoImage);
}

QString IStatusComponent::decoImageName() const
{
    // A state "Abc" gives "statusAbc.jpg".
    return u"status"_s + m_state + u".jpg"_s;
}

void IStatusComponent::showInfo(const QString &name)
{
    // "BasicMenu.DifficultQuestion" looks up the text "Info.BasicMenu.DifficultQuestion".
    showMessage(getText(u"Info."_s + name));
}

#include "moc_IStatusComponent.cpp"
