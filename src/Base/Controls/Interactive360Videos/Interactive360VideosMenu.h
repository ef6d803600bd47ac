#pragma once

#include "DataGroup.h"
#include "SkinnedComponent.h"

/// The account's videos to look round in.
class Interactive360VideosMenu : public SkinnedComponent
{
    Q_OBJECT
    /// The account has none.
    OBSERVABLE(bool, isEmpty, IsEmpty, false)
    OBSERVABLE(bool, hasFailed, HasFailed, false)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    /// The next menu begins at its top.
    static void resetScrollPosition();

protected:
    void enterScreen() override;
    void leaveScreen() override;

    SkinPart<DataGroup> dg360Videos{this, "dg360Videos", SkinPartBase::Required};

private:
    void load();
    void updateList();
};
