#include "RubbedPicture.h"

#include <QQuickWindow>
#include <QSGImageNode>

RubbedPicture::RubbedPicture(QQuickItem *parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
}

void RubbedPicture::show(const QImage &image)
{
    m_image = image;
    m_isNew = true;
    update();
}

QSGNode *RubbedPicture::updatePaintNode(QSGNode *oldNode, UpdatePaintNodeData *)
{
    auto *node = static_cast<QSGImageNode *>(oldNode);
    if (m_image.isNull()) {
        delete node;
        return nullptr;
    }
    if (!node) {
        node = window()->createImageNode();
        node->setOwnsTexture(true);
        node->setFiltering(QSGTexture::Linear);
        m_isNew = true;
    }
    if (std::exchange(m_isNew, false))
        node->setTexture(window()->createTextureFromImage(m_image));
    node->setRect(boundingRect());
    return node;
}

#include "moc_RubbedPicture.cpp"
