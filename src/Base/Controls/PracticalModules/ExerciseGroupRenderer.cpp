/*
 * Fills an inner list with the exercises of the group that its row was given, and puts the group's
 * title on the label.
 */
#include "ExerciseGroupRenderer.h"

ExerciseGroupRenderer::ExerciseGroupRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

void ExerciseGroupRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    if (part == dgExercises)
        showExercises();
}

void ExerciseGroupRenderer::onDataChange()
{
    setLabel(group() ? group()->title : QString());
    showExercises();
}

void ExerciseGroupRenderer::showExercises()
{
    // Part and data can come in either order; whichever is last fills the list.
    if (dgExercises && group())
        dgExercises->setDataProvider(DataGroup::items<Exercise>(group()->exercises));
}

#include "moc_ExerciseGroupRenderer.cpp"
