#pragma once

#include <QImage>
#include <QLineF>
#include <QObject>

#include <vector>

/// The picture of one tool of the picture help. The brush uncovers a second picture below the first, or
/// covers it again; how much is uncovered is counted in small tiles.
class SmartQuestionToolData : public QObject
{
    Q_OBJECT

public:
    /// Both pictures are drawn as large as that, whatever they measure.
    explicit SmartQuestionToolData(const QSize &size, QObject *parent = nullptr);

    /// Loads the pictures by their file names. The width is the radius of the brush.
    void initialize(const QString &defaultPicture, const QString &overlayPicture, double toolWidth);

    /// What the student sees; null until both pictures are there.
    const QImage &image() const { return m_image; }

    /// Sets the brush down once, at a point of the picture.
    void modify(const QPointF &point, bool undo);
    /// Draws the brush from one point to another.
    void modify(const QLineF &way, bool undo);
    /// Uncovers all.
    void finalize();

    /// The share that is uncovered, from 0 to 100.
    double percentage() const { return m_currentCount * 100 / totalTileCount(); }

signals:
    /// Both pictures are there.
    void loadComplete();
    /// One of them cannot be loaded.
    void loadFailed();

private:
    void load(const QString &fileName, QImage &picture, int attempts = 3);
    double totalTileCount() const;

    const QSize m_size;
    double m_toolRadius = 0;
    QImage m_defaultData;
    QImage m_overlayData;
    QImage m_image;
    /// Row by row; true where the tile is uncovered. Tiles that the edge cuts have a place here, but only
    /// whole ones are counted.
    std::vector<bool> m_tiles;
    double m_currentCount = 0;
};
