/*
 * Supplies four keys for two columns. Three carry a command and an icon; the comma has characters
 * instead and is also lent to ExamKeyboard and QuestionKeyboard.
 */
#include "CommandKeyboard.h"

using namespace Qt::StringLiterals;

CommandKeyboard::CommandKeyboard(QQuickItem *parent) : SimpleVirtualKeyboard(parent)
{
    setColumns(2);
}

KeyRecord CommandKeyboard::comma()
{
    return {u","_s, u";"_s};
}

QList<KeyRecord> CommandKeyboard::keyArray() const
{
    return {{.command = u"CLOSE"_s, .icon = u"iconKeyboardDismiss"_s},
            comma(),
            {.command = u"DELETE"_s, .icon = u"iconDeleteSmartphone"_s},
            {.command = u"ENTER"_s, .icon = u"iconEnter"_s}};
}

#include "moc_CommandKeyboard.cpp"
