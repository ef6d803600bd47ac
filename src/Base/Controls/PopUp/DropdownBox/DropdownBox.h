#pragma once

#include <functional>

#include "AlertPopUpElement.h"
#include "DataGroup.h"
#include "IconButton.h"

/// Lets the student pick one entry of a list, which closes the box:
///
///     showPopUp(u"DropdownBox"_s, {{"title", ...}, {"items", records}, {"selectedItem", current},
///                                  {"itemRenderer", "DropdownStringRenderer"}, {"select", callback}});
class DropdownBox : public AlertPopUpElement
{
    Q_OBJECT
    Q_PROPERTY(QString title READ title WRITE setTitle NOTIFY titleChanged)
    OBSERVABLE(QVariantList, items, Items, {}, showItems())
    /// The class of the rows, below DropdownRenderer.
    OBSERVABLE(QString, itemRenderer, ItemRenderer, QStringLiteral("DropdownStringRenderer"), showItems())
    OBSERVABLE(QVariant, selectedItem, SelectedItem, {}, showItems())
    /// Gets the entry, once. It is not called for the one that is selected already.
    Q_PROPERTY(DropdownBox::Select select READ select WRITE setSelect)
    QML_ELEMENT

public:
    using Select = std::function<void(const QVariant &item)>;

    using AlertPopUpElement::AlertPopUpElement;

    Select select() const { return m_select; }
    void setSelect(const Select &select) { m_select = select; }

    QString title() const override { return m_title; }
    void setTitle(const QString &title);
    QString icon() const override { return QStringLiteral("iconSettings"); }
    bool isAlert() const override { return !isFullscreen(); }
    bool isFullscreen() const override;
    // Its list scrolls below the title.
    Qt::ScrollBarPolicy verticalScrollPolicy() const override { return Qt::ScrollBarAlwaysOff; }
    PushButton *wayOut() const override { return btnBack; }

signals:
    void titleChanged();

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<DataGroup> dropdownDataGroupList{this, "dropdownDataGroupList", SkinPartBase::Required};
    SkinPart<IconButton> btnBack{this, "btnBack"};

private:
    void showItems();
    void onChosen(int index);

    QString m_title;
    Select m_select;
};
