#pragma once

#include "VideoPopUpElement.h"

/// A film on the whole stage: the tour of the app, or a course's.
class IntroVideoPopupElement : public VideoPopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using VideoPopUpElement::VideoPopUpElement;

    bool isStageElement() const override { return true; }
};
