#pragma once

#include "SkinnablePopUpElement.h"
#include "TouchButton.h"

/// The choice of a topic for the flash cards on phones. Each tap counts at once; Cancel takes it back.
class FlashCardFilterPopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit FlashCardFilterPopUpElement(QQuickItem *parent = nullptr);

    QString title() const override;
    bool isFullscreen() const override { return true; }
    PushButton *wayOut() const override { return btnAbort; }

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    SkinPart<QQuickItem> titleDisplay{this, "titleDisplay"};
    SkinPart<TouchButton> btnAccept{this, "btnAccept", SkinPartBase::Required};
    SkinPart<TouchButton> btnAbort{this, "btnAbort", SkinPartBase::Required};

private:
    void onAccept();
    void onAbort();
    void updateTitle();

    int m_productId;
    /// The topic that was chosen before; NaN for none.
    double m_previousTopicId = qQNaN();
};
