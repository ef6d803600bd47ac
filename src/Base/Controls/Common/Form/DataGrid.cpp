/*
 * Keeps the records, the columns and the selected index, and hands the records to the grid part.
 * Changes to columns, functions, records or width emit refreshed, on which texts and widths are to
 * be read anew. A change event that bubbles up from a row becomes the selection, and
 * selectionChange is emitted on that path alone, not when code sets the index.
 */
#include "DataGrid.h"

using namespace Qt::StringLiterals;

DataGrid::DataGrid(QQuickItem *parent) : SkinnedComponent(parent) {}

QQmlListProperty<DataGridColumn> DataGrid::columns()
{
    return {this, &m_columns};
}

QList<DataGridColumn *> DataGrid::shownColumns() const
{
    QList<DataGridColumn *> columns = m_columns;
    columns.removeIf([](const DataGridColumn *column) { return !column->shown(); });
    return columns;
}

QStringList DataGrid::headerTexts() const
{
    QStringList texts;
    for (const DataGridColumn *column : shownColumns())
        texts += column->headerText();
    return texts;
}

QList<double> DataGrid::columnWidths() const
{
    double rest = width();
    for (const DataGridColumn *column : shownColumns())
        rest -= column->width();
    // Columns that are not shown count neither here nor in the rest. A width of 600 with columns
    // of 200, 0 and 0 leaves 400, so each of the last two gets 200.
    const auto sharing = std::ranges::count(shownColumns(), 0, &DataGridColumn::width);
    QList<double> widths;
    for (const DataGridColumn *column : shownColumns())
        widths += column->width() > 0 ? column->width() : std::max(0.0, rest / double(sharing));
    return widths;
}

void DataGrid::setDataProvider(const QVariantList &items)
{
    // Taken before the records are replaced, since selectedItem looks the index up in
    // m_dataProvider.
    const QVariant selected = selectedItem();
    m_dataProvider = items;
    if (grid)
        grid->setDataProvider(items);
    // The selected record is sought by equality: if it has moved from row 2 to row 0, the index
    // becomes 0, and if it is gone, -1. Before completion, an index that has no record yet is left
    // alone.
    if (selected.isValid() || isComponentComplete())
        setSelectedIndex(selected.isValid() ? int(items.indexOf(selected)) : -1);
    emit dataProviderChanged();
    emit refreshed();
}

void DataGrid::setTextFunction(const TextFunction &function)
{
    m_textFunction = function;
    emit refreshed();
}

void DataGrid::setBoldFunction(const BoldFunction &function)
{
    m_boldFunction = function;
    emit refreshed();
}

QStringList DataGrid::texts(const QVariant &item) const
{
    QStringList texts;
    for (const DataGridColumn *column : shownColumns())
        texts += m_textFunction ? m_textFunction(item, column->dataField())
                                : item.toMap()[column->dataField()].toString();
    return texts;
}

void DataGrid::setSelectedIndex(int index)
{
    // Until the component is complete, its items may still be to come.
    if (isComponentComplete() && (index < 0 || index >= m_dataProvider.size()))
        index = -1;
    if (m_selectedIndex == index)
        return;
    m_selectedIndex = index;
    emit selectedIndexChanged();
}

void DataGrid::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    if (part != grid)
        return;
    connect(grid, &DataGroup::bubbling, this, &DataGrid::onRowEvent);
    // Records that were set before the skin had its grid reach it here.
    grid->setDataProvider(m_dataProvider);
}

void DataGrid::onRowEvent(BubblingEvent *event)
{
    if (event->type != "change"_L1)
        return;
    event->consumed = true;
    const int index = event->data.value<IndexChange>().newIndex;
    if (index == m_selectedIndex)
        return;
    setSelectedIndex(index);
    emit selectionChange();
}

QString DataGrid::currentSkinState() const
{
    return isEnabled() ? u"normal"_s : u"disabled"_s;
}

void DataGrid::componentComplete()
{
    for (const DataGridColumn *column : std::as_const(m_columns))
        connect(column, &DataGridColumn::changed, this, &DataGrid::refreshed);
    SkinnedComponent::componentComplete();
    // Now an index out of range becomes -1, which setSelectedIndex has let pass until here.
    setSelectedIndex(m_selectedIndex);
}

void DataGrid::geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry)
{
    SkinnedComponent::geometryChange(newGeometry, oldGeometry);
    // A change of height alone leaves the column widths as they are.
    if (newGeometry.width() != oldGeometry.width())
        emit refreshed();
}

#include "moc_DataGrid.cpp"
