#pragma once

#include "InfoPage.h"
#include "TouchButton.h"

class Request;

/// Base of the gates that offer newer question material. Where the new material is not obligatory the student
/// may keep the old one, and is asked again when there is yet another.
class MaterialUpgradeView : public SkinnedComponent
{
    Q_OBJECT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;

    /// There is newer material than the student's.
    virtual bool isOffered() const = 0;
    virtual bool isObligatory() const = 0;
    /// Loads the new material. The way in then begins anew.
    virtual const Request *upgrade() = 0;
    /// Remembers that the student has been asked about this version.
    virtual void skip() = 0;

    SkinPart<InfoPage> infoPage{this, "infoPage", SkinPartBase::Required};
    SkinPart<TouchButton> btnUpgrade{this, "btnUpgrade", SkinPartBase::Required};
    SkinPart<TouchButton> btnCancel{this, "btnCancel"};

private:
    void onUpgrade();
    void startUpgrade();
    void onCancel();

    /// No answer came, but the service may have changed the material all the same.
    bool m_mayBeUpgraded = false;
};
