/*
 * Builds exam results in two ways: by copying the figures that the service sends, or by scoring a
 * run on the device. Scoring walks through the questions of each exam class, adds their points and
 * counters to the result one by one, and derives the verdicts from the sums at the end. Choice
 * questions are scored from the recorded answer, open ones from the ratings that the student and
 * the instructor gave. NaN marks a missing rating throughout and must be tested before adding,
 * since it would swallow the sum.
 */
#include "BGQExamSimulationResult.h"

#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "Log4Flex.h"
#include "MCQuestionVariant.h"
#include "PracticeData.h"
#include "Xml.h"

using namespace Qt::StringLiterals;

namespace {

int getResult(double limit, double points, bool notRated)
{
    // Reaching the limit exactly is enough: 40 points at a limit of 40 pass. The flag only selects
    // the variant of the verdict that tells that ratings are outstanding.
    if (points >= limit)
        return notRated ? Enum::EXAMRESULT_PassedNotRated : Enum::EXAMRESULT_Passed;
    return notRated ? Enum::EXAMRESULT_NotRated : Enum::EXAMRESULT_NotPassed;
}

} // namespace

BGQExamSimulationResult BGQExamSimulationResult::fromXML(const pugi::xml_node &element)
{
    const auto number = [&element](const char *attribute) { return Xml::number(element, attribute, 0); };
    BGQExamSimulationResult result;
    result.identify(element);
    result.label = Xml::text(element, "Class");
    // A missing attribute means that the exam was finished; only an explicit value can mark it as
    // cut off.
    result.isCompleted = !element.attribute("Completed") || Xml::flag(element, "Completed");
    result.m_result = Xml::integer(element, "Result");
    result.m_instructorResult = Xml::number(element, "InstructorResult");
    result.maxSingleChoicePoints = number("MaxSingleChoicePoints");
    result.singleChoicePoints = number("StudentSingleChoiceQuestionPoints");
    result.singleChoiceCorrectCount = Xml::count(element, "CorrectCount");
    result.singleChoiceWrongCount = Xml::count(element, "WrongCount");
    result.singleChoiceNotAnsweredCount = Xml::count(element, "SingleChoiceNotAnsweredCount");
    result.maxOpenPoints = number("MaxOpenQuestionPoints");
    result.openPoints = number("StudentOpenQuestionPoints");
    result.instructorOpenPoints = Xml::number(element, "InstructorOpenQuestionPoints");
    result.openAnsweredCount = Xml::count(element, "OpenQuestionAnsweredCount");
    result.openNotAnsweredCount = Xml::count(element, "OpenQuestionNotAnsweredCount");
    return result;
}

std::optional<BGQExamSimulationResult> BGQExamSimulationResult::fromPracticeData(const PracticeData &run)
{
    // The run must have an exam, which the caller checks beforehand.
    const ExamSimulationCompilation &exam = *run.exam();
    BGQExamSimulationResult result;
    result.identify(run);
    result.label = exam.label();
    result.isCompleted = run.completed();

    for (const auto &examClass : exam.examClassList()) {
        for (const ExamClassQuestion &reference : examClass->questionList()) {
            const auto question = run.material().findQuestion(Enum::PRODUCT_BGQ, reference.questionId);
            // A question that the material does not hold is passed over and raises neither the
            // points nor the maximum. One of an unknown type gives up the whole result.
            if (question &&
                !result.count(*question, run.getQuestion(reference.questionId), reference.instructorRating))
                return std::nullopt;
        }
    }
    // An exam that comes back from the service may bring no limit.
    const double limit = exam.pointLimit() > 0 ? exam.pointLimit() : result.totalPoints() / 2;
    // Must follow the loop, as it needs the complete sums. With a total of 80 and no limit in the
    // exam, 40 points are needed.
    result.m_result = getResult(limit, result.points(), result.hasUnratedOpenQuestions);
    // Judged by the choice points alone and always as not rated, so it is either PassedNotRated or
    // NotRated.
    result.m_instructorResult = getResult(limit, result.singleChoicePoints, true);
    return result;
}

/// False when no rule says how to score such a question.
bool BGQExamSimulationResult::count(const QuestionBase &question, const PracticeDataQuestion *record,
                                    double instructorRating)
{
    const bool isAnswered = record && record->isAnswered();
    switch (question.type()) {
    case Enum::QUESTIONTYPE_SingleChoice:
    case Enum::QUESTIONTYPE_MultipleChoice:
        // Added before the answer is looked at, so that unanswered questions count towards the
        // maximum too.
        maxSingleChoicePoints += question.wrongValue();
        if (!isAnswered) {
            ++singleChoiceNotAnsweredCount;
            return true;
        }
        ++(record->isCorrect() ? singleChoiceCorrectCount : singleChoiceWrongCount);
        // The recorded answer counts: the question itself may hold another one by now.
        if (const auto *variant =
                qobject_cast<MCQuestionVariant *>(question.variantList().value(record->latestVariantId())))
            singleChoicePoints += variant->choicePoints(record->givenChoice());
        return true;
    case Enum::QUESTIONTYPE_Open:
        maxOpenPoints += question.wrongValue();
        if (!isAnswered) {
            ++openNotAnsweredCount;
            return true;
        }
        ++openAnsweredCount;
        if (qIsNaN(record->studentRating())) {
            hasUnratedOpenQuestions = true;
        } else {
            hasStudentRating = true;
            openPoints += record->studentRating();
        }
        // The first rating replaces NaN by 0 before it is added: ratings of 3 and 2.5 give 5.5,
        // while no rating at all leaves NaN.
        if (!qIsNaN(instructorRating))
            instructorOpenPoints =
                (qIsNaN(instructorOpenPoints) ? 0 : instructorOpenPoints) + instructorRating;
        return true;
    default:
        Log4Flex::error(u"Question type '%1' not implemented!"_s.arg(question.type()));
        return false;
    }
}
