/*
 * Gives one row of the menu its heading, its info line and an inner list, all read from the group
 * in data().
 */
#pragma once

#include "DataGroup.h"
#include "Exercise.h"
#include "ItemRenderer.h"

/// The exercises of a group below their heading.
class ExerciseGroupRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString info READ info NOTIFY dataChanged)
    QML_ELEMENT

public:
    explicit ExerciseGroupRenderer(QQuickItem *parent = nullptr);

    QString info() const { return group() ? group()->info : QString(); }

protected:
    void partAdded(const SkinPartBase &part) override;
    void onDataChange() override;

    SkinPart<DataGroup> dgExercises{this, "dgExercises", SkinPartBase::Required};

private:
    // Null when data() holds no group, as for a row without data, so callers check it first.
    std::shared_ptr<ExerciseGroup> group() const { return data().value<std::shared_ptr<ExerciseGroup>>(); }
    void showExercises();
};
