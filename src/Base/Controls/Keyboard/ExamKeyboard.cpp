/*
 * Joins the digits of NumericKeyboard, the comma of CommandKeyboard and a C key for DELETE;
 * emptying the whole input is left to deleteAll().
 */
#include "ExamKeyboard.h"

#include "CommandKeyboard.h"
#include "NumericKeyboard.h"

using namespace Qt::StringLiterals;

ExamKeyboard::ExamKeyboard(QQuickItem *parent) : SimpleVirtualKeyboard(parent)
{
    setButton(u"ExamKeyboardButton"_s);
}

QList<KeyRecord> ExamKeyboard::keyArray() const
{
    return NumericKeyboard::digits() << CommandKeyboard::comma() << KeyRecord{u"C"_s, u"C"_s, u"DELETE"_s};
}

#include "moc_ExamKeyboard.cpp"
