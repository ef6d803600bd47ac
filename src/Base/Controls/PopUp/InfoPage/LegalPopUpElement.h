#pragma once

#include "IconButton.h"
#include "LegalPage.h"

/// The imprint, the terms and the privacy policy, one at a time.
class LegalPopUpElement : public SkinnablePopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnablePopUpElement::SkinnablePopUpElement;

    bool isStandalone() const override;
    bool isFullscreen() const override { return !isStandalone(); }

protected:
    void partAdded(const SkinPartBase &part) override;
    void leaveScreen() override;

    SkinPart<LegalPage> infoPageDisplay{this, "infoPageDisplay", SkinPartBase::Required};
    SkinPart<TouchButton> btnImprint{this, "btnImprint", SkinPartBase::Required};
    SkinPart<TouchButton> btnAGB{this, "btnAGB", SkinPartBase::Required};
    SkinPart<TouchButton> btnDatenschutz{this, "btnDatenschutz", SkinPartBase::Required};
    SkinPart<IconButton> closeButton{this, "closeButton", SkinPartBase::Required};

private:
    void showPage(const QString &key);
};
