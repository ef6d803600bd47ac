#pragma once

#include "AlertPopUpElement.h"

/// Says how many pictures have arrived of those that a practice waits for. To close it is to give up waiting.
class ImageCacheStatusPopUpElement : public AlertPopUpElement
{
    Q_OBJECT
    OBSERVABLE(QString, text, Text, {}, showText())
    QML_ELEMENT

public:
    using AlertPopUpElement::AlertPopUpElement;

    QString spokenTitle() const override;
    bool showCloseButton() const override { return true; }
    bool allowCloseOnOutsideClick() const override { return false; }
    bool close() override;

signals:
    void closed();

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<QQuickItem> labelDisplay{this, "labelDisplay", SkinPartBase::Required};

private:
    void showText();
};
