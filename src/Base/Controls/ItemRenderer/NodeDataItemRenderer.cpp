/*
 * Keeps no selection in the row: it is read from and written to the node, so a row made anew for
 * the same node shows it unchanged. A tap changes the node first, then the row's look, and then
 * tells the list.
 */
#include "NodeDataItemRenderer.h"

#include "Texts.h"

using namespace Qt::StringLiterals;

INodeData *NodeDataItemRenderer::nodeData() const
{
    return data().value<std::shared_ptr<INodeData>>().get();
}

bool NodeDataItemRenderer::selected() const
{
    const INodeData *node = nodeData();
    return node && node->selected();
}

void NodeDataItemRenderer::setSelected(bool selected)
{
    INodeData *node = nodeData();
    // Without this, setting the same value again would tell the list of a change that did not
    // happen.
    if (!node || node->selected() == selected)
        return;
    node->setSelected(selected);
    invalidateSkinState();
    updateAccessible();
    emit selectedChanged();
    // Comes last, because a screen that handles the change reads the node's new selection.
    tellChange();
}

double NodeDataItemRenderer::iconLeft() const
{
    constexpr int Margin = 8;
    constexpr int Indentation = 36;
    const INodeData *node = nodeData();
    // Level 2 gives 8 + 2 * 36 = 80; a negative level or a missing node stays at 8.
    return Margin + Indentation * std::max(0, node ? node->level() : 0);
}

void NodeDataItemRenderer::updateText()
{
    if (const INodeData *node = nodeData())
        setLabel(node->text());
}

void NodeDataItemRenderer::enterScreen()
{
    ItemRenderer::enterScreen();
    subscribe(&Texts::instance(), &Texts::changed, this, &NodeDataItemRenderer::updateText);
    updateText();
}

QString NodeDataItemRenderer::currentSkinState() const
{
    const QString state = ItemRenderer::currentSkinState();
    // A state that ends in AndSelected already shows the selection, and a skin without a down
    // state has nothing to show it with.
    if (!selected() || state.endsWith("AndSelected"_L1) || !skin()->hasState(u"down"_s))
        return state;
    return u"down"_s;
}

#include "moc_NodeDataItemRenderer.cpp"
