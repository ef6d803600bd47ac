#include "AccountState.h"

#include "Enum.h"
#include "Xml.h"

#include <bit>
#include <cmath>
#include <ranges>

using namespace Qt::StringLiterals;

namespace {

constexpr int AnsweredFlag = 64;
constexpr int LastAnswerCorrectFlag = 128;
constexpr int DifficultUsage = 1 << 30;
constexpr int StepCount = 9;

/// The mark that a card keeps of the ways in which its question was practised.
int usageOf(int practiceKind)
{
    switch (practiceKind) {
    case Enum::PRACTICE_Topic:
    case Enum::PRACTICE_ByKnowledge:
        return 1;
    case Enum::PRACTICE_ExamSimulation:
        return 4;
    case Enum::PRACTICE_GuidedLearnPath:
        return 8;
    case Enum::PRACTICE_FlashCard:
        return 16;
    default:
        return 0;
    }
}

void set(pugi::xml_node node, const char *attribute, qint64 value)
{
    Xml::setAttribute(node, attribute, QString::number(value));
}

void copyAttributes(pugi::xml_node to, const pugi::xml_node &from, std::initializer_list<const char *> names)
{
    for (const char *name : names) {
        if (const pugi::xml_attribute attribute = from.attribute(name))
            to.append_attribute(name).set_value(attribute.value());
    }
}

pugi::xml_node findQuestion(const pugi::xml_node &list, qint64 id)
{
    return list.find_child([id](const pugi::xml_node &node) {
        return qstrcmp(node.name(), "Question") == 0 && Xml::id(node, "QuestionId") == id;
    });
}

QDateTime beginOf(const pugi::xml_node &run)
{
    return QDateTime::fromMSecsSinceEpoch(Xml::text(run, "Timestamp").toLongLong());
}

bool isOfDrivers(const pugi::xml_node &run)
{
    const int product = Xml::integer(run, "ProductId");
    return product == Enum::PRODUCT_BGQ || product == Enum::PRODUCT_BKF;
}

/// Counts and error points of one licence class of an exam.
struct ClassResult
{
    int correct = 0;
    int wrong = 0;
    int notAnswered = 0;
    int wrongValueSum = 0;
    int totalWrongValueSum = 0;
    int hardWrong = 0;
};

void writeClassResult(pugi::xml_node node, const pugi::xml_node &examClass, const ClassResult &result,
                      const ClassResult &basic)
{
    const double limit = Xml::number(examClass, "WrongValue");
    const bool tooManyPoints = basic.wrongValueSum + result.wrongValueSum > limit;
    // Two questions of five points are too many, even where their sum is within the limit.
    const bool hardQuestionsRule = !tooManyPoints && basic.hardWrong + result.hardWrong >= 2;
    copyAttributes(node, examClass, {"LicenseClassKey", "LicenseClass"});
    set(node, "Result",
        tooManyPoints || hardQuestionsRule ? Enum::EXAMRESULT_NotPassed : Enum::EXAMRESULT_Passed);
    if (hardQuestionsRule)
        set(node, "HardQuestionsRule", 1);
    set(node, "CorrectCount", result.correct);
    set(node, "WrongCount", result.wrong);
    set(node, "NotAnsweredCount", result.notAnswered);
    set(node, "WrongValueSum", result.wrongValueSum);
    set(node, "TotalWrongValueSum", result.totalWrongValueSum);
}

} // namespace

AccountState::AccountState(const ServiceCatalogue &catalogue, const ServiceRuns &runs)
    : m_catalogue(catalogue), m_runs(runs)
{
    for (const auto &[timestamp, document] : runs)
        apply(document.document_element());
}

void AccountState::apply(const pugi::xml_node &run)
{
    const int practiceKind = Xml::integer(run, "PracticeType");
    if (practiceKind == Enum::PRACTICE_GuidedLearnPath)
        applyToLearnPath(run);
    // An exam counts when it is finished.
    if (run.child("Exam") && !run.attribute("Completed"))
        return;
    applyToCards(run, practiceKind);
    for (const pugi::xml_node &question : run.children("Question")) {
        m_practiceTime[beginOf(run).date()] += Xml::integer(question, "TimeUsed");
        if (const pugi::xml_node variant = lastAnswer(question)) {
            m_answers[Xml::id(question, "QuestionId")].append(
                {practiceKind, Xml::integer(run, "PracticeId"), variant});
        }
    }
}

void AccountState::applyToCards(const pugi::xml_node &run, int practiceKind)
{
    for (const pugi::xml_node &question : run.children("Question")) {
        if (!question.first_child())
            continue;
        const qint64 id = Xml::id(question, "QuestionId");
        const pugi::xml_node last = lastAnswer(question);
        Card &card = m_cards[id];
        card.usage |= usageOf(practiceKind);
        if (practiceKind == Enum::PRACTICE_DifficultQuestions)
            card.difficult = false;
        for (const pugi::xml_node &variant : question) {
            if (variant.attribute("IsDifficult"))
                card.difficult = Xml::text(variant, "IsDifficult") == "1"_L1;
            if (!isAnswered(id, variant))
                continue;
            const bool correct = isCorrect(id, variant);
            const ServiceCatalogue::Question *known = m_catalogue.question(id);
            card.learned = correct || known->type == Enum::QUESTIONTYPE_Open;
            card.answered = true;
            if (variant != last)
                continue;
            card.lastCorrect = correct;
            card.continuousCorrect = correct ? card.continuousCorrect + 1 : 0;
            ++(correct ? card.correct : card.wrong);
        }
    }
}

void AccountState::applyToLearnPath(const pugi::xml_node &run)
{
    // The app also goes back, to questions that came new into a step, so the last run tells the place.
    m_stepIndex = Xml::integer(run, "LearnPathStepIndex");
    pugi::xml_document &list = m_stepLists[m_stepIndex];
    const pugi::xml_document earlier = std::move(list);
    list.reset();
    const bool beginsNewList = bool(run.attribute("NewQuestionList"));
    for (const pugi::xml_node &question : run.children("Question")) {
        const qint64 id = Xml::id(question, "QuestionId");
        const pugi::xml_node known = beginsNewList ? pugi::xml_node() : findQuestion(earlier, id);
        pugi::xml_node record = list.append_copy(question);
        if (!known)
            continue;
        set(record, "TimeUsed", Xml::integer(known, "TimeUsed") + Xml::integer(question, "TimeUsed"));
        if (lastAnswer(question))
            continue;
        record.remove_children();
        for (const pugi::xml_node &variant : known)
            record.append_copy(variant);
    }
}

bool AccountState::isAnswered(qint64 questionId, const pugi::xml_node &variant) const
{
    const ServiceCatalogue::Question *question = m_catalogue.question(questionId);
    if (!question || !variant)
        return false;
    const auto isSet = [&](const char *attribute) { return !std::isnan(Xml::number(variant, attribute)); };
    switch (question->type) {
    case Enum::QUESTIONTYPE_SingleChoice:
        return isSet("SingleChoiceAnswer");
    case Enum::QUESTIONTYPE_MultipleChoice:
        return isSet("MultipleChoiceAnswer");
    case Enum::QUESTIONTYPE_Numeric: {
        const int count = question->variants.value(Xml::integer(variant, "VariantId")).answerCount;
        return isSet("NumericAnswer1") && (count < 2 || isSet("NumericAnswer2"));
    }
    default:
        return !Xml::text(variant, "OpenAnswer").isEmpty();
    }
}

bool AccountState::isCorrect(qint64 questionId, const pugi::xml_node &variant) const
{
    const ServiceCatalogue::Question *question = m_catalogue.question(questionId);
    const int variantId = Xml::integer(variant, "VariantId");
    if (!question || variantId < 0 || variantId >= question->variants.size())
        return false;
    const ServiceCatalogue::Variant &right = question->variants[variantId];
    switch (question->type) {
    case Enum::QUESTIONTYPE_SingleChoice:
        return Xml::number(variant, "SingleChoiceAnswer") == right.answers;
    case Enum::QUESTIONTYPE_MultipleChoice:
        return Xml::number(variant, "MultipleChoiceAnswer") == right.answers;
    case Enum::QUESTIONTYPE_Numeric:
        return Xml::number(variant, "NumericAnswer1") == right.number1 &&
               (right.answerCount < 2 || Xml::number(variant, "NumericAnswer2") == right.number2);
    default:
        return false;
    }
}

pugi::xml_node AccountState::lastAnswer(const pugi::xml_node &question) const
{
    pugi::xml_node last;
    for (const pugi::xml_node &variant : question) {
        if (variant.attribute("IsLatestAnswered"))
            last = variant;
    }
    return isAnswered(Xml::id(question, "QuestionId"), last) ? last : pugi::xml_node();
}

void AccountState::writeFlashCards(pugi::xml_node list, const QList<qint64> &questionIds) const
{
    for (const qint64 id : questionIds) {
        const Card card = m_cards.value(id);
        int flags = m_catalogue.question(id)->flags;
        if (card.answered)
            flags |= AnsweredFlag;
        if (card.lastCorrect)
            flags |= LastAnswerCorrectFlag;
        pugi::xml_node question = list.append_child("Question");
        set(question, "QuestionId", id);
        set(question, "Box", card.learned);
        set(question, "Flags", flags);
        set(question, "Usage", card.usage | (card.difficult ? DifficultUsage : 0));
        set(question, "Correct", card.correct);
        set(question, "Wrong", card.wrong);
        set(question, "ContinuousCorrect", card.continuousCorrect);
    }
}

void AccountState::writeAnswer(pugi::xml_node status, qint64 questionId, const pugi::xml_node &variant) const
{
    copyAttributes(status, variant, {"VariantId"});
    Xml::setAttribute(status, "IsAnswered", u"True"_s);
    copyAttributes(status, variant,
                   {"SingleChoiceAnswer", "SingleChoiceSortArray", "MultipleChoiceAnswer",
                    "MultipleChoiceSortArray", "OpenAnswer"});
    if (m_catalogue.question(questionId)->type == Enum::QUESTIONTYPE_Numeric) {
        QStringList numbers{Xml::text(variant, "NumericAnswer1")};
        if (variant.attribute("NumericAnswer2"))
            numbers.append(Xml::text(variant, "NumericAnswer2"));
        Xml::setAttribute(status, "NumericAnswer", numbers.join(u';'));
    }
}

void AccountState::writeTopicAnswers(pugi::xml_node topic, QList<qint64> path) const
{
    path.append(Xml::id(topic, "TopicId"));
    for (pugi::xml_node node : topic) {
        if (qstrcmp(node.name(), "Question") != 0) {
            writeTopicAnswers(node, path);
            continue;
        }
        const qint64 id = Xml::id(node, "QuestionId");
        for (const Answer &answer : std::views::reverse(m_answers.value(id))) {
            // A run of the learning path counts in every topic, one by topics in its own and those below it.
            const bool isByTopic = answer.practiceKind == Enum::PRACTICE_Topic ||
                                   answer.practiceKind == Enum::PRACTICE_Questionnaire;
            if (answer.practiceKind == Enum::PRACTICE_GuidedLearnPath ||
                (isByTopic && path.contains(answer.practiceId))) {
                writeAnswer(node, id, answer.variant);
                break;
            }
        }
    }
}

void AccountState::writeCourses(pugi::xml_node list) const
{
    for (const pugi::xpath_node &topic :
         m_catalogue.element(u"Topics"_s).select_nodes(".//Topic[Question]")) {
        const qint64 id = Xml::id(topic.node(), "TopicId");
        pugi::xml_node status = list.append_child("CourseStatus");
        set(status, "Key", id);
        const bool completed = std::ranges::all_of(m_catalogue.questionIdsOfTopic(id), [this](int question) {
            return m_cards.value(question).answered;
        });
        Xml::setAttribute(status, "Completed", completed ? u"true"_s : u"false"_s);
    }
}

void AccountState::writeKnowledge(pugi::xml_node status) const
{
    for (const pugi::xml_node &examClass :
         m_catalogue.element(u"OfflineExamSimulationList"_s).first_child()) {
        const int licenseClass = Xml::integer(examClass, "LicenseClass");
        pugi::xml_node entry = status.append_child("Knowledge");
        set(entry, "LicenseClasses", licenseClass);
        Xml::setAttribute(entry, "LicenseClassesKey", Xml::text(examClass, "LicenseClassKey"));
        for (const qint64 id : m_catalogue.questionIdsOfClass(licenseClass)) {
            pugi::xml_node question = entry.append_child("Question");
            set(question, "QuestionId", id);
            for (const Answer &answer : std::views::reverse(m_answers.value(id))) {
                if (answer.practiceKind == Enum::PRACTICE_ByKnowledge && answer.practiceId == licenseClass) {
                    writeAnswer(question, id, answer.variant);
                    break;
                }
            }
        }
    }
}

void AccountState::writeLearnPath(pugi::xml_node path) const
{
    set(path, "CurrentStepIndex", m_stepIndex);
    for (pugi::xml_node step : path) {
        const QList<qint64> ids = m_catalogue.questionIdsOfStep(step);
        set(step, "QuestionCount", ids.size());
        if (Xml::integer(step, "LearnPathStepIndex") != m_stepIndex)
            continue;
        const auto list = m_stepLists.find(m_stepIndex);
        if (list != m_stepLists.end() && list->second.first_child()) {
            for (const pugi::xml_node &question : list->second)
                step.append_copy(question);
            continue;
        }
        // Without a list the app would take the step for done.
        for (const qint64 id : ids) {
            if (!m_cards.value(id).lastCorrect)
                set(step.append_child("Question"), "QuestionId", id);
        }
    }
}

void AccountState::writePracticeTime(pugi::xml_node summary) const
{
    for (const auto &[date, seconds] : m_practiceTime.asKeyValueRange()) {
        pugi::xml_node day = summary.append_child("Day");
        Xml::setAttribute(day, "Date", date.toString(u"dd.MM.yyyy"_s));
        set(day, "Time", qint64(seconds));
    }
}

/// Null for an exam that was not composed from one.
pugi::xml_node AccountState::modelOf(const pugi::xml_node &exam) const
{
    const pugi::xml_attribute id = exam.attribute("ExamModelId");
    return id ? m_catalogue.element(u"ExamModelList"_s).find_child_by_attribute("ExamModelId", id.value())
              : pugi::xml_node();
}

void AccountState::writeExam(pugi::xml_node exam, const pugi::xml_node &sent) const
{
    Xml::setAttribute(exam, "ExamSimulationId", Xml::text(sent, "ExamId"));
    copyAttributes(exam, sent, {"LicenseClasses", "ExamModelId"});
    const pugi::xml_node model = modelOf(sent);
    for (const pugi::xml_node &info : sent.children("ExamClassInfo")) {
        pugi::xml_node examClass = exam.append_child("ExamClass");
        copyAttributes(examClass, info, {"LicenseClass"});
        if (model) {
            Xml::setAttribute(examClass, "LicenseClassKey", Xml::text(model, "Name"));
            Xml::setAttribute(examClass, "WrongValue", Xml::text(model, "MaxErrorCount"));
        } else {
            copyAttributes(examClass, m_catalogue.examClass(Xml::integer(info, "LicenseClass")),
                           {"LicenseClassKey", "WrongValue"});
        }
        for (const pugi::xml_node &answer : info.children("AnswerInfo")) {
            if (!m_catalogue.question(Xml::id(answer, "QuestionId")))
                continue;
            pugi::xml_node reference = examClass.append_child("Question");
            copyAttributes(reference, answer, {"QuestionId"});
            Xml::setAttribute(reference, "VariantId", Xml::text(answer, "Variant"));
        }
    }
}

void AccountState::writeExamResults(pugi::xml_node statistic, const QList<int> &practiceKinds) const
{
    for (const auto &[timestamp, document] : std::views::reverse(m_runs)) {
        const pugi::xml_node run = document.document_element();
        const int practiceKind = Xml::integer(run, "PracticeType");
        if (!practiceKinds.contains(practiceKind) || !run.attribute("Completed") || isOfDrivers(run))
            continue;
        pugi::xml_document holder;
        pugi::xml_node exam = holder.append_child("Exam");
        writeExam(exam, run.child("Exam"));
        const pugi::xml_node model = modelOf(exam);
        const bool countsAnswers =
            model && Xml::integer(model, "ExamModelTypeId") == Enum::EXAMMODELTYPE_CountAnswers;

        pugi::xml_node entry = statistic.append_child("ExamSimulation");
        copyAttributes(entry, exam, {"ExamSimulationId", "LicenseClasses"});
        Xml::setAttribute(entry, "Date", beginOf(run).toString(u"dd.MM.yyyy HH:mm"_s));
        set(entry, "Flags",
            (practiceKind == Enum::PRACTICE_MockExam ? 1 : 0) |
                (practiceKind == Enum::PRACTICE_ForcedExamSimulation ? 2 : 0));
        Xml::setAttribute(entry, "BaseClassPassed", u"True"_s);
        ClassResult basic;
        for (const pugi::xml_node &examClass : exam) {
            ClassResult result;
            for (const pugi::xml_node &reference : examClass) {
                const qint64 id = Xml::id(reference, "QuestionId");
                int value = m_catalogue.question(id)->wrongValue;
                int total = value;
                const pugi::xml_node answer = lastAnswer(findQuestion(run, id));
                if (countsAnswers) {
                    const ServiceCatalogue::Variant right =
                        m_catalogue.question(id)->variants.value(Xml::integer(reference, "VariantId"));
                    total = right.answerCount;
                    value = !findQuestion(run, id)
                                ? total
                                : std::popcount(
                                      unsigned(Xml::count(answer, "MultipleChoiceAnswer") ^ right.answers));
                } else if (model) {
                    value = total = 1;
                }
                result.totalWrongValueSum += total;
                if (answer && isCorrect(id, answer)) {
                    ++result.correct;
                    continue;
                }
                ++(answer ? result.wrong : result.notAnswered);
                result.wrongValueSum += value;
                // The partner has no rule of hard questions.
                result.hardWrong += !model && value == 5;
            }
            if (Xml::text(examClass, "LicenseClassKey") == "G"_L1) {
                // The entry itself carries the basic knowledge, which has no rule of hard questions.
                ClassResult shown = result;
                shown.hardWrong = 0;
                writeClassResult(entry, examClass, shown, {});
                basic = result;
            } else {
                writeClassResult(entry.append_child("ExamClass"), examClass, result, basic);
            }
        }
    }
}

QString AccountState::openExamId(int practiceKind) const
{
    for (const auto &[timestamp, document] : std::views::reverse(m_runs)) {
        const pugi::xml_node run = document.document_element();
        if (Xml::integer(run, "PracticeType") == practiceKind && !isOfDrivers(run))
            return run.attribute("Completed") ? QString() : Xml::text(run.child("Exam"), "ExamId");
    }
    return {};
}

pugi::xml_node AccountState::findExamRun(const QString &examId) const
{
    for (const auto &[timestamp, document] : std::views::reverse(m_runs)) {
        const pugi::xml_node sent = document.document_element();
        if (Xml::text(sent.child("Exam"), "ExamId") == examId)
            return sent;
    }
    return {};
}

void AccountState::writeExamRun(pugi::xml_node parent, const QString &examId) const
{
    const pugi::xml_node sent = findExamRun(examId);
    if (!sent)
        return;
    pugi::xml_node run = parent.append_copy(sent);
    run.remove_child("Exam");
    writeExam(run.prepend_child("Exam"), sent.child("Exam"));
}

double AccountState::choicePoints(qint64 questionId, const pugi::xml_node &answer) const
{
    const ServiceCatalogue::Question &question = *m_catalogue.question(questionId);
    if (isCorrect(questionId, answer))
        return question.wrongValue;
    // Who has ticked something right, and not simply everything, gets one point.
    const int given = Xml::integer(answer, "MultipleChoiceAnswer");
    const int right = question.variants.first().answers;
    return question.type == Enum::QUESTIONTYPE_MultipleChoice && (given & right) &&
                   qPopulationCount(quint32(given)) < uint(question.wrongValue)
               ? 1
               : 0;
}

/// An exam is passed with half of its points. Open answers without a rating leave the verdict open.
static int driverVerdict(double points, double maximum, bool isRated)
{
    if (points >= maximum / 2)
        return isRated ? Enum::EXAMRESULT_Passed : Enum::EXAMRESULT_PassedNotRated;
    return isRated ? Enum::EXAMRESULT_NotPassed : Enum::EXAMRESULT_NotRated;
}

void AccountState::writeDriverExamResult(pugi::xml_node entry, const pugi::xml_node &run,
                                         const pugi::xml_node &ratings) const
{
    int correct = 0;
    int wrong = 0;
    int choiceNotAnswered = 0;
    int openAnswered = 0;
    int openNotAnswered = 0;
    double maxChoice = 0;
    double maxOpen = 0;
    double choice = 0;
    double open = 0;
    double instructorOpen = 0;
    bool isRated = true;
    for (const pugi::xpath_node &found : run.select_nodes("Exam/ExamClassInfo/AnswerInfo")) {
        const qint64 id = Xml::id(found.node(), "QuestionId");
        const ServiceCatalogue::Question *question = m_catalogue.question(id);
        if (!question)
            continue;
        const pugi::xml_node answer = lastAnswer(findQuestion(run, id));
        if (question->type != Enum::QUESTIONTYPE_Open) {
            maxChoice += question->wrongValue;
            choice += answer ? choicePoints(id, answer) : 0;
            ++(!answer ? choiceNotAnswered : isCorrect(id, answer) ? correct : wrong);
            continue;
        }
        maxOpen += question->wrongValue;
        ++(answer ? openAnswered : openNotAnswered);
        if (!answer)
            continue;
        isRated = isRated && answer.attribute("StudentRating");
        open += Xml::number(answer, "StudentRating", 0);
        instructorOpen += Xml::number(findQuestion(ratings, id), "InstructorRating", 0);
    }
    const double maximum = maxChoice + maxOpen;
    set(entry, "Result", driverVerdict(choice + open, maximum, isRated));
    set(entry, "InstructorResult", driverVerdict(choice + instructorOpen, maximum, bool(ratings)));
    Xml::setNumber(entry, "MaxSingleChoicePoints", maxChoice);
    Xml::setNumber(entry, "StudentSingleChoiceQuestionPoints", choice);
    set(entry, "CorrectCount", correct);
    set(entry, "WrongCount", wrong);
    set(entry, "SingleChoiceNotAnsweredCount", choiceNotAnswered);
    Xml::setNumber(entry, "MaxOpenQuestionPoints", maxOpen);
    Xml::setNumber(entry, "StudentOpenQuestionPoints", open);
    if (ratings)
        Xml::setNumber(entry, "InstructorOpenQuestionPoints", instructorOpen);
    set(entry, "OpenQuestionAnsweredCount", openAnswered);
    set(entry, "OpenQuestionNotAnsweredCount", openNotAnswered);
}

/// The school's rule for the licence class of an exam.
static pugi::xml_node driverRule(const ServiceCatalogue &catalogue, const pugi::xml_node &exam)
{
    return catalogue.element(u"DriverExams"_s)
        .find_child_by_attribute("LicenseClasses", exam.attribute("LicenseClasses").value());
}

static pugi::xml_node findRatings(const pugi::xml_node &ratings, const QString &examId)
{
    return ratings.find_child_by_attribute("ExamId", examId.toUtf8().constData());
}

void AccountState::writeDriverExamResults(pugi::xml_node statistic, const pugi::xml_node &ratings) const
{
    for (const auto &[timestamp, document] : std::views::reverse(m_runs)) {
        const pugi::xml_node run = document.document_element();
        const pugi::xml_node exam = run.child("Exam");
        // Drivers cannot take up an exam that was cut off.
        if (!exam || !isOfDrivers(run))
            continue;
        const QString id = Xml::text(exam, "ExamId");
        pugi::xml_node entry = statistic.append_child("ExamSimulation");
        Xml::setAttribute(entry, "ExamSimulationId", id);
        Xml::setAttribute(entry, "Date", beginOf(run).toString(u"dd.MM.yyyy HH:mm"_s));
        Xml::setAttribute(entry, "Class", Xml::text(driverRule(m_catalogue, exam), "Description"));
        writeDriverExamResult(entry, run, findRatings(ratings, id));
    }
}

void AccountState::writeDriverExamRun(pugi::xml_node parent, const QString &examId,
                                      const pugi::xml_node &ratings) const
{
    const pugi::xml_node sent = findExamRun(examId);
    if (!sent)
        return;
    writeExamRun(parent, examId);
    pugi::xml_node exam = parent.last_child().child("Exam");
    const pugi::xml_node rule = driverRule(m_catalogue, exam);
    copyAttributes(exam, rule, {"TimeLimit"});
    Xml::setAttribute(exam, "Label", Xml::text(rule, "Description"));
    Xml::setNumber(exam, "PointLimit", Xml::number(rule, "MaxPoints") / 2);
    const pugi::xml_node rated = findRatings(ratings, examId);
    for (pugi::xml_node examClass : exam) {
        examClass.remove_attribute("WrongValue");
        Xml::setAttribute(examClass, "LicenseClassKey", Xml::text(rule, "Description"));
        for (pugi::xml_node question : examClass)
            copyAttributes(question, findQuestion(rated, Xml::id(question, "QuestionId")),
                           {"InstructorRating"});
    }
}
