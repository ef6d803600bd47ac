#pragma once

#include "DocumentSmallRenderer.h"
#include "IconButton.h"

/// A document with all that can be done about it.
class DocumentRenderer : public DocumentSmallRenderer
{
    Q_OBJECT
    OBSERVABLE(bool, showIconCorrect, ShowIconCorrect, false)
    /// The row leads to the upload.
    OBSERVABLE(bool, showIconExpand, ShowIconExpand, false)
    /// The row leads to the signature.
    OBSERVABLE(bool, showIconSign, ShowIconSign, false)
    OBSERVABLE(bool, showInfoButton, ShowInfoButton, true)
    QML_ELEMENT

public:
    using DocumentSmallRenderer::DocumentSmallRenderer;

protected:
    void partAdded(const SkinPartBase &part) override;
    void onDataChange() override;
    void onMouseClick() override;

    SkinPart<TouchButton> infoButton{this, "infoButton", SkinPartBase::Required};
    SkinPart<IconButton> feedbackButton{this, "feedbackButton", SkinPartBase::Required};

private:
    void showFeedback();
    void showInfo() const;
    void onFeedbackClick();
};
