#include "OnlineTile.h"

#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "StringUtil.h"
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
    subscribe(&SessionData::stringTable(), &StringTableContainer::change, this, &OnlineTile::refresh);
    subscribe(&StatusManager::instance(), &StatusManager::offlineModeQuestionCountChanged, this,
              &OnlineTile::refresh);
}

void OnlineTile::showQuestionsLeft()
{
    writeLabel(lblQuestionsLeft,
               StringUtil::fill(SessionData::stringTable().getText(info2Key()),
                                QString::number(StatusManager::instance().remainingOfflineQuestionCount())));
}

#include "moc_OnlineTile.cpp"
