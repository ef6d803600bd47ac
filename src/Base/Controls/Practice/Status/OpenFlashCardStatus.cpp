/*
 * Names the counts of the two boxes in words for open questions: box 0 as open instead of wrong,
 * box 1 as trained.
 */
#include "OpenFlashCardStatus.h"

#include "FlashCard.h"
#include "SessionData.h"
#include "StringTableContainer.h"

QString OpenFlashCardStatus::wrongAnsweredText() const
{
    return SessionData::stringTable().getOpenCountText(flashCard().box0Count());
}

QString OpenFlashCardStatus::correctAnsweredText() const
{
    return SessionData::stringTable().getTrainedCountText(flashCard().box1Count());
}

#include "moc_OpenFlashCardStatus.cpp"
