#include "NumericAnswerArea.h"

#include "StringUtil.h"
#include "TextVote.h"

/// The service knows only the digits 0 to 9 and a decimal comma, but not every keyboard has these. A point or
/// a blank parts the thousands, and is left out.
static QString numberOf(const QString &text)
{
    QString number = StringUtil::withLatinDigits(text).replace(u'\u060C', u',');
    number.removeIf([](QChar character) { return character != u',' && !character.isDigit(); });
    return number;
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
