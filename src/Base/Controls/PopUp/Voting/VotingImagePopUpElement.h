#pragma once

#include "IconButton.h"
#include "MultitouchImage.h"
#include "SkinnablePopUpElement.h"

class ElementBase;

/// The picture of a vote's question as large as the screen, to zoom and drag. It stays when the question
/// goes, and closes when the next one comes.
class VotingImagePopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;
    explicit VotingImagePopUpElement(const ElementBase &element);

    QString spokenTitle() const override;
    bool isFullscreen() const override { return true; }
    PushButton *wayOut() const override { return btnBack; }

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<MultitouchImage> imgDisplay{this, "imgDisplay", SkinPartBase::Required};
    SkinPart<IconButton> btnBack{this, "btnBack", SkinPartBase::Required};

private:
    QString m_image;
};
