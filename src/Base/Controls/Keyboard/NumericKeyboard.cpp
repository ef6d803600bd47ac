/*
 * Supplies the ten digits for five columns, each with a second character such as ! for 1;
 * ExamKeyboard and QuestionKeyboard reuse the list.
 */
#include "NumericKeyboard.h"

using namespace Qt::StringLiterals;

NumericKeyboard::NumericKeyboard(QQuickItem *parent) : SimpleVirtualKeyboard(parent)
{
    setColumns(5);
}

QList<KeyRecord> NumericKeyboard::digits()
{
    return {{u"1"_s, u"!"_s}, {u"2"_s, u"\""_s}, {u"3"_s, u"§"_s}, {u"4"_s, u"$"_s}, {u"5"_s, u"%"_s},
            {u"6"_s, u"&"_s}, {u"7"_s, u"/"_s},  {u"8"_s, u"("_s}, {u"9"_s, u")"_s}, {u"0"_s, u"="_s}};
}

#include "moc_NumericKeyboard.cpp"
