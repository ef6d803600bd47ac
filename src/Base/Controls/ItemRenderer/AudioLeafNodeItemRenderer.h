#pragma once

#include "NodeDataItemRenderer.h"

/// A recording of the audio book with its length; selected, it plays.
class AudioLeafNodeItemRenderer : public NodeDataItemRenderer
{
    Q_OBJECT
    /// Nothing turns a recording off but another one.
    Q_PROPERTY(bool isPlaying READ selected NOTIFY selectedChanged)
    QML_ELEMENT

public:
    using NodeDataItemRenderer::NodeDataItemRenderer;

protected:
    void partAdded(const SkinPartBase &part) override;
    void updateText() override;
    void onDataChange() override;
    void onMouseClick() override;

    SkinPart<QQuickItem> labelDuration{this, "labelDuration", SkinPartBase::Required};
};
