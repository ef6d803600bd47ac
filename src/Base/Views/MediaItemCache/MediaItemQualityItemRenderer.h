#pragma once

#include "TouchButton.h"

class MediaCacheQuality;

/// One quality of a media type. A tap chooses it; its button deletes what the device has of it. It bubbles
/// "select" and "change" then.
class MediaItemQualityItemRenderer : public TouchButton
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit MediaItemQualityItemRenderer(const std::shared_ptr<MediaCacheQuality> &quality = {});

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void onMouseClick() override;
    QAccessible::Role accessibleRole() const override { return QAccessible::RadioButton; }
    void describe(QObject &accessible) const override;

    SkinPart<QQuickItem> lblSize{this, "lblSize", SkinPartBase::Required};
    SkinPart<TouchButton> btnDelete{this, "btnDelete", SkinPartBase::Required};

private:
    void updateDisplay();
    void askToDelete();
    void deleteFiles();

    std::shared_ptr<MediaCacheQuality> m_quality;
};
