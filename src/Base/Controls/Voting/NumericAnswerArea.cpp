#include "NumericAnswerArea.h"

#include "TextVote.h"

/// The service knows only the digits 0 to 9, but not every keyboard has these.
static QString numberOf(const QString &text)
{
    QString number;
    for (const QChar character : text) {
        if (character.isDigit())
            number += QChar(u'0' + character.digitValue());
        else if (character == u',' || character == u'\u066B')
            number += u',';
    }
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
