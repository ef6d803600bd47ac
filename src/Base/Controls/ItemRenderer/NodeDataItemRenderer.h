#pragma once

#include "INodeData.h"
#include "ItemRenderer.h"

#include <memory>

/// Base of the rows of a tree that is shown as a list. A tap turns its node's selection round and tells the
/// list; what that means, an open branch or a choice, is up to the screen.
class NodeDataItemRenderer : public ItemRenderer
{
    Q_OBJECT
    /// How far the row's icon stands from the edge.
    Q_PROPERTY(double iconLeft READ iconLeft NOTIFY dataChanged)
    QML_ELEMENT
    QML_UNCREATABLE("A row is a class of its own")

public:
    using ItemRenderer::ItemRenderer;

    /// Nodes as the items of a list.
    template <typename Nodes>
    static QVariantList items(const Nodes &nodes)
    {
        QVariantList result;
        for (const std::shared_ptr<INodeData> node : nodes)
            result += QVariant::fromValue(node);
        return result;
    }

    /// Null when the row's item is no node.
    INodeData *nodeData() const;

    bool selected() const override;
    void setSelected(bool selected) override;

    double iconLeft() const;

protected:
    /// Writes the row's texts: for another node, and in another language.
    virtual void updateText();

    void onDataChange() override { updateText(); }
    void onMouseClick() override { setSelected(!selected()); }
    void enterScreen() override;
    /// Without a look of its own for selected nodes, a row shows them as pressed.
    QString currentSkinState() const override;
};
