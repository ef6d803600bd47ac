#include "ExamSimulationResult.h"

#include "Edition.h"
#include "Enum.h"
#include "ExamModelContainer.h"
#include "ExamSimulationCompilation.h"
#include "PracticeData.h"
#include "SessionData.h"
#include "Xml.h"

#include <algorithm>
#include <numeric>

using namespace Qt::StringLiterals;

namespace {

enum Flag { MockExam = 1, ForcedExam = 2 };

/// Questions of so many error points are the hard ones, of which a class forgives one.
constexpr double HardQuestionValue = 5;

/// The class is no result of its own but counts for every class.
bool isBasicKnowledge(const ExamClass &examClass)
{
    return examClass.isBasicKnowledge() && SessionData::edition().basicKnowledge;
}

} // namespace

std::optional<ExamClassResult> ExamClassResult::fromXML(const pugi::xml_node &element)
{
    if (!element.attribute("WrongCount"))
        return std::nullopt;
    ExamClassResult result;
    result.licenseClassKey = QString::fromUtf8(element.attribute("LicenseClassKey").value());
    result.licenseClass = Xml::integer(element, "LicenseClass");
    result.result = Xml::integer(element, "Result");
    result.hardQuestionsRule = !element.attribute("HardQuestionsRule").empty();
    result.correctCount = Xml::count(element, "CorrectCount");
    result.wrongCount = Xml::count(element, "WrongCount");
    result.notAnsweredCount = Xml::count(element, "NotAnsweredCount");
    result.wrongValueSum = Xml::number(element, "WrongValueSum", 0);
    result.totalWrongValueSum = Xml::number(element, "TotalWrongValueSum", 0);
    return result;
}

ExamClassResult ExamClassResult::fromPracticeData(const PracticeData &record, const ExamClass &examClass,
                                                  const std::optional<ExamClassResult> &basicKnowledge)
{
    const auto model = record.material().findExamModel(record.exam()->examModelId());
    ExamClassResult result;
    if (!isBasicKnowledge(examClass))
        result.licenseClassKey = examClass.licenseClassKey();
    result.licenseClass = examClass.licenseClass();

    for (const ExamClassQuestion &reference : examClass.questionList()) {
        const auto question = record.material().findQuestion(record.productId(), reference.questionId);
        if (!question)
            continue;
        const PracticeDataQuestion *entry = record.getQuestion(reference.questionId);
        const bool isAnswered = entry && entry->isAnswered();
        double wrongValue = question->wrongValue();
        double totalWrongValue = wrongValue;
        if (model) {
            const IQuestionVariant *variant =
                question->variantList().value(reference.variantId, question->defaultVariant());
            totalWrongValue = model->totalWrongValue(*variant);
            // Merely to have looked at a question saves no points.
            wrongValue = isAnswered ? model->wrongValue(*variant, entry->givenChoice()) : totalWrongValue;
        }
        result.totalWrongValueSum += totalWrongValue;
        if (entry && entry->isCorrect()) {
            ++result.correctCount;
            continue;
        }
        ++(isAnswered ? result.wrongCount : result.notAnsweredCount);
        result.wrongValueSum += wrongValue;
        if (wrongValue == HardQuestionValue)
            ++result.hardWrongCount;
    }

    const auto passedIf = [](bool passed) {
        return passed ? Enum::EXAMRESULT_Passed : Enum::EXAMRESULT_NotPassed;
    };
    // A class without a limit is passed: no number exceeds NaN.
    if (basicKnowledge) {
        const bool tooMany = basicKnowledge->wrongValueSum + result.wrongValueSum > examClass.wrongValue();
        result.hardQuestionsRule = !tooMany && basicKnowledge->hardWrongCount + result.hardWrongCount >= 2;
        result.result = passedIf(!tooMany && !result.hardQuestionsRule);
    } else if (model && result.totalCount() > 0) {
        result.result = passedIf(result.wrongValueSum <= model->maxErrorCount);
    } else if (!qIsNaN(examClass.result())) {
        result.result = int(examClass.result());
    } else {
        result.result = passedIf(!(result.wrongValueSum > examClass.wrongValue()));
    }
    return result;
}

ExamSimulationResult ExamSimulationResult::fromXML(const pugi::xml_node &element)
{
    ExamSimulationResult result;
    result.identify(element);
    result.inactiveSince = Xml::text(element, "InactiveSince");
    result.isOldMofa = Xml::text(element, "LicenseClassesKey") == "MOFA"_L1;
    const int flags = Xml::integer(element, "Flags");
    result.isMockExam = flags & MockExam;
    result.isForcedExam = flags & ForcedExam;
    result.baseClassesPassed = Xml::text(element, "BaseClassPassed") == "True"_L1;
    result.licenseClasses = Xml::integer(element, "LicenseClasses");
    result.basicKnowledgeResult = ExamClassResult::fromXML(element);
    for (const pugi::xml_node child : Xml::Elements(element)) {
        if (const auto classResult = ExamClassResult::fromXML(child))
            result.classResults.append(*classResult);
    }
    return result;
}

ExamSimulationResult ExamSimulationResult::fromPracticeData(const PracticeData &record)
{
    const ExamSimulationCompilation &exam = *record.exam();
    ExamSimulationResult result;
    result.identify(record);
    result.licenseClasses = exam.licenseClasses();
    result.isMockExam = record.practiceType() == Enum::PRACTICE_MockExam;
    result.isForcedExam = record.practiceType() == Enum::PRACTICE_ForcedExamSimulation;

    for (const auto &examClass : exam.examClassList()) {
        if (isBasicKnowledge(*examClass))
            result.basicKnowledgeResult = ExamClassResult::fromPracticeData(record, *examClass, {});
    }
    for (const auto &examClass : exam.examClassList()) {
        const bool taken = record.completed() || examClass->partIndex() <= exam.completedPartIndex();
        if (taken && !isBasicKnowledge(*examClass)) {
            result.classResults.append(
                ExamClassResult::fromPracticeData(record, *examClass, result.basicKnowledgeResult));
        } else if (!taken && examClass->partIndex() == exam.completedPartIndex() + 1) {
            const bool baseFailed =
                std::ranges::any_of(result.classResults, [&](const ExamClassResult &base) {
                    return (base.licenseClass & examClass->baseLicenseClasses()) &&
                           base.result != Enum::EXAMRESULT_Passed;
                });
            result.baseClassesPassed = result.baseClassesPassed && !baseFailed;
        }
    }
    return result;
}

int ExamSimulationResult::result() const
{
    const auto passed =
        std::ranges::count(classResults, int(Enum::EXAMRESULT_Passed), &ExamClassResult::result);
    if (passed == 0)
        return Enum::EXAMRESULT_NotPassed;
    return passed == classResults.size() ? Enum::EXAMRESULT_Passed : Enum::EXAMRESULT_PartlyPassed;
}

template <typename T>
T ExamSimulationResult::sum(T ExamClassResult::*value) const
{
    return std::accumulate(
        classResults.begin(), classResults.end(), basicKnowledgeResult ? (*basicKnowledgeResult).*value : T(),
        [value](T sum, const ExamClassResult &classResult) { return sum + classResult.*value; });
}

double ExamSimulationResult::wrongValueSum() const
{
    return sum(&ExamClassResult::wrongValueSum);
}

double ExamSimulationResult::totalWrongValueSum() const
{
    return sum(&ExamClassResult::totalWrongValueSum);
}

int ExamSimulationResult::correctCount() const
{
    return sum(&ExamClassResult::correctCount);
}

int ExamSimulationResult::wrongCount() const
{
    return sum(&ExamClassResult::wrongCount);
}

int ExamSimulationResult::totalCount() const
{
    return answeredCount() + sum(&ExamClassResult::notAnsweredCount);
}
