#pragma once

#include <QHash>
#include <QQuickItem>

class TileBase;

/// Base of every start screen: a few tiles in a fixed arrangement, which follows the edition, the account and
/// the offline mode. A start screen names its commands and makes the tile of each. One second after it has
/// come up, it may have something to tell.
class StartScreenBase : public QQuickItem
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A start screen is a class of its own")

public:
    using QQuickItem::QQuickItem;

protected:
    // What stands where. These are asked at each build.
    virtual QString mainCommand() const = 0;
    /// Null where the main tile stands alone in its column.
    virtual QString secondaryCommand() const = 0;
    virtual QString additionalCommand() const = 0;
    /// The command about offline mode, where that is supported.
    virtual QString offlineCommand() const;
    virtual QString drivingSchoolLogoCommand() const;
    /// A new tile. It is asked for once for each command.
    virtual TileBase *createTile(const QString &command) const = 0;
    /// Runs only while the screen is shown.
    virtual void performStartupChecks() {}

    // The measures, in design units
    virtual double tileWidth() const { return 502; }
    virtual double middleTileWidth() const { return 328; }
    double miniTileWidth() const { return (tileWidth() - gap()) / 2; }
    virtual double topHeight() const { return 290; }
    virtual double bottomHeight() const { return 136; }
    virtual double gap() const { return 20; }

    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;

private:
    /// Arranges the tiles anew. Those that stay on the screen are only moved and brought up to date.
    void buildStartScreen();
    void addCommonTilesMR(bool hasTwoTopTiles);
    void addCommonTilesTW(bool hasTwoTopTiles);
    void addTile(const QString &command, double left, double top, double width, double height);
    /// Right-to-left languages begin on the other side.
    void placeTiles();

    /// Every tile that the screen has had, by its command.
    QHash<QString, TileBase *> m_tileMap;
    /// The tiles that it has now, and where they stand in a left-to-right language.
    QHash<TileBase *, QRectF> m_places;
};
