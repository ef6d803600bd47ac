#pragma once

#include <QPointF>
#include <QVariantList>

#include "FailsafeImage.h"
#include "PracticalModule.h"
#include "SkinnedComponent.h"

/// A picture in which the student finds the hazards.
class PracticalModuleView : public SkinnedComponent
{
    Q_OBJECT
    /// What is hidden in the picture, the found ones first. Each has a number, text, isFound and isShown, and
    /// x, y and radius in per cent of the picture.
    Q_PROPERTY(QVariantList places READ places NOTIFY changed)
    Q_PROPERTY(int countFound READ countFound NOTIFY changed)
    Q_PROPERTY(bool isRevealed READ isRevealed NOTIFY changed)
    Q_PROPERTY(bool hasPrevious READ hasPrevious NOTIFY changed)
    Q_PROPERTY(bool hasNext READ hasNext NOTIFY changed)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    QVariantList places() const;
    int countFound() const { return m_module.countFound(); }
    bool isRevealed() const { return m_module.isRevealed(); }
    bool hasPrevious() const { return !neighbour(-1).isNull(); }
    bool hasNext() const { return !neighbour(1).isNull(); }

    /// The student taps the picture, at a point in per cent. False for a place without a hazard.
    Q_INVOKABLE bool tap(const QPointF &point);
    /// Shows what is still hidden, and judges what was found.
    Q_INVOKABLE void reveal();
    Q_INVOKABLE void restart();
    /// Goes on to the next module, or with -1 to the one before.
    Q_INVOKABLE void move(int distance);
    Q_INVOKABLE void leave();

signals:
    void changed();

protected:
    void enterScreen() override;
    void partAdded(const SkinPartBase &part) override;

    SkinPart<FailsafeImage> imgPicture{this, "imgPicture", SkinPartBase::Required};

private:
    void showModule();
    void showPicture();
    void onRevealed(bool isRevealed);
    void sayCount();
    QString neighbour(int distance) const;

    PracticalModule m_module{{}, nullptr};
    bool m_isMoving = false;
};
