#pragma once

#include "FixedDataGroup.h"
#include "INodeData.h"
#include "ScrollGlide.h"
#include "SkinnedComponent.h"

/// Base of the screens that list what can be played, in groups that open and close.
class AidTreeView : public SkinnedComponent
{
    Q_OBJECT
    /// The service has nothing to play.
    OBSERVABLE(bool, isEmpty, IsEmpty, false)
    /// The list could not be loaded.
    OBSERVABLE(bool, hasFailed, HasFailed, false)
    QML_ANONYMOUS

public:
    using Node = std::shared_ptr<INodeData>;

protected:
    using SkinnedComponent::SkinnedComponent;

    /// All nodes below the root, each before those inside it.
    const QList<Node> &nodes() const { return m_nodes; }
    void setNodes(const QList<Node> &nodes);
    /// The list, as soon as the skin has it.
    void setGroup(FixedDataGroup *group);
    /// Shows the nodes anew that are to be seen now.
    void updateList();
    /// The service has answered.
    void onLoaded();
    void onFailed() { setHasFailed(m_nodes.isEmpty()); }

    /// Takes the nodes from what is loaded.
    virtual void updateDataProvider() = 0;

    virtual bool isListed(const INodeData &node) const = 0;
    /// The node can be played: it is no group.
    virtual bool isLeaf(const INodeData &node) const = 0;
    /// The class of a node's row.
    virtual QString getItemRendererFactory(const INodeData &node) const = 0;
    virtual void play(const Node &node) = 0;

    /// The Scroller around the list.
    SkinPart<QQuickItem> scroller{this, "scroller", SkinPartBase::Required};

private:
    void onSelectionChange(int index);
    void scrollToTop(int index);

    QPointer<FixedDataGroup> m_group;
    QList<Node> m_nodes;
    ScrollGlide m_scrolling;
};
