#pragma once

#include <QPaintDevice>
#include <QPaintEngine>
#include <QPen>

class QSvgRenderer;

/// Tells how long a drawing takes without drawing it: a few lines can keep the app busy for hours.
class DrawingEffort : public QPaintDevice, QPaintEngine
{
public:
    /// Whether the drawing, half as large as a phone's screen, takes less than a second.
    static bool isSmall(QSvgRenderer &drawing);

private:
    static constexpr int Size = 500;
    /// Real drawings take a tenth of it.
    static constexpr double Most = 1'500'000;
    /// To fill so many takes as long as an edge of one.
    static constexpr double PixelsPerEdge = 100;
    static constexpr double PixelsOfPicturePerEdge = 10;

    DrawingEffort();

    QPaintEngine *paintEngine() const override { return const_cast<DrawingEffort *>(this); }
    int metric(PaintDeviceMetric metric) const override;

    Type type() const override { return User; }
    bool begin(QPaintDevice *) override { return true; }
    bool end() override { return true; }
    void updateState(const QPaintEngineState &state) override;
    void drawPath(const QPainterPath &path) override;
    void drawPolygon(const QPointF *points, int count, PolygonDrawMode mode) override;
    void drawPixmap(const QRectF &place, const QPixmap &, const QRectF &) override
    {
        addArea(place, PixelsOfPicturePerEdge);
    }
    void drawImage(const QRectF &place, const QImage &, const QRectF &, Qt::ImageConversionFlags) override
    {
        addArea(place, PixelsOfPicturePerEdge);
    }
    void addArea(const QRectF &place, double pixelsPerEdge);

    double m_effort = 0;
    QTransform m_transform;
    QPen m_pen;
    bool m_isFilled = false;
};
