#include "NumberValidator.h"

#include "StringUtil.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

QValidator::State NumberValidator::validate(QString &text, int &caret) const
{
    const QString number = numberIn(text);
    if (number.isEmpty() && !text.isEmpty())
        return Invalid;
    caret = int(numberIn(text.left(caret)).size());
    text = number;
    return Acceptable;
}

QString NumberValidator::numberIn(const QString &text) const
{
    static const QRegularExpression thousands(u"^-?[1-9][0-9]*,[0-9]{3}$"_s);
    QString number;
    const QString latin = StringUtil::withLatinDigits(text);
    for (const QChar character : latin) {
        if (character.isDigit()) {
            number += character;
        } else if (m_isWhole) {
            continue;
        } else if (u"-\u2212"_s.contains(character) && number.isEmpty()) {
            number += u'-';
        } else if (u",.\u060C"_s.contains(character)) {
            // The first of two has parted the thousands, or the second one is a slip.
            if (thousands.match(number).hasMatch())
                number.remove(u',');
            if (!number.contains(u','))
                number += u',';
        }
    }
    return number;
}

#include "moc_NumberValidator.cpp"
