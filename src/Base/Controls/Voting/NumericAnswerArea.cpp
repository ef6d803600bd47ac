#include "NumericAnswerArea.h"

#include "StringUtil.h"
#include "TextVote.h"

/// The service knows only the digits 0 to 9 and a decimal comma, but not every keyboard has these. Of several
/// signs the last one is the decimal sign; those before it part the thousands.
static QString numberOf(const QString &text)
{
    QString number = StringUtil::withLatinDigits(text).replace(u'.', u',').replace(u'\u060C', u',');
    number.removeIf([](QChar character) { return character != u',' && !character.isDigit(); });
    const qsizetype decimalSign = number.lastIndexOf(u',');
    return decimalSign < 0 ? number : number.left(decimalSign).remove(u',') + number.mid(decimalSign);
}

void NumericAnswerArea::partAdded(const SkinPartBase &part)
{
    TextAnswerArea::partAdded(part);
    if (part != answerInput)
        return;
    answerInput->setInputMethodHints(Qt::ImhFormattedNumbersOnly);
    connect(answerInput, &TextControl::textChanged, this,
            [this] { answerInput->setText(numberOf(answerInput->text())); });
}

std::shared_ptr<VoteBase> NumericAnswerArea::createVote() const
{
    const auto vote = std::make_shared<NumericVote>();
    vote->setAnswer(answerInput->text());
    return vote;
}

#include "moc_NumericAnswerArea.cpp"
