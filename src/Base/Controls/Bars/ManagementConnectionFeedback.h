#pragma once

#include "IconButton.h"

/// Tells on the start screen that the driving school's data could not be fetched, and fetches them again.
class ManagementConnectionFeedback : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    /// The message may come with markup.
    SkinPart<QQuickItem> rtError{this, "rtError", SkinPartBase::Required};
    SkinPart<IconButton> reloadTallyButton{this, "reloadTallyButton", SkinPartBase::Required};

private:
    void showText();
    static void reload();
};
