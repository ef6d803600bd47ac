/*
 * Writes the number of offline questions left into a label. The text is made anew when the label
 * is added or the tile's data change; a new count calls refresh.
 */
#include "OnlineTile.h"

#include "Accessors.h"
#include "GetText.h"
#include "StatusManager.h"
#include "WriteLabel.h"

OnlineTile::OnlineTile(QQuickItem *parent) : TileBase(parent)
{
    connect(this, &OnlineTile::dataChanged, this, &OnlineTile::showQuestionsLeft);
}

void OnlineTile::partAdded(const SkinPartBase &part)
{
    TileBase::partAdded(part);
    if (part == lblQuestionsLeft)
        showQuestionsLeft();
}

void OnlineTile::enterScreen()
{
    TileBase::enterScreen();
    subscribe(&status(), &StatusManager::offlineModeQuestionCountChanged, this, &OnlineTile::refresh);
}

void OnlineTile::showQuestionsLeft()
{
    // The key belongs to the tile's data, hence the connection to dataChanged.
    writeLabel(lblQuestionsLeft,
               getText(info2Key(), QString::number(status().remainingOfflineQuestionCount())));
}

#include "moc_OnlineTile.cpp"
