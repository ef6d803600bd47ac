#pragma once

#include "TileScreen.h"

/// Base of every start screen. Where its tiles stand follows from the edition, the account and the offline
/// mode; a start screen names its commands. One second after it has come up, or after all messages are read,
/// it may have something to tell.
class StartScreenBase : public TileScreen
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("A start screen is a class of its own")

public:
    using TileScreen::TileScreen;

protected:
    // What stands where. These are asked at each build.
    virtual QString mainCommand() const = 0;
    /// Null where the main tile stands alone in its column.
    virtual QString secondaryCommand() const = 0;
    /// Null where there is none.
    virtual QString additionalCommand() const = 0;
    /// The command about offline mode, where that is supported.
    virtual QString offlineCommand() const;
    virtual QString drivingSchoolLogoCommand() const;
    /// False for a tile that would lead to nothing: the others take its place.
    virtual bool isOffered(const QString &command) const { return !command.isNull(); }
    /// Runs only while the screen is shown.
    virtual void performStartupChecks() {}

    // Shares of the grid's width
    double tileWidth() const { return (gridWidth() - gap()) / 2; }
    double middleTileWidth() const { return (gridWidth() - 2 * gap()) / 3; }
    double topHeight() const;
    double bottomHeight() const;

    void build() override;
    TileBase *createTile(const QString &command, const QVariantMap &properties) const override;
    QStringList onlineCommands() const override;
    void componentComplete() override;

private:
    void startChecks();
    QRectF addAdditionalTile(const QString &additional);
    void addCommonTilesMR(const QString &additional, bool hasTwoTopTiles);
    void addCommonTilesTW(const QString &additional, bool hasTwoTopTiles);
};
