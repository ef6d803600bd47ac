#pragma once

#include "ItemRenderer.h"

/// An entry of a DropdownBox.
struct DropdownChoice
{
    QVariant item;
    bool isSelected = false;
    bool operator==(const DropdownChoice &) const = default;
};

/// Base of the rows of a DropdownBox: an icon, a text, a smaller one below it, and a mark on the row that is
/// selected. A row says in showItem() what it shows.
class DropdownRenderer : public ItemRenderer
{
    Q_OBJECT
    /// The name of a symbol; empty without one.
    OBSERVABLE(QString, iconSource, IconSource, {})
    OBSERVABLE(QString, info, Info, {})
    QML_ELEMENT
    QML_UNCREATABLE("A row is a class of its own")

public:
    using ItemRenderer::ItemRenderer;

protected:
    virtual void showItem(const QVariant &item) = 0;

    void onDataChange() override;
    void onMouseClick() override { tellChange(); }
};

/// A text.
class DropdownStringRenderer : public DropdownRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DropdownRenderer::DropdownRenderer;

protected:
    void showItem(const QVariant &item) override { setLabel(item.toString()); }
};

/// An instructor's calendar for one licence class.
class DropdownInstructorClassRenderer : public DropdownRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DropdownRenderer::DropdownRenderer;

protected:
    void showItem(const QVariant &item) override;
};
