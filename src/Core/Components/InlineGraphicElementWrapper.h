#pragma once

#include "FailsafeImage.h"

/// A picture that stands in a text, as the picture cache sees it: it gets its source, while the text decides
/// when it is seen. It ends with the picture, which the cache notices.
class InlineGraphicElementWrapper : public QObject, public IImageElement
{
public:
    explicit InlineGraphicElementWrapper(FailsafeImage *graphic) : QObject(graphic), m_graphic(*graphic) {}

    QVariant source() const override { return m_graphic.source(); }
    void setSource(const QVariant &source) override { m_graphic.setSource(source); }
    bool visible() const override { return true; }
    void setVisible(bool) override {}
    bool clearOnLoad() const override { return false; }

private:
    FailsafeImage &m_graphic;
};
