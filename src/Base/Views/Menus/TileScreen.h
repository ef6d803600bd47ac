#pragma once

#include <QHash>
#include <QPointer>
#include <QQuickItem>

class TileBase;

/// A screen that consists of a few tiles in fixed places. It arranges them anew when the account's settings
/// or the offline mode change; tiles that stay are only moved and brought up to date, so that nothing
/// flickers.
class TileScreen : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A screen with tiles is a class of its own")

public:
    explicit TileScreen(QQuickItem *parent = nullptr);

protected:
    /// Calls addTile() for each tile that the screen has now.
    virtual void build() = 0;
    /// A new tile with these properties. It is asked for once for each command.
    virtual TileBase *createTile(const QString &command, const QVariantMap &properties) const = 0;
    /// The commands that are grey while the app is offline.
    virtual QStringList onlineCommands() const = 0;
    virtual bool isDimmed(const QString &command) const;

    // In design units
    double gap() const;
    /// The room of all tiles beside one another.
    double gridWidth() const { return m_gridWidth; }
    /// Places are those of a left-to-right language; the others begin on the other side. Without a command
    /// the place stays empty.
    void addTile(const QString &command, double left, double top, double width, double height);

    /// The tile stands on the screen now.
    bool hasTile(const QString &command) const { return m_places.contains(m_tileMap.value(command)); }

    void rebuild();

    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    void geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry) override;

private:
    void placeTiles();
    void showNotice(bool isShown);

    double m_gridWidth;
    /// Every tile that the screen has had, by its command.
    QHash<QString, TileBase *> m_tileMap;
    /// The tiles that it has now.
    QHash<TileBase *, QRectF> m_places;
    /// Stands there in the place of tiles.
    QPointer<QQuickItem> m_notice;
};
