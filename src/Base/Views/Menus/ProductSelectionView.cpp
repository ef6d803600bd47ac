/*
 * Lays out one tile for each product the student holds, in a single row and in a fixed order.
 * Widths depend on how many there are, so they are counted before the first tile is placed.
 */
#include "ProductSelectionView.h"

#include "Accessors.h"
#include "Enum.h"
#include "Guide.h"
#include "Skins.h"
#include "StatusManager.h"
#include "Student.h"
#include "TileBase.h"

using namespace Enum;
using namespace Qt::StringLiterals;

void ProductSelectionView::build()
{
    // With fewer than two products there is nothing to choose, except for students with Roadlens
    // only, who get its tile here.
    if (status().productCount() < 2 && !student().hasRoadlensOnly())
        return status().returnToStartScreen();

    const std::pair<bool, QLatin1String> products[] = {
        {student().hasTarnwick(), COMMAND_Tarnwick},
        {student().hasTarnwickCalendar(), COMMAND_TarnwickCalendar},
        {student().hasRoadlensOnly(), COMMAND_Roadlens},
        {student().hasBrindleCheck(), COMMAND_BrindleCheck},
        {student().hasFurtherTraining(), COMMAND_FurtherTraining},
        {student().hasProfessionalDriverNews(), COMMAND_ProfessionalDriverNews},
    };
    const auto count = std::ranges::count(products, true, &std::pair<bool, QLatin1String>::first);
    // Four stand in a row. Fewer are twice as wide, as far as there is room, the first one first.
    const double slot = (gridWidth() + gap()) / qMax<double>(4, count);
    double left = 0;
    for (const auto &[isHeld, command] : products) {
        if (!isHeld)
            continue;
        // Each slot includes the gap after it. With a grid of 1000 and a gap of 20 a slot is 255:
        // two products get 490 each, three get 490, 235 and 235, and both rows end at 1000. Five
        // products shrink the slot to 204. A left of 0 marks the first tile.
        const double room = count < 3 || (count == 3 && left == 0) ? 2 * slot : slot;
        addTile(command, left, 0, room - gap(), Guide::instance().isPhone() ? 546 : 446);
        left += room;
    }
}

TileBase *ProductSelectionView::createTile(const QString &command, const QVariantMap &properties) const
{
    return qobject_cast<TileBase *>(Skins::createItem(
        command == COMMAND_ProfessionalDriverNews ? u"NewsTile"_s : u"ProductTile"_s, properties));
}

QStringList ProductSelectionView::onlineCommands() const
{
    return {COMMAND_FurtherTraining, COMMAND_ProfessionalDriverNews};
}

#include "moc_ProductSelectionView.cpp"
