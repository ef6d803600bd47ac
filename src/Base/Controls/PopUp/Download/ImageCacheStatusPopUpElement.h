#pragma once

#include "AlertPopUpElement.h"

/// Says how many pictures have arrived of those that a practice waits for.
class ImageCacheStatusPopUpElement : public AlertPopUpElement
{
    Q_OBJECT
    OBSERVABLE(QString, text, Text, {}, showText())
    QML_ELEMENT

public:
    using AlertPopUpElement::AlertPopUpElement;

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<QQuickItem> labelDisplay{this, "labelDisplay", SkinPartBase::Required};

private:
    void showText();
};
