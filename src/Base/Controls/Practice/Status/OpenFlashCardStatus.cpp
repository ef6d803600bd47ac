#include "OpenFlashCardStatus.h"

#include "FlashCard.h"

using namespace Qt::StringLiterals;

QString OpenFlashCardStatus::wrongAnsweredText() const
{
    return countText(u"Open"_s, flashCard().box0Count());
}

QString OpenFlashCardStatus::correctAnsweredText() const
{
    return countText(u"Trained"_s, flashCard().box1Count());
}

#include "moc_OpenFlashCardStatus.cpp"
