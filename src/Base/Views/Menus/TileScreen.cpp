#include "TileScreen.h"

#include "Accessors.h"
#include "Guide.h"
#include "IViewer.h"
#include "Log4Flex.h"
#include "SettingContainer.h"
#include "Skins.h"
#include "StatusManager.h"
#include "Student.h"
#include "Texts.h"
#include "TileBase.h"

using namespace Qt::StringLiterals;

TileScreen::TileScreen(QQuickItem *parent)
    // What the screen will have, so that the tiles are placed once.
    : QQuickItem(parent),
      m_gridWidth(Guide::instance().isPhone() ? IViewer::instance()->contentAreaWidth() - 2 * gap() : 1024)
{
}

double TileScreen::gap() const
{
    return Guide::instance().margin();
}

void TileScreen::componentComplete()
{
    QQuickItem::componentComplete();
    rebuild();
}

void TileScreen::itemChange(ItemChange change, const ItemChangeData &value)
{
    QQuickItem::itemChange(change, value);
    if (change != ItemSceneChange)
        return;
    if (value.window) {
        connect(&settings(), &SettingContainer::change, this, &TileScreen::rebuild);
        connect(&status(), &StatusManager::offlineModeChanged, this, &TileScreen::rebuild);
        connect(&Texts::instance(), &Texts::changed, this, &TileScreen::placeTiles);
    } else {
        disconnect(&settings(), nullptr, this, nullptr);
        disconnect(&status(), nullptr, this, nullptr);
        disconnect(&Texts::instance(), nullptr, this, nullptr);
    }
}

void TileScreen::geometryChange(const QRectF &newGeometry, const QRectF &oldGeometry)
{
    QQuickItem::geometryChange(newGeometry, oldGeometry);
    if (width() <= 0 || width() == m_gridWidth)
        return;
    m_gridWidth = width();
    if (!m_places.isEmpty())
        rebuild();
}

void TileScreen::rebuild()
{
    const auto before = std::exchange(m_places, {});
    try {
        build();
    } catch (const std::exception &error) {
        // An account of an unknown kind must not take the app down.
        Log4Flex::error(error);
        m_places = before;
    }
    for (TileBase *tile : std::as_const(m_tileMap)) {
        if (!m_places.contains(tile))
            tile->setParentItem(nullptr);
    }
    placeTiles();
    showNotice(m_places.isEmpty() && student().isDataLoaded());
}

void TileScreen::showNotice(bool isShown)
{
    if (!isShown) {
        delete m_notice;
    } else if (!m_notice) {
        m_notice = Skins::createItem(u"NothingOffered"_s);
        m_notice->setParent(this);
        m_notice->setParentItem(this);
        m_notice->setWidth(m_gridWidth);
    }
}

bool TileScreen::isDimmed(const QString &command) const
{
    return status().offlineMode() && onlineCommands().contains(command);
}

void TileScreen::addTile(const QString &command, double left, double top, double width, double height)
{
    if (command.isNull())
        return;
    TileBase *tile = m_tileMap.value(command);
    if (!tile) {
        // Its texts are laid out once when they and their room are known from the start.
        tile = createTile(command, {{u"itemData"_s, command}, {u"width"_s, width}, {u"height"_s, height}});
        tile->setParent(this);
        m_tileMap.insert(command, tile);
    }
    tile->refresh();
    tile->setDimmed(isDimmed(command));
    m_places.insert(tile, {left, top, width, height});
    tile->setParentItem(this);
}

void TileScreen::placeTiles()
{
    const bool isMirrored = Texts::instance().isRightToLeft();
    for (auto [tile, place] : m_places.asKeyValueRange()) {
        tile->setPosition({isMirrored ? gridWidth() - place.right() : place.left(), place.top()});
        tile->setSize(place.size());
    }
}

#include "moc_TileScreen.cpp"
