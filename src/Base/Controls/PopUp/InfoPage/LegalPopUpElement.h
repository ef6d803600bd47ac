#pragma once

#include "LegalPage.h"
#include "OwnTitlePopUpElement.h"

/// The imprint, the terms and the privacy policy, one at a time.
class LegalPopUpElement : public OwnTitlePopUpElement
{
    Q_OBJECT
    QML_ELEMENT

public:
    using OwnTitlePopUpElement::OwnTitlePopUpElement;

    QString spokenTitle() const override;

protected:
    void partAdded(const SkinPartBase &part) override;
    void leaveScreen() override;

    SkinPart<LegalPage> infoPageDisplay{this, "infoPageDisplay", SkinPartBase::Required};
    SkinPart<TouchButton> btnImprint{this, "btnImprint", SkinPartBase::Required};
    SkinPart<TouchButton> btnAGB{this, "btnAGB", SkinPartBase::Required};
    SkinPart<TouchButton> btnDatenschutz{this, "btnDatenschutz", SkinPartBase::Required};

private:
    void showPage(const QString &key);
};
