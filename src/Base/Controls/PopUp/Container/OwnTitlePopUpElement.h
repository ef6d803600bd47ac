#pragma once

#include "IconButton.h"
#include "SkinnablePopUpElement.h"

/// A pop-up that brings its own title bar: a box on tablets, the whole screen on phones.
class OwnTitlePopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("What such a pop-up shows is a class of its own")

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;

    bool isStandalone() const override;
    bool isFullscreen() const override { return !isStandalone(); }
    PushButton *wayOut() const override { return closeButton; }

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<IconButton> closeButton{this, "closeButton", SkinPartBase::Required};
};
