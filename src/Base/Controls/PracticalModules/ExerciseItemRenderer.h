/*
 * Reads its texts and flags from the exercise in data() at the time of the call, so these
 * properties hold no state that a row would have to reset for another exercise.
 */
#pragma once

#include "Exercise.h"
#include "FailsafeImage.h"
#include "ItemRenderer.h"

/// An exercise in a menu, with its picture. A tap opens it.
class ExerciseItemRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString info READ info NOTIFY dataChanged)
    Q_PROPERTY(bool isComplete READ isComplete NOTIFY dataChanged)
    Q_PROPERTY(bool isNext READ isNext NOTIFY dataChanged)
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

    QString info() const { return exercise() ? exercise()->info : QString(); }
    bool isComplete() const { return exercise() && exercise()->isComplete; }
    bool isNext() const { return exercise() && exercise()->isNext; }

protected:
    void partAdded(const SkinPartBase &part) override;
    void onDataChange() override;
    void onMouseClick() override;
    QString accessibleRemark() const override { return info(); }

    SkinPart<FailsafeImage> imgPicture{this, "imgPicture", SkinPartBase::Required};

private:
    // Null when data() holds no exercise. The getters then give an empty text or false, and a
    // click does nothing.
    std::shared_ptr<Exercise> exercise() const { return data().value<std::shared_ptr<Exercise>>(); }
    void showPicture();
};
