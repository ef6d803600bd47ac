#pragma once

#include <QPointer>

#include <functional>

#include "DataGroup.h"
#include "PushButton.h"

/// A field that opens a list of choices. A finger may begin to scroll the list on any entry; only a tap
/// chooses one.
class TouchableDropDownList : public SkinnedComponent
{
    Q_OBJECT
    /// The choices: texts, or records with a label function.
    Q_PROPERTY(QVariantList dataProvider READ dataProvider WRITE setDataProvider NOTIFY dataProviderChanged)
    /// Not valid while nothing is chosen.
    Q_PROPERTY(QVariant selectedItem READ selectedItem WRITE setSelectedItem NOTIFY selectionChanged)
    /// -1 while nothing is chosen.
    Q_PROPERTY(int selectedIndex READ selectedIndex WRITE setSelectedIndex NOTIFY selectionChanged)
    Q_PROPERTY(QString selectedLabel READ selectedLabel NOTIFY selectionChanged)
    Q_PROPERTY(
        bool isTouchableDropDownOpen READ isTouchableDropDownOpen NOTIFY isTouchableDropDownOpenChanged)
    QML_ELEMENT

public:
    explicit TouchableDropDownList(QQuickItem *parent = nullptr);

    const QVariantList &dataProvider() const { return m_dataProvider; }
    /// What was chosen stays chosen if it is among the new choices.
    void setDataProvider(const QVariantList &items);

    /// Gives the text that a record is shown with.
    using LabelFunction = std::function<QString(const QVariant &item)>;
    void setLabelFunction(const LabelFunction &function);

    QVariant selectedItem() const { return m_dataProvider.value(m_selectedIndex); }
    void setSelectedItem(const QVariant &item) { setSelectedIndex(int(m_dataProvider.indexOf(item))); }
    int selectedIndex() const { return m_selectedIndex; }
    void setSelectedIndex(int index);
    QString selectedLabel() const;

    bool isTouchableDropDownOpen() const { return m_isOpen; }
    Q_INVOKABLE void openDropDown();
    Q_INVOKABLE void closeDropDown();

signals:
    void dataProviderChanged();
    void selectionChanged();
    void isTouchableDropDownOpenChanged();
    /// The student has chosen another entry.
    void change();

protected:
    void partAdded(const SkinPartBase &part) override;
    QString currentSkinState() const override;
    void componentComplete() override;
    void enterScreen() override;
    void leaveScreen() override { closeDropDown(); }
    void itemChange(ItemChange change, const ItemChangeData &value) override;

    SkinPart<PushButton> openButton{this, "openButton", SkinPartBase::Required};
    SkinPart<QQuickItem> labelDisplay{this, "labelDisplay"};
    /// There while the list is open.
    SkinPart<DataGroup> dataGroup{this, "dataGroup"};

private:
    QString label(const QVariant &item) const;
    void showSelection();
    void onListEvent(BubblingEvent *event);
    /// Something beside the list has the focus now.
    void onFocusMoved();
    bool hasFocusInList() const;

    QVariantList m_dataProvider;
    LabelFunction m_labelFunction;
    int m_selectedIndex = -1;
    bool m_isOpen = false;
    bool m_openedByKeyboard = false;
};
