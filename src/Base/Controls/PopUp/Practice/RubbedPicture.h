#pragma once

#include <QImage>
#include <QQuickItem>

/// A picture that changes under the finger. Its pixels go to the screen as they are, and the screen scales
/// them: painting it anew at each stroke would take too long.
class RubbedPicture : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT

public:
    explicit RubbedPicture(QQuickItem *parent = nullptr);

    /// To be called whenever the image has changed; a null one shows nothing.
    void show(const QImage &image);

protected:
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *data) override;

private:
    QImage m_image;
    bool m_isNew = false;
};
