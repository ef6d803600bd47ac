#pragma once

#include "SkinnedComponent.h"

class MediaCacheType;

/// One type of media with its qualities, of which the student chooses one.
class MediaItemTypeItemRenderer : public SkinnedComponent
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit MediaItemTypeItemRenderer(const std::shared_ptr<MediaCacheType> &type = {}) : m_type(type) {}

    /// Puts a row into a group and keeps it as wide as that.
    static void addRow(QQuickItem *group, QQuickItem *row);

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<QQuickItem> dgQualities{this, "dgQualities", SkinPartBase::Required};

private:
    std::shared_ptr<MediaCacheType> m_type;
};
