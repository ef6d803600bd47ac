/*
 * Reduces the questions to their ids, in the given order, and starts the practice with them.
 */
#include "PracticeStart.h"

#include "Enum.h"
#include "GetText.h"
#include "IScreenServices.h"
#include "PracticeQuestionContainer.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

void startOrReviewPractice(double practiceType, double practiceId, const QList<QuestionStatus> &questions)
{
    QList<qint64> questionIds;
    for (const QuestionStatus &question : questions)
        questionIds += question.id();
    PracticeQuestionContainer &practice = SessionData::practiceQuestions();
    practice.initialize(practiceType, practiceId);
    practice.startPractice(questionIds);
    // Asked only after startPractice, as both checks concern the practice just started. The empty
    // case comes first, so the review is entered only with at least one question.
    if (practice.count() == 0) {
        showMessage(getText(u"Error.EvalEmptyQuestionList"_s));
    } else if (practice.allAnswered()) {
        practice.setReviewMode(Enum::REVIEW_All);
    }
}
