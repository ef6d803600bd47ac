#include "NumberValidator.h"

#include "StringUtil.h"

using namespace Qt::StringLiterals;

QValidator::State NumberValidator::validate(QString &text, int &caret) const
{
    caret = int(numberIn(text.left(caret)).size());
    text = numberIn(text);
    return Acceptable;
}

QString NumberValidator::numberIn(const QString &text) const
{
    constexpr qsizetype ThousandsDigits = 3;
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
            const qsizetype sign = number.indexOf(u',');
            // The first of two has parted the thousands, or the second one is a slip.
            if (sign >= 0 && number.size() - sign - 1 == ThousandsDigits)
                number.remove(sign, 1);
            if (!number.contains(u','))
                number += u',';
        }
    }
    return number;
}

#include "moc_NumberValidator.cpp"
