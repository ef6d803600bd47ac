#pragma once

#include "IImageElement.h"
#include "PaintedDisplay.h"
#include "PictureLoader.h"

/// The ordinary picture of all screens, with round corners where they are wanted. It is drawn as large as it
/// fits, and never turned round.
class FailsafeImage : public PaintedDisplay, public IImageElement
{
    Q_OBJECT
    Q_PROPERTY(QVariant source READ source WRITE setSource NOTIFY sourceChanged)
    OBSERVABLE(bool, clearOnLoad, ClearOnLoad, true)
    /// Fills the whole element and cuts off what stands over.
    OBSERVABLE(bool, crop, Crop, false, repaint())
    /// The size of the picture's middle, in its own units, that is never cut off.
    OBSERVABLE(QSizeF, subject, Subject, {}, repaint())
    OBSERVABLE(qreal, radius, Radius, 0, repaint())
    QML_ELEMENT

public:
    explicit FailsafeImage(QQuickItem *parent = nullptr);

    /// Developers see why a picture is missing; nobody else does.
    static inline bool showErrorMessage = false;

    QVariant source() const override { return m_loader.source(); }
    void setSource(const QVariant &source) override;
    bool visible() const override { return isVisible(); }
    void setVisible(bool visible) override { QQuickItem::setVisible(visible); }

signals:
    void sourceChanged();
    /// The picture is there.
    void complete();
    /// There is none, after several attempts.
    void failed();

protected:
    void paint(QPainter *painter) override;
    Look look() const override { return {{crop(), radius(), subject()}, m_loader.picture().key()}; }
    bool isMirrored() const override { return false; }

private:
    PictureLoader m_loader{this};
};
