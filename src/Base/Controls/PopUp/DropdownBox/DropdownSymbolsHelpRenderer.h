#pragma once

#include "DropdownRenderer.h"

/// A picture of the app with its name, for developers.
class DropdownSymbolsHelpRenderer : public DropdownRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DropdownRenderer::DropdownRenderer;

protected:
    void showItem(const QVariant &item) override
    {
        setIconSource(item.toString());
        setLabel(item.toString());
    }
};
