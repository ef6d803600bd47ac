#pragma once

#include "IconButton.h"

/// The button of a screen's second action, with a further icon that points onwards.
class ContinueButton : public IconButton
{
    Q_OBJECT
    OBSERVABLE(QString, continueIconSource, ContinueIconSource, {},
               if (continueIconMask) continueIconMask->setSource(m_continueIconSource))
    QML_ELEMENT

public:
    using IconButton::IconButton;

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<SWFSymbol> continueIconMask{this, "continueIconMask"};
};
