#pragma once

#include <QQmlListProperty>

#include <functional>

#include "DataGridColumn.h"
#include "DataGroup.h"
#include "SkinnedComponent.h"

/// Shows records as rows with a text in each column. One row can be selected.
class DataGrid : public SkinnedComponent
{
    Q_OBJECT
    Q_PROPERTY(QQmlListProperty<DataGridColumn> columns READ columns CONSTANT)
    Q_PROPERTY(QStringList headerTexts READ headerTexts NOTIFY refreshed)
    Q_PROPERTY(QList<double> columnWidths READ columnWidths NOTIFY refreshed)
    Q_PROPERTY(QVariantList dataProvider READ dataProvider WRITE setDataProvider NOTIFY dataProviderChanged)
    /// -1 while nothing is selected.
    Q_PROPERTY(int selectedIndex READ selectedIndex WRITE setSelectedIndex NOTIFY selectedIndexChanged)
    Q_CLASSINFO("DefaultProperty", "columns")
    QML_ELEMENT

public:
    explicit DataGrid(QQuickItem *parent = nullptr);

    QQmlListProperty<DataGridColumn> columns();
    QStringList headerTexts() const;
    QList<double> columnWidths() const;

    const QVariantList &dataProvider() const { return m_dataProvider; }
    /// The same records once more show what has changed in them. The selected one stays so if it is there.
    void setDataProvider(const QVariantList &items);

    /// Gives the text of a record in a column.
    using TextFunction = std::function<QString(const QVariant &item, const QString &dataField)>;
    void setTextFunction(const TextFunction &function);
    /// Tells which records stand out in bold type.
    using BoldFunction = std::function<bool(const QVariant &item)>;
    void setBoldFunction(const BoldFunction &function);

    QStringList texts(const QVariant &item) const;
    bool isBold(const QVariant &item) const { return m_boldFunction && m_boldFunction(item); }

    int selectedIndex() const { return m_selectedIndex; }
    void setSelectedIndex(int index);
    QVariant selectedItem() const { return m_dataProvider.value(m_selectedIndex); }
    void setSelectedItem(const QVariant &item) { setSelectedIndex(int(m_dataProvider.indexOf(item))); }

signals:
    void dataProviderChanged();
    void selectedIndexChanged();
    /// The student has selected another row.
    void selectionChange();
    /// All rows shall show their records anew.
    void refreshed();

protected:
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;
    void componentComplete() override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;

    SkinPart<DataGroup> grid{this, "grid", SkinPartBase::Required};

private:
    QList<DataGridColumn *> shownColumns() const;
    void onRowEvent(BubblingEvent *event);

    QList<DataGridColumn *> m_columns;
    QVariantList m_dataProvider;
    TextFunction m_textFunction;
    BoldFunction m_boldFunction;
    int m_selectedIndex = -1;
};
