#pragma once

#include <QVariant>

/// A picture on the screen, as the picture cache sees it: it fills in what has arrived.
class IImageElement
{
public:
    virtual ~IImageElement() = default;

    /// The name of a symbol, a file or its address, or the bytes of a picture.
    virtual QVariant source() const = 0;
    virtual void setSource(const QVariant &source) = 0;

    virtual bool visible() const = 0;
    virtual void setVisible(bool visible) = 0;

    /// Whether the old picture must not be seen while a new one is on its way.
    virtual bool clearOnLoad() const = 0;
};
