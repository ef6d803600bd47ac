/*
 * Shows the picture that m_loader fetches. The loader's signals set the implicit size, ask for a
 * repaint and are passed on as complete() or failed(); paint() then fits or crops the picture
 * around the element's centre.
 */
#include "FailsafeImage.h"

#include "VarnApplication.h"

#include <QPainter>
#include <QPainterPath>

FailsafeImage::FailsafeImage(QQuickItem *parent) : PaintedDisplay(parent)
{
    connect(&m_loader, &PictureLoader::changed, this, [this] {
        setImplicitSize(m_loader.picture().size().width(), m_loader.picture().size().height());
        repaint();
        if (!m_loader.picture().isNull())
            emit complete();
    });
    connect(&m_loader, &PictureLoader::failed, this, [this](const QString &error) {
        if (showErrorMessage)
            VarnApplication::instance().showErrorMessage(error);
        emit failed();
    });
}

void FailsafeImage::setSource(const QVariant &source)
{
    m_loader.setSource(source);
    emit sourceChanged();
}

void FailsafeImage::paint(QPainter *painter)
{
    const Picture &picture = m_loader.picture();
    if (picture.isNull())
        return;
    // In an element of 100 by 100, a picture of 200 by 100 becomes 100 by 50, or keeps its size if
    // cropped.
    QRectF place(QPointF(), picture.size().scaled(size(), crop() ? Qt::KeepAspectRatioByExpanding
                                                                 : Qt::KeepAspectRatio));
    if (crop() && !subject().isEmpty()) {
        // The scale at which the subject just fits. It can only enlarge: a subject of 50 by 50 in
        // an element of 100 by 100 gives 2, so a picture of 400 by 200 grows to 800 by 400.
        const double scale = subject().scaled(size(), Qt::KeepAspectRatio).width() / subject().width();
        place.setSize(place.size().expandedTo(picture.size() * scale));
    }
    place.moveCenter(boundingRect().center());
    picture.draw(painter, place);
    if (radius() > 0) {
        // Cut off by painting: a clip path would leave rough edges.
        QPainterPath corners;
        corners.addRect(boundingRect().adjusted(-1, -1, 1, 1));
        corners.addRoundedRect(place & boundingRect(), radius(), radius());
        painter->setCompositionMode(QPainter::CompositionMode_DestinationOut);
        painter->fillPath(corners, Qt::black);
    }
}

#include "moc_FailsafeImage.cpp"
