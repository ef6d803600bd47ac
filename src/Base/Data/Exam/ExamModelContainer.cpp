#include "ExamModelContainer.h"

#include "Enum.h"
#include "ExamSimulationCompilation.h"
#include "MCQuestionVariant.h"
#include "QuestionCacheContainer.h"
#include "QuestionSelector.h"
#include "SessionData.h"

#include <QUuid>

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {
/// An early part may take the questions that a later one needs, so a composition gets several chances.
constexpr int Attempts = 10;
} // namespace

bool ExamModelPart::isAllowed(const QuestionBase &question) const
{
    return allowedQuestions.isEmpty() || allowedQuestions.contains(question.questionId());
}

ExamModel::ExamModel(const pugi::xml_node &element)
    : examModelId(Xml::number(element, "ExamModelId", 0)),
      name(Xml::text(element, "Name")),
      isShortExam(Xml::text(element, "IsShortExam") == "true"_L1),
      time(Xml::number(element, "Time", 0)),
      maxErrorCount(Xml::number(element, "MaxErrorCount", 0)),
      licenseClasses(Xml::integer(element, "LicenseClasses")),
      examModelTypeId(Xml::integer(element, "ExamModelTypeId"))
{
    for (const pugi::xml_node child : Xml::Elements(element)) {
        ExamModelPart part{Xml::count(child, "QuestionCount"), Xml::count(child, "AnswerCount"), {}};
        for (const pugi::xml_node question : Xml::Elements(child))
            part.allowedQuestions.append(Xml::id(question, "QuestionId"));
        examModelParts.append(part);
    }
}

int ExamModel::wrongValue(const IQuestionVariant &variant, int givenAnswer) const
{
    const auto *choice = dynamic_cast<const MCQuestionVariant *>(&variant);
    return choice && examModelTypeId == Enum::EXAMMODELTYPE_CountAnswers ? choice->wrongValue(givenAnswer)
                                                                         : 1;
}

int ExamModel::totalWrongValue(const IQuestionVariant &variant) const
{
    const auto *choice = dynamic_cast<const MCQuestionVariant *>(&variant);
    return choice && examModelTypeId == Enum::EXAMMODELTYPE_CountAnswers ? choice->answerCount() : 1;
}

void ExamModelContainer::loadFromXML(const pugi::xml_node &element)
{
    m_examModels.clear();
    for (const pugi::xml_node child : Xml::Elements(element))
        m_examModels.append(std::make_shared<const ExamModel>(child));
    m_loaded = true;
}

void ExamModelContainer::cleanup()
{
    m_examModels.clear();
    m_loaded = false;
}

bool ExamModelContainer::isLoaded() const
{
    return m_loaded && SessionData::isLoaded();
}

ExamModelContainer::Model ExamModelContainer::getExamModel(double id) const
{
    // The last one of an id counts.
    const auto found = std::find_if(m_examModels.crbegin(), m_examModels.crend(),
                                    [id](const Model &model) { return model->examModelId == id; });
    return found == m_examModels.crend() ? nullptr : *found;
}

std::shared_ptr<ExamSimulationCompilation> ExamModelContainer::createExam(double examModelId) const
{
    const Model model = getExamModel(examModelId);
    for (int attempt = 0; model && attempt < Attempts; ++attempt) {
        if (const auto questions = chooseQuestions(*model); !questions.isEmpty())
            return compose(*model, questions);
    }
    return nullptr;
}

/// Empty when a part finds too few questions.
QList<ExamModelContainer::Question> ExamModelContainer::chooseQuestions(const ExamModel &model)
{
    QList<Question> chosen;
    QSet<qint64> used;
    for (const ExamModelPart &part : model.examModelParts) {
        QList<Question> candidates;
        for (const Question &question :
             SessionData::getQuestionsByProductId(Enum::PRODUCT_GEARLING).questionList()) {
            if (model.isAllowed(*question) && part.isAllowed(*question))
                candidates.append(question);
        }
        QuestionSelector selector(candidates, used);
        for (int i = 0; i < part.questionCount; ++i) {
            const Question question = selector.select(part.answerCount);
            if (!question)
                return {};
            chosen.append(question);
        }
    }
    return chosen;
}

std::shared_ptr<ExamSimulationCompilation> ExamModelContainer::compose(const ExamModel &model,
                                                                       const QList<Question> &questions)
{
    pugi::xml_document document;
    pugi::xml_node exam = document.append_child("ExamSimulation");
    Xml::setAttribute(exam, "ExamSimulationId", QUuid::createUuid().toString(QUuid::WithoutBraces));
    Xml::setNumber(exam, "LicenseClasses", quint32(model.licenseClasses));
    pugi::xml_node examClass = exam.append_child("ExamClass");
    Xml::setNumber(examClass, "LicenseClass", quint32(model.licenseClasses));
    Xml::setAttribute(examClass, "LicenseClassKey", model.name);
    Xml::setNumber(examClass, "WrongValue", model.maxErrorCount);
    for (const Question &question : questions) {
        pugi::xml_node reference = examClass.append_child("Question");
        Xml::setAttribute(reference, "QuestionId", QString::number(question->questionId()));
        Xml::setNumber(reference, "VariantId", question->defaultVariant()->variantId());
    }
    const auto compilation = std::make_shared<ExamSimulationCompilation>(Enum::PRODUCT_GEARLING, exam);
    compilation->setExamModelId(model.examModelId);
    return compilation;
}
