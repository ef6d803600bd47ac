/*
 * A row that stores its texts but asks the grid for bold type and column widths at each read. All
 * three properties share the refreshed signal, so one emit makes bindings read them anew.
 */
#pragma once

#include <QPointer>

#include "DataGrid.h"
#include "ItemRenderer.h"

/// A record in a data grid, with a text in each column.
class DataGridRow : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QStringList texts READ texts NOTIFY refreshed)
    /// The record stands out, since it is new.
    Q_PROPERTY(bool bold READ isBold NOTIFY refreshed)
    Q_PROPERTY(QList<double> columnWidths READ columnWidths NOTIFY refreshed)
    QML_ELEMENT

public:
    explicit DataGridRow(QQuickItem *parent = nullptr);

    const QStringList &texts() const { return m_texts; }
    bool isBold() const { return m_grid && m_grid->isBold(data()); }
    QList<double> columnWidths() const { return m_grid ? m_grid->columnWidths() : QList<double>(); }

signals:
    void refreshed();

protected:
    void onDataChange() override { refresh(); }
    void onMouseClick() override { tellChange(); }
    QString accessibleText() const override { return m_texts.join(u", "); }
    QString accessibleRemark() const override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;

private:
    void refresh();
    void showSelection();

    // Turns null by itself when the grid is deleted; isBold then gives false and columnWidths an
    // empty list.
    QPointer<DataGrid> m_grid;
    QStringList m_texts;
};
