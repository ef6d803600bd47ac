/*
 * Searches the parents for the data grid that the row stands in, then takes its texts and selected
 * state from there. Later the signals of the grid and the row's own data and index changes keep
 * both up to date.
 */
#include "DataGridRow.h"

#include "GetText.h"

DataGridRow::DataGridRow(QQuickItem *parent) : ItemRenderer(parent)
{
    connect(this, &DataGridRow::itemIndexChanged, this, &DataGridRow::showSelection);
}

void DataGridRow::itemChange(ItemChange change, const ItemChangeData &value)
{
    ItemRenderer::itemChange(change, value);
    // Who leaves a list may do so because the grid is being deleted, and must not ask it any more.
    if (change != ItemParentHasChanged || !value.item || m_grid)
        return;
    // If no grid is found, m_grid stays null and the next change of parent searches again.
    for (QQuickItem *item = parentItem(); item && !m_grid; item = item->parentItem())
        m_grid = qobject_cast<DataGrid *>(item);
    if (!m_grid)
        return;
    connect(m_grid, &DataGrid::refreshed, this, &DataGridRow::refresh);
    connect(m_grid, &DataGrid::selectedIndexChanged, this, &DataGridRow::showSelection);
    refresh();
}

void DataGridRow::refresh()
{
    m_texts = m_grid && data().isValid() ? m_grid->texts(data()) : QStringList();
    updateAccessible();
    emit refreshed();
}

QString DataGridRow::accessibleRemark() const
{
    return isBold() ? getText(QStringLiteral("Documents.New")) : QString();
}

void DataGridRow::showSelection()
{
    // An index of -1 must not match a grid without a selection, whose index is -1 too.
    setSelected(m_grid && itemIndex() >= 0 && itemIndex() == m_grid->selectedIndex());
}

#include "moc_DataGridRow.cpp"
