/*
 * Turns a flat list of tree nodes into the rows that are to be seen, and reacts when one is
 * chosen. setNodes and setGroup may come in either order: both end in updateList, which waits for
 * the group. A chosen leaf is played; a group that is now open is brought into sight.
 */
#include "AidTreeView.h"

using namespace Qt::StringLiterals;

void AidTreeView::setNodes(const QList<Node> &nodes)
{
    m_nodes = nodes;
    updateList();
}

void AidTreeView::setGroup(FixedDataGroup *group)
{
    m_group = group;
    group->setItemRendererFunction(
        [this](const QVariant &item) { return getItemRendererFactory(*item.value<Node>()); });
    connect(group, &DataGroup::bubbling, this, [this](const BubblingEvent *event) {
        if (event->type == "change"_L1)
            onSelectionChange(event->data.value<IndexChange>().newIndex);
    });
    updateList();
}

void AidTreeView::updateList()
{
    if (!m_group)
        return;
    QList<Node> listed;
    std::ranges::copy_if(m_nodes, std::back_inserter(listed),
                         [this](const Node &node) { return isListed(*node); });
    m_group->setDataProvider(DataGroup::items<INodeData>(listed));
}

void AidTreeView::onLoaded()
{
    updateDataProvider();
    setHasFailed(false);
    setIsEmpty(m_nodes.isEmpty());
}

void AidTreeView::onSelectionChange(int index)
{
    // An index outside the list, such as -1, gives an empty QVariant and so a null node.
    const Node node = m_group->dataProvider().value(index).value<Node>();
    if (!node)
        return;
    const bool leaf = isLeaf(*node);
    if (leaf)
        play(node);
    updateList();
    // The row is looked up anew, for updateList may have changed what stands above it.
    if (!leaf && node->selected())
        scrollToTop(int(m_group->dataProvider().indexOf(QVariant::fromValue(node))));
}

/// Glides there, so that what has opened below the row is in sight.
void AidTreeView::scrollToTop(int index)
{
    m_scrolling.stop();
    // The goal is measured by really scrolling there. With contentY at 300 and the row at 500, the
    // list is put back to 300 and glides to 500.
    const QVariant from = scroller->property("contentY");
    // Coming from below, a row stops at the upper edge.
    m_group->scrollTo(int(m_group->dataProvider().size()) - 1);
    m_group->scrollTo(index);
    const QVariant to = scroller->property("contentY");
    if (from == to)
        return;
    scroller->setProperty("contentY", from);
    m_scrolling.start(scroller, "contentY", from, to);
}

#include "moc_AidTreeView.cpp"
