#pragma once

#include "DataGroup.h"
#include "FailsafeImage.h"
#include "ISimpleQuestionContainer.h"
#include "MultitouchImage.h"
#include "PushButton.h"

#include <chrono>
#include <optional>

class IQuestionContainer;
class IQuestionVariant;

/// The picture of the current question, with the way to the question's other variants. A click on it is one
/// on the picture; without a picture there is nothing to click.
class VariationBar : public PushButton
{
    Q_OBJECT
    /// The run or trainer whose current question is shown.
    OBSERVABLE(ISimpleQuestionContainer *, questions, Questions, nullptr, followQuestions())
    /// Says which of the variants is shown, where the skin has room for it.
    OBSERVABLE(bool, showVariantIndex, ShowVariantIndex, false, updateDisplay())
    /// The bar is the enlarged picture, which never offers the film.
    OBSERVABLE(bool, isFullScreen, IsFullScreen, false, invalidateSkinState())
    /// The question has a picture, but it cannot be loaded.
    OBSERVABLE(bool, hasFailed, HasFailed, false)
    /// That a question has no picture stands in a box, except in this edition.
    Q_PROPERTY(bool isNoticeBoxed READ isNoticeBoxed CONSTANT)
    QML_ELEMENT

public:
    static bool isNoticeBoxed();

    explicit VariationBar(QQuickItem *parent = nullptr);

    /// Shows the current variant anew.
    void updateDisplay();
    /// Shows the variants for a while; a tap also hides them.
    void flashOverlay(bool isTap);

signals:
    /// The picture of the question is there.
    void complete();
    /// It cannot be loaded.
    void failed();

protected:
    /// Screen readers pass over all that stands in a button.
    QAccessible::Role accessibleRole() const override { return QAccessible::Graphic; }
    QString currentSkinState() const override;
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;
    void hoverMoveEvent(QHoverEvent *event) override;
    void hoverLeaveEvent(QHoverEvent *event) override;

    SkinPart<MultitouchImage> imgQuestion{this, "imgQuestion", SkinPartBase::Required};
    /// Holds the picture.
    SkinPart<QQuickItem> grpImage{this, "grpImage", SkinPartBase::Required};
    /// Lies behind the variants and keeps taps between them from the picture.
    SkinPart<QQuickItem> variationBackground{this, "variationBackground", SkinPartBase::Required};
    SkinPart<DataGroup> variationGroup{this, "variationGroup", SkinPartBase::Required};
    /// Stands in for the picture of a question without one.
    SkinPart<FailsafeImage> imgAlternative{this, "imgAlternative"};
    SkinPart<PushButton> btnPrevious{this, "btnPrevious"};
    SkinPart<PushButton> btnNext{this, "btnNext"};
    SkinPart<QQuickItem> lblVariantIndex{this, "lblVariantIndex"};

private:
    void followQuestions();
    bool hasAlternativeImage() const;
    /// What stands in for a missing picture; empty where nothing does.
    QString alternativePicture() const;
    void updateAlternativeImage();
    /// NaN when the question has no picture.
    double pictureId(const IQuestionVariant &variant) const;
    void moveVariant(bool forward);
    void startFlash();
    void endFlash();
    Q_SLOT void checkFlash();

    IQuestionVariant *currentVariant() const;
    /// Null for the elements of trainers, which have no variants.
    IQuestionContainer *run() const;
    /// The student answers under exam rules.
    bool isExamMode() const;
    /// The student sees whether the answer is right.
    bool isFeedbackStates() const;
    bool hasVariants() const;
    bool isOverlayShown() const;
    bool isNoImageInfoShown() const;

    QMetaObject::Connection m_following;
    std::pair<const IQuestionVariant *, double> m_shown;
    /// Not valid while the variants are hidden.
    std::optional<std::chrono::milliseconds> m_flashStart;
    std::optional<std::chrono::milliseconds> m_lastSwipe;
};
