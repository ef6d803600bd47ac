#pragma once

#include "DataGroup.h"
#include "SkinnedComponent.h"

/// The news for professional drivers, of the kinds that the student wants to see.
class NewsView : public SkinnedComponent
{
    Q_OBJECT
    /// There may be news, but they could not be loaded.
    OBSERVABLE(bool, hasFailed, HasFailed, false)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    /// Reads the list anew.
    void newsFilterCheck();
    void showFailure();

    SkinPart<QQuickItem> menuScroller{this, "menuScroller", SkinPartBase::Required};
    SkinPart<DataGroup> menuGroup{this, "menuGroup", SkinPartBase::Required};
};
