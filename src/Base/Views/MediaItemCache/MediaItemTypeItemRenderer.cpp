#include "MediaItemTypeItemRenderer.h"

#include "MediaCacheType.h"
#include "MediaItemQualityItemRenderer.h"

void MediaItemTypeItemRenderer::addRow(QQuickItem *group, QQuickItem *row)
{
    row->setParent(group);
    const auto fit = [group, row] { row->setWidth(group->width()); };
    connect(group, &QQuickItem::widthChanged, row, fit);
    fit();
    row->setParentItem(group);
}

void MediaItemTypeItemRenderer::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part == dgQualities && m_type) {
        for (const auto &quality : m_type->qualityList())
            addRow(dgQualities, new MediaItemQualityItemRenderer(quality));
    }
}

#include "moc_MediaItemTypeItemRenderer.cpp"
