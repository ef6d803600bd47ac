#include "ScaledSkinnablePopUpElement.h"

#include "Enum.h"
#include "Guide.h"

void ScaledSkinnablePopUpElement::setPopUp(DynamicTitleWindow *popUp)
{
    SkinnablePopUpElement::setPopUp(popUp);
    setTransformOrigin(TopLeft);
    setScale(isFullscreen() ? 1 : scaleFactor());
}

double ScaledSkinnablePopUpElement::preferredWidth() const
{
    return !isFullscreen() && !qIsNaN(fixedWidth()) ? fixedWidth() : implicitWidth();
}

bool ScaledSkinnablePopUpElement::isAlert() const
{
    return !Guide::instance().isPhone();
}

bool ScaledSkinnablePopUpElement::isFullscreen() const
{
    return Guide::instance().isPhone();
}

double ScaledSkinnablePopUpElement::scaleFactor() const
{
    return Enum::SCALE_MOBILE_TO_WEB;
}

#include "moc_ScaledSkinnablePopUpElement.cpp"
