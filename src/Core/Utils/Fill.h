#pragma once

#include <QList>
#include <QMetaType>

/// How a surface is painted: in one colour, or in a gradient.
struct Fill
{
    Q_GADGET

public:
    /// Hatching draws thin lines over what lies below.
    enum class Type { Solid, Linear, Radial, Hatching };

    struct Entry
    {
        /// 0xRRGGBB.
        quint32 color;
        /// Where the colour stands on the way through the gradient, from 0 to 1.
        double ratio = 0;
        double alpha = 1;

        bool operator==(const Entry &) const = default;
    };

    Fill() = default;
    Fill(quint32 color, double alpha = 1) : entries{{color, 0, alpha}} {}
    Fill(Type type, double rotation, QList<Entry> entries)
        : type(type), rotation(rotation), entries(std::move(entries))
    {
    }

    bool operator==(const Fill &) const = default;

    Type type = Type::Solid;
    /// Degrees: 0 runs from left to right, 90 from top to bottom.
    double rotation = 0;
    /// A solid fill has one entry; no entry paints nothing.
    QList<Entry> entries;
};
