#include "StartScreenBase.h"

#include "ConfigContainer.h"
#include "Enum.h"
#include "Log4Flex.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "Texts.h"
#include "TileBase.h"
#include "VarnApplication.h"

using namespace Enum;

QString StartScreenBase::offlineCommand() const
{
    const StatusManager &status = StatusManager::instance();
    return status.hasUncachedItems(false) ? COMMAND_MediaCache
           : status.offlineMode()         ? COMMAND_OnlineMode
                                          : COMMAND_OfflineMode;
}

QString StartScreenBase::drivingSchoolLogoCommand() const
{
    return COMMAND_DrivingSchoolLogo;
}

void StartScreenBase::componentComplete()
{
    QQuickItem::componentComplete();
    try {
        buildStartScreen();
    } catch (const std::exception &error) {
        // An account of an unknown type must not take the app down.
        Log4Flex::error(QString::fromUtf8(error.what()));
        return;
    }
    VarnApplication::instance().callInXSeconds(1, this, [this] {
        if (window())
            performStartupChecks();
    });
}

void StartScreenBase::itemChange(ItemChange change, const ItemChangeData &value)
{
    QQuickItem::itemChange(change, value);
    if (change != ItemSceneChange)
        return;
    const SettingContainer &settings = SessionData::settings();
    const StatusManager &status = StatusManager::instance();
    if (value.window) {
        connect(&settings, &SettingContainer::change, this, &StartScreenBase::buildStartScreen);
        connect(&status, &StatusManager::offlineModeChanged, this, &StartScreenBase::buildStartScreen);
        connect(&Texts::instance(), &Texts::changed, this, &StartScreenBase::placeTiles);
    } else {
        disconnect(&settings, nullptr, this, nullptr);
        disconnect(&status, nullptr, this, nullptr);
        disconnect(&Texts::instance(), nullptr, this, nullptr);
    }
}

void StartScreenBase::buildStartScreen()
{
    const double right = tileWidth() + gap();
    const bool isMR = SessionData::config().tarnwickMR();
    const bool hasBook = isMR && SessionData::settings().isInteractiveBookEnabled;
    const QString secondary = isMR ? QString() : secondaryCommand();
    const bool hasTwoTopTiles = hasBook || !secondary.isNull();

    m_places.clear();
    if (hasBook) {
        addTile(COMMAND_EbookTraining, 0, 0, tileWidth(), topHeight());
        addTile(mainCommand(), right, 0, tileWidth(), topHeight());
    } else if (hasTwoTopTiles) {
        addTile(mainCommand(), 0, 0, tileWidth(), topHeight());
        addTile(secondary, right, 0, tileWidth(), topHeight());
    } else {
        addTile(mainCommand(), 0, 0, tileWidth(), 2 * bottomHeight() + gap());
    }
    if (isMR)
        addCommonTilesMR(hasTwoTopTiles);
    else
        addCommonTilesTW(hasTwoTopTiles);

    for (TileBase *tile : std::as_const(m_tileMap)) {
        if (!m_places.contains(tile))
            tile->setParentItem(nullptr);
    }
    placeTiles();
}

void StartScreenBase::addCommonTilesMR(bool hasTwoTopTiles)
{
    const double right = tileWidth() + gap();
    if (hasTwoTopTiles) {
        const double top = topHeight() + gap();
        addTile(additionalCommand(), 0, top, tileWidth(), bottomHeight());
        addTile(drivingSchoolLogoCommand(), right, top, tileWidth(), bottomHeight());
    } else {
        addTile(additionalCommand(), right, 0, tileWidth(), bottomHeight());
        addTile(drivingSchoolLogoCommand(), right, bottomHeight() + gap(), tileWidth(), bottomHeight());
    }
}

void StartScreenBase::addCommonTilesTW(bool hasTwoTopTiles)
{
    const StatusManager &status = StatusManager::instance();
    const Student &student = SessionData::student();
    const bool hasLink = student.hasHopscot() || student.hasSweepStake();
    QString offline = offlineCommand();
    QString logo = drivingSchoolLogoCommand();
    const bool showsLink = hasLink && status.currentProductId() == PRODUCT_TARNWICK;
    if (showsLink) {
        offline = student.hasHopscot() ? COMMAND_Hopscot : COMMAND_SweepStake;
        if (student.hasHopscot() && student.hasSweepStake())
            logo = COMMAND_SweepStake;
    }
    const bool supportsOffline = status.supportsOfflineMode(false, true);
    // The partner's app shows no school's logo there.
    const bool hasLogo = !(SessionData::config().gearling() && VarnApplication::isIOS());

    const double right = tileWidth() + gap();
    if (hasTwoTopTiles) {
        const double top = topHeight() + gap();
        const double width = hasLink ? middleTileWidth() : tileWidth();
        const double slotWidth = hasLink ? middleTileWidth() : miniTileWidth();
        addTile(additionalCommand(), 0, top, width, bottomHeight());
        if (!supportsOffline && !showsLink) {
            if (hasLogo)
                addTile(logo, right, top, tileWidth(), bottomHeight());
        } else if (hasLogo) {
            addTile(offline, width + gap(), top, slotWidth, bottomHeight());
            addTile(logo, width + slotWidth + 2 * gap(), top, slotWidth, bottomHeight());
        } else {
            addTile(offline, right, top, width, bottomHeight());
        }
    } else {
        const double top = bottomHeight() + gap();
        const double slotWidth = supportsOffline && hasLogo ? miniTileWidth() : tileWidth();
        addTile(additionalCommand(), right, 0, tileWidth(), bottomHeight());
        if (supportsOffline)
            addTile(offline, right, top, slotWidth, bottomHeight());
        if (hasLogo)
            addTile(logo, right + tileWidth() - slotWidth, top, slotWidth, bottomHeight());
    }
}

void StartScreenBase::addTile(const QString &command, double left, double top, double width, double height)
{
    TileBase *tile = m_tileMap.value(command);
    if (tile) {
        tile->refresh();
    } else {
        tile = createTile(command);
        tile->setParent(this);
        tile->setData(command);
        m_tileMap.insert(command, tile);
    }
    static const QStringList onlineOnly{COMMAND_PraxisTraining, COMMAND_Roadlens, COMMAND_DrivingSchoolLogo};
    tile->setDimmed(StatusManager::instance().offlineMode() && onlineOnly.contains(command));
    m_places.insert(tile, {left, top, width, height});
    tile->setParentItem(this);
}

void StartScreenBase::placeTiles()
{
    const double gridWidth = 2 * tileWidth() + gap();
    const bool isMirrored = Texts::instance().isRightToLeft();
    for (auto [tile, place] : m_places.asKeyValueRange()) {
        tile->setPosition({isMirrored ? gridWidth - place.right() : place.left(), place.top()});
        tile->setSize(place.size());
    }
}

#include "moc_StartScreenBase.cpp"
