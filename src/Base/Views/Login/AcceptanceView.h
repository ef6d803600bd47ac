#pragma once

#include "InfoPage.h"
#include "TouchButton.h"

/// Base of the gates on the way in that ask a student to accept something.
class AcceptanceView : public SkinnedComponent
{
    Q_OBJECT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;

    /// Records the student's consent.
    virtual void accept() = 0;
    /// The setting that keeps it.
    virtual QString consentKey() const = 0;
    /// The key of what a student is told who has not ticked the box.
    virtual QString retryKey() const = 0;

    SkinPart<TouchButton> chkAccept{this, "chkAccept", SkinPartBase::Required};
    SkinPart<TouchButton> btnAccept{this, "btnAccept", SkinPartBase::Required};
    /// For who does not agree, or has come with the wrong choice: it ends the session.
    SkinPart<TouchButton> btnBack{this, "btnBack", SkinPartBase::Required};
    /// What is accepted.
    SkinPart<InfoPage> infoPage{this, "infoPage", SkinPartBase::Required};

private:
    void onAccept();
};
