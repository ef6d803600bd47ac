/*
 * Turns the last key of the inherited layout into one that closes the keyboard, keeping its width.
 */
#include "WideKeyboard.h"

using namespace Qt::StringLiterals;

QList<QList<KeyRecord>> WideKeyboard::keyArray() const
{
    auto rows = VirtualKeyboard::keyArray();
    KeyRecord &last = rows.last().last();
    last = {.command = u"CLOSE"_s, .icon = u"iconKeyboardDismiss"_s, .width = last.width};
    return rows;
}

#include "moc_WideKeyboard.cpp"
