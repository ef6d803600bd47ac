#pragma once

#include "ItemRenderer.h"
#include "TouchButton.h"

class MediaCacheQuality;

/// One quality of a media type. A tap chooses it; its button deletes what the device has of it. It bubbles
/// "select" and "change" then.
class MediaItemQualityItemRenderer : public ItemRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using ItemRenderer::ItemRenderer;

    bool selected() const override;

protected:
    void onDataChange() override;
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void onMouseClick() override;
    QAccessible::Role accessibleRole() const override { return QAccessible::RadioButton; }
    void describe(QObject &accessible) const override;

    SkinPart<QQuickItem> lblSize{this, "lblSize", SkinPartBase::Required};
    SkinPart<TouchButton> btnDelete{this, "btnDelete", SkinPartBase::Required};

private:
    /// Null while the row has none.
    std::shared_ptr<MediaCacheQuality> quality() const;
    void updateDisplay();
    void askToDelete();
    void deleteFiles(const MediaCacheQuality &quality);

    QMetaObject::Connection m_selection;
};
