/*
 * Arranges a start screen from the commands that a derived class names. The build drops what is
 * not offered, puts one or two tiles on top, and leaves the remaining area to one of two layouts,
 * chosen by whether the edition has the interactive book. Commands become tiles through the table
 * in createTile. Apart from that, completion starts a delayed check that puts itself off while a
 * pop-up is open and then calls performStartupChecks.
 */
#include "StartScreenBase.h"

#include "Accessors.h"
#include "Edition.h"
#include "Enum.h"
#include "Guide.h"
#include "IScreenServices.h"
#include "PopUpStack.h"
#include "SettingContainer.h"
#include "Skins.h"
#include "StatusManager.h"
#include "Student.h"
#include "TileBase.h"
#include "VarnApplication.h"

#include <stdexcept>

using namespace Enum;
using namespace Qt::StringLiterals;

QString StartScreenBase::offlineCommand() const
{
    // The order matters: while items are uncached, the media command comes before either switch of
    // mode, even when offline.
    return status().hasUncachedItems(false) ? COMMAND_MediaCache
           : status().offlineMode()         ? COMMAND_OnlineMode
                                            : COMMAND_OfflineMode;
}

QString StartScreenBase::drivingSchoolLogoCommand() const
{
    return COMMAND_DrivingSchoolLogo;
}

double StartScreenBase::topHeight() const
{
    return Guide::instance().isPhone() ? 331 : 290;
}

double StartScreenBase::bottomHeight() const
{
    return Guide::instance().isPhone() ? 203 : 136;
}

QStringList StartScreenBase::onlineCommands() const
{
    return {COMMAND_PraxisTraining, COMMAND_Roadlens, COMMAND_DrivingSchoolLogo};
}

TileBase *StartScreenBase::createTile(const QString &command, const QVariantMap &properties) const
{
    static const QHash<QString, QString> tiles{
        {COMMAND_TheoryTraining, u"TheoryTile"_s},
        {COMMAND_bGQ_PracticeByTopics, u"DriverTopicsTile"_s},
        {COMMAND_BKF_PracticeByTopics, u"DriverTopicsTile"_s},
        {COMMAND_GuidedTraining, u"GuidedTile"_s},
        {COMMAND_PracticeByKnowledge, u"KnowledgeTile"_s},
        {COMMAND_ExamSimulation, u"TrainingTile"_s},
        {COMMAND_bGQ_ExamSimulation, u"DriverExamTile"_s},
        {COMMAND_BKF_ExamSimulation, u"TrainingTile"_s},
        {COMMAND_PraxisTraining, u"PraxisTile"_s},
        {COMMAND_Roadlens, u"RoadlensTile"_s},
        {COMMAND_EbookTraining, u"EbookTrainingTileMR"_s},
        {COMMAND_AdditionalTraining, u"TileBase"_s},
        {COMMAND_bGQ_AdditionalTraining, u"TileBase"_s},
        {COMMAND_BKF_AdditionalTraining, u"TileBase"_s},
        {COMMAND_ShowQuestion, u"TileBase"_s},
        {COMMAND_MediaCache, u"TileBase"_s},
        {COMMAND_OfflineMode, u"TileBase"_s},
        {COMMAND_OnlineMode, u"OnlineTile"_s},
        {COMMAND_Hopscot, u"HopscotTile"_s},
        {COMMAND_SweepStake, u"SweepStakeTile"_s},
        {COMMAND_Calendar, u"CalendarTile"_s},
        {COMMAND_DrivingSchoolLogo, u"DrivingSchoolLogoTile"_s},
        {COMMAND_Eval, u"EvalTile"_s},
    };
    auto *tile = tiles.contains(command)
                     ? qobject_cast<TileBase *>(Skins::createItem(tiles.value(command), properties))
                     : nullptr;
    // A command without an entry in the table, or a skin item that is not a TileBase, ends here. A
    // new command for a start screen therefore needs an entry above or an override of createTile.
    if (!tile)
        throw std::logic_error(u"Command '%1' not implemented!"_s.arg(command).toStdString());
    return tile;
}

void StartScreenBase::componentComplete()
{
    TileScreen::componentComplete();
    startChecks();
}

/// An exam that is taken up closes what is open, so the student first reads what became of other things.
void StartScreenBase::startChecks()
{
    VarnApplication::instance().callInXSeconds(1, this, [this] {
        // Who is about to leave would not be asked again.
        if (!window() || screen().isClosing())
            return;
        // After a pop-up closes, the whole wait starts over, since another may be open by then.
        // The single-shot connection keeps later closings from starting further checks.
        if (screen().isPopUpVisible())
            connect(&PopUpStack::instance(), &PopUpStack::popUpClosed, this, &StartScreenBase::startChecks,
                    Qt::SingleShotConnection);
        else
            performStartupChecks();
    });
}

void StartScreenBase::build()
{
    QStringList top{mainCommand()};
    // In an edition with the interactive book the secondary command is not used; the e-book tile,
    // if enabled, goes before the main tile.
    if (!edition().interactiveBook)
        top += secondaryCommand();
    else if (settings().isInteractiveBookEnabled)
        top.prepend(COMMAND_EbookTraining);
    QString additional = additionalCommand();
    // Tiles that are not offered leave no hole: if the first goes, the second moves up and stands
    // alone.
    top.removeIf([this](const QString &command) { return !isOffered(command); });
    if (!isOffered(additional))
        additional = QString();
    // The additional command moves to the top and is cleared in the same step, so it is not placed
    // twice.
    if (top.isEmpty())
        top += std::exchange(additional, {});
    // Still null if not even the additional command was offered; the grid then stays empty.
    if (top.first().isNull())
        return;

    const bool hasTwoTopTiles = top.size() > 1;
    if (hasTwoTopTiles) {
        addTile(top[0], 0, 0, tileWidth(), topHeight());
        addTile(top[1], tileWidth() + gap(), 0, tileWidth(), topHeight());
    } else {
        // A tile alone is as high as two bottom tiles and their gap, to line up with the column
        // beside it: with a gap of 20 that is 426 on a phone and 292 elsewhere.
        addTile(top[0], 0, 0, tileWidth(), 2 * bottomHeight() + gap());
    }
    if (edition().interactiveBook)
        addCommonTilesMR(additional, hasTwoTopTiles);
    else
        addCommonTilesTW(additional, hasTwoTopTiles);
}

/// Beside a main tile that stands alone. Returns what is left of the column.
QRectF StartScreenBase::addAdditionalTile(const QString &additional)
{
    const QRectF column(tileWidth() + gap(), 0, tileWidth(), 2 * bottomHeight() + gap());
    if (additional.isNull())
        return column;
    addTile(additional, column.left(), 0, column.width(), bottomHeight());
    // Moves the top edge down and keeps the bottom one. On a phone with a gap of 20, the column of
    // 426 leaves an area that starts at 223 and is 203 high.
    return column.adjusted(0, bottomHeight() + gap(), 0, 0);
}

void StartScreenBase::addCommonTilesMR(const QString &additional, bool hasTwoTopTiles)
{
    // Below two top tiles the logo shares a row with the additional tile, or spans the grid if
    // there is none. Beside a single tile it fills what is left of the column.
    if (hasTwoTopTiles) {
        const double top = topHeight() + gap();
        const double left = additional.isNull() ? 0 : tileWidth() + gap();
        addTile(additional, 0, top, tileWidth(), bottomHeight());
        addTile(drivingSchoolLogoCommand(), left, top, gridWidth() - left, bottomHeight());
    } else {
        const QRectF rest = addAdditionalTile(additional);
        addTile(drivingSchoolLogoCommand(), rest.left(), rest.top(), rest.width(), rest.height());
    }
}

void StartScreenBase::addCommonTilesTW(const QString &additional, bool hasTwoTopTiles)
{
    const bool hasLink = student().hasHopscot() || student().hasSweepStake();
    QString offline = offlineCommand();
    QString logo = drivingSchoolLogoCommand();
    const bool showsLink = hasLink && status().currentProductId() == PRODUCT_TARNWICK;
    if (showsLink) {
        // A link takes the place of the offline tile. With both links, Hopscot stands there and
        // SweepStake replaces the logo.
        offline = student().hasHopscot() ? COMMAND_Hopscot : COMMAND_SweepStake;
        if (student().hasHopscot() && student().hasSweepStake())
            logo = COMMAND_SweepStake;
    }
    const bool supportsOffline = status().supportsOfflineMode({.inThisState = true});
    // The partner's app shows no school's logo there.
    const bool hasLogo = !(!edition().webLinksOnIOS && VarnApplication::isIOS());

    QRectF rest;
    bool hasOffline = supportsOffline;
    if (hasTwoTopTiles) {
        // With a grid of 1000 and a gap of 20, a link makes the additional tile 320 wide and
        // leaves 660, which two tiles share at 320 each: three equal tiles. Without a link it is
        // 490 wide and the other two get 235 each.
        const double width = hasLink ? middleTileWidth() : tileWidth();
        const double left = additional.isNull() ? 0 : width + gap();
        rest = {left, topHeight() + gap(), gridWidth() - left, bottomHeight()};
        addTile(additional, 0, rest.top(), width, rest.height());
        // The link uses the offline slot, so in this row it gets room even where offline mode is
        // not supported.
        hasOffline = supportsOffline || showsLink;
    } else {
        rest = addAdditionalTile(additional);
    }
    // Two tiles halve the area less the gap; one takes it whole.
    const double slotWidth = hasOffline && hasLogo ? (rest.width() - gap()) / 2 : rest.width();
    if (hasOffline)
        addTile(offline, rest.left(), rest.top(), slotWidth, rest.height());
    // Placed from the right edge, which suits both cases: alone, the slot is as wide as the area
    // and so begins at its left edge.
    if (hasLogo)
        addTile(logo, rest.right() - slotWidth, rest.top(), slotWidth, rest.height());
}

#include "moc_StartScreenBase.cpp"
