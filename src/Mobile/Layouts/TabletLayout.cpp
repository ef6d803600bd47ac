/*
 * Decides whether the stage suits the tablet design and names the skins for it. isPossible()
 * checks the physical size first, so that many pixels on a small screen do not count as a tablet,
 * and then the proportions.
 */
#include "TabletLayout.h"

#include <QScreen>
#include <QWindow>

namespace {
// The smallest stage, in units of 1/132 inch, on which the tablet design can still be read and hit.
constexpr double MIN_VIRTUAL_WIDTH = 780;
constexpr double MIN_VIRTUAL_HEIGHT = 458;
} // namespace

bool TabletLayout::isPossible() const
{
    // At 264 dots per inch the density is 2, so a stage of 2048 by 1536 pixels counts as 1024 by
    // 768 and passes both minimums.
    const double density = screenDensity() / 132;
    if (stageWidth() / density < MIN_VIRTUAL_WIDTH || stageHeight() / density < MIN_VIRTUAL_HEIGHT)
        return false;
    // A stage that is wider in proportion than the layout is turned down, however large it is.
    return stageHeight() / stageWidth() >= layoutHeight() / layoutWidth();
}

double TabletLayout::screenDensity() const
{
    return stage().screen()->physicalDotsPerInch();
}

void TabletLayout::updateSparkSkinsAndStyleDefinitions()
{
    ApplicationLayoutBase::updateSparkSkinsAndStyleDefinitions();
    updateSkinClass("SmoothVScrollBar", "MobileScrollers/VScrollBarSkin");
    updateSkinClass("TextField", "TWStageTextInputSkin");
    updateSkinClass("TextArea", "TWSparkStageTextAreaSkin");
}

void TabletLayout::updateControlSkins()
{
    ApplicationLayoutBase::updateControlSkins();
    updateSkinClasses("AudioBookPlayer Mp3Player VideoPlayer ShareBox", "TabletSkin");
    // These two share the skins of the phone design.
    updateSkinClasses("CustomTextInput LanguageSelectPopUpElement", "SmartphoneSkin");
}

void TabletLayout::updateViewSkins()
{
    ApplicationLayoutBase::updateViewSkins();
    updateSkinClasses("VideoListView Viewer", "TabletSkin");
}
