#include "OnlineTile.h"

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
    subscribe(&StatusManager::instance(), &StatusManager::offlineModeQuestionCountChanged, this,
              &OnlineTile::refresh);
}

void OnlineTile::showQuestionsLeft()
{
    writeLabel(
        lblQuestionsLeft,
        getText(info2Key(), QString::number(StatusManager::instance().remainingOfflineQuestionCount())));
}

#include "moc_OnlineTile.cpp"
