#pragma once

#include "IImageElement.h"

/// A picture that stands in a text, as the picture cache sees it: it gets its source, while the text decides
/// when it is seen.
class InlineGraphicElementWrapper : public IImageElement
{
public:
    explicit InlineGraphicElementWrapper(IImageElement &graphic) : m_graphic(graphic) {}

    QVariant source() const override { return m_graphic.source(); }
    void setSource(const QVariant &source) override { m_graphic.setSource(source); }
    bool visible() const override { return true; }
    void setVisible(bool) override {}
    bool clearOnLoad() const override { return false; }

private:
    IImageElement &m_graphic;
};
