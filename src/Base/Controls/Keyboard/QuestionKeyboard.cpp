/*
 * Joins digits, comma and delete into twelve keys. The order names their indexes in keyArray(): 9
 * is the 0 and 10 the comma, so the last three read comma, 0, delete.
 */
#include "QuestionKeyboard.h"

#include "CommandKeyboard.h"
#include "NumericKeyboard.h"

using namespace Qt::StringLiterals;

QuestionKeyboard::QuestionKeyboard(QQuickItem *parent) : SimpleVirtualKeyboard(parent)
{
    // The 0 stands below the 8, as on every number pad.
    setOrder({0, 1, 2, 3, 4, 5, 6, 7, 8, 10, 9, 11});
}

QList<KeyRecord> QuestionKeyboard::keyArray() const
{
    return NumericKeyboard::digits() << CommandKeyboard::comma()
                                     << KeyRecord{.command = u"DELETE"_s, .icon = u"iconDelete"_s};
}

#include "moc_QuestionKeyboard.cpp"
