#pragma once

#include <QString>

#include <optional>

/// How the current product presents itself in the header and the menus. It changes with the product, the
/// state and the account. Pictures are named as the app's symbols; a null name stands for none. Colours are
/// 0xRRGGBB.
struct ProductLook
{
    static ProductLook current();

    QString productLogo1;
    quint32 productLogo1Fill;
    QString productLogo2;
    /// Nothing is painted without a colour.
    std::optional<quint32> productLogo2Fill;
    QString smallProductLogo;

    /// Null for a product without a name of its own.
    QString applicationLabel;
    /// Without one the label has the font colour of the theme's current area.
    std::optional<quint32> applicationLabelFontColor;
};
