#include "SCQuestionVariant.h"

#include "IPracticeDataVariant.h"

void SCQuestionVariant::applyPracticeDataVariant(const IPracticeDataVariant &data)
{
    QuestionVariantBase::applyPracticeDataVariant(data);
    restore(data.isAnswered() ? data.singleChoiceAnswer() : qQNaN(), data.singleChoiceSortArray());
}

bool SCQuestionVariant::isCorrect(const IPracticeDataVariant &answer) const
{
    return answer.singleChoiceAnswer() == correctAnswer();
}

int SCQuestionVariant::correctAnswer() const
{
    return Xml::integer(element(), "SingleChoiceAnswers");
}

#include "moc_SCQuestionVariant.cpp"
