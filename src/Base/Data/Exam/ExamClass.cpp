/*
 * Reads one class of an exam from XML, writes it back, and links its question references to the
 * questions of the session. The references are kept as ids and survive even when the catalogue
 * lacks a question; the resolved questions are a cache beside them, filled on first use and
 * rebuilt on request. Filling the cache also connects the variants' mark signals, so the marked
 * property depends on it.
 */
#include "ExamClass.h"

#include "GetText.h"
#include "IQuestionVariant.h"
#include "QuestionBase.h"
#include "QuestionMaterial.h"

#include <algorithm>

using namespace Qt::StringLiterals;

ExamClass::ExamClass(int productId, const pugi::xml_node &element)
    : m_productId(productId),
      m_licenseClass(Xml::integer(element, "LicenseClass")),
      m_licenseClassKey(Xml::text(element, "LicenseClassKey")),
      m_wrongValue(Xml::number(element, "WrongValue")),
      m_partIndex(Xml::integer(element, "ExamSimulationPartIndex")),
      m_baseLicenseClasses(Xml::integer(element, "BaseLicenseClasses")),
      m_result(Xml::number(element, "Result"))
{
    for (const pugi::xml_node question : Xml::Elements(element))
        m_questionList.append({Xml::id(question, "QuestionId"), Xml::integer(question, "VariantId"),
                               Xml::number(question, "InstructorRating")});
}

void ExamClass::toXML(pugi::xml_node parent, bool forService) const
{
    // The two forms differ in element and attribute names. The service gets just the class and the
    // variants shown, while the other form carries what the constructor needs to restore the
    // class, apart from results and instructor ratings.
    pugi::xml_node element = parent.append_child(forService ? "ExamClassInfo" : "ExamClass");
    Xml::setNumber(element, "LicenseClass", quint32(m_licenseClass));
    if (!forService) {
        Xml::setAttribute(element, "LicenseClassKey", m_licenseClassKey);
        Xml::setNumber(element, "ExamSimulationPartIndex", m_partIndex);
        Xml::setNumber(element, "BaseLicenseClasses", quint32(m_baseLicenseClasses));
        Xml::setNumber(element, "WrongValue", m_wrongValue);
    }
    for (const ExamClassQuestion &question : m_questionList) {
        pugi::xml_node child = element.append_child(forService ? "AnswerInfo" : "Question");
        Xml::setAttribute(child, "QuestionId", QString::number(question.questionId));
        Xml::setNumber(child, forService ? "Variant" : "VariantId", question.variantId);
    }
}

bool ExamClass::isBasicKnowledge() const
{
    return m_licenseClassKey == "G"_L1;
}

QString ExamClass::label() const
{
    return isBasicKnowledge() ? getText(u"RORU.BasicKnowledge"_s) : m_licenseClassKey;
}

bool ExamClass::lacksQuestions() const
{
    return std::ranges::any_of(m_questionList, [this](const ExamClassQuestion &reference) {
        return !QuestionMaterial::ofSession().findQuestion(m_productId, reference.questionId);
    });
}

const QList<std::shared_ptr<IQuestion>> &ExamClass::practiceQuestionList() const
{
    // An empty cache doubles as "not built yet", so a class with no question in the catalogue
    // searches again at each call.
    if (m_practiceQuestionList.isEmpty())
        updateQuestions();
    return m_practiceQuestionList;
}

void ExamClass::updateQuestions() const
{
    // Changes only the mutable cache, which is why it can be const. References that are not found
    // are skipped, so this list can be shorter than the list of references and their positions
    // need not agree.
    m_practiceQuestionList.clear();
    for (const ExamClassQuestion &reference : m_questionList) {
        const auto question = QuestionMaterial::ofSession().findQuestion(m_productId, reference.questionId);
        if (!question)
            continue;
        m_practiceQuestionList.append(question);
        // A rebuild meets the same variants again; without the unique connection each one would
        // then raise markChanged several times.
        for (const IQuestionVariant *variant : question->variantList())
            connect(variant, &IQuestionVariant::markChanged, this, &ExamClass::markChanged,
                    Qt::UniqueConnection);
    }
}

bool ExamClass::marked() const
{
    // Going through the accessor fills the cache if needed, so the first read of the property also
    // sets up the signals that report later changes.
    return std::ranges::any_of(practiceQuestionList(), [](const auto &question) {
        return std::ranges::any_of(question->variantList(), &IQuestionVariant::marked);
    });
}

#include "moc_ExamClass.cpp"
