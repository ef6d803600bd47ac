/*
 * Shows the title and picture of one exercise and, on a click, bubbles "openExercise" with its key
 * up to the menu, which opens it.
 */
#include "ExerciseItemRenderer.h"

#include "ImageCacheManager.h"

void ExerciseItemRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part == imgPicture)
        showPicture();
}

void ExerciseItemRenderer::onDataChange()
{
    setLabel(exercise() ? exercise()->title : QString());
    showPicture();
    updateAccessible();
}

void ExerciseItemRenderer::showPicture()
{
    if (!imgPicture)
        return;
    // The row may have shown another exercise before.
    ImageCacheManager::instance().clearImage(imgPicture);
    // The exercise brings its own way to load the picture. Without an exercise the image stays
    // cleared.
    if (exercise())
        exercise()->showPicture(imgPicture);
}

void ExerciseItemRenderer::onMouseClick()
{
    if (exercise())
        bubble(QStringLiteral("openExercise"), exercise()->key);
}

#include "moc_ExerciseItemRenderer.cpp"
