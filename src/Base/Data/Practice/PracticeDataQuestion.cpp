#include "PracticeDataQuestion.h"

#include "QuestionBase.h"
#include "Xml.h"

#include <algorithm>

PracticeDataQuestion::PracticeDataQuestion(int productId, qint64 questionId, const QuestionMaterial &material)
    : m_material(material), m_productId(productId), m_questionId(questionId)
{
}

void PracticeDataQuestion::readXML(const pugi::xml_node &element)
{
    m_timeUsed = quint32(Xml::count(element, "TimeUsed"));
    // The element may take back an answer that an earlier one gave.
    m_latestVariantId = -1;
    for (const pugi::xml_node child : Xml::Elements(element)) {
        PracticeDataVariant &variant = provideVariant(Xml::integer(child, "VariantId"));
        variant.readXML(child);
        if (child.attribute("IsLatestAnswered"))
            m_latestVariantId = variant.variantId();
    }
}

pugi::xml_node PracticeDataQuestion::toXML(pugi::xml_node parent) const
{
    pugi::xml_node element = parent.append_child("Question");
    Xml::setAttribute(element, "QuestionId", QString::number(m_questionId));
    Xml::setNumber(element, "TimeUsed", m_timeUsed);
    for (const PracticeDataVariant &variant : m_variantList)
        variant.toXML(element);
    return element;
}

void PracticeDataQuestion::applyPracticeData(const PracticeDataQuestion &later)
{
    m_timeUsed += later.timeUsed();
    if (!later.isAnswered())
        return;
    for (const PracticeDataVariant &variant : later.variantList())
        provideVariant(variant.variantId()).applyPracticeData(variant);
    m_latestVariantId = later.latestVariantId();
}

void PracticeDataQuestion::setTimeUsed(quint32 seconds)
{
    m_isChanged = m_isChanged || seconds != m_timeUsed;
    m_timeUsed = seconds;
}

void PracticeDataQuestion::setLatestVariantId(int variantId)
{
    m_isChanged = m_isChanged || variantId != m_latestVariantId;
    m_latestVariantId = variantId;
}

PracticeDataVariant *PracticeDataQuestion::getVariant(int variantId)
{
    const auto found = std::ranges::find(m_variantList, variantId, &PracticeDataVariant::variantId);
    return found == m_variantList.end() ? nullptr : &*found;
}

const PracticeDataVariant *PracticeDataQuestion::getVariant(int variantId) const
{
    return const_cast<PracticeDataQuestion *>(this)->getVariant(variantId);
}

PracticeDataVariant &PracticeDataQuestion::provideVariant(int variantId)
{
    if (PracticeDataVariant *variant = getVariant(variantId))
        return *variant;
    m_isChanged = true;
    return m_variantList.emplace_back(*this, variantId);
}

const PracticeDataVariant *PracticeDataQuestion::lastVariant() const
{
    if (const PracticeDataVariant *latest = getVariant(m_latestVariantId))
        return latest;
    return m_variantList.size() == 1 ? &m_variantList.front() : nullptr;
}

void PracticeDataQuestion::setAnswer(IQuestionVariant &variant)
{
    const int id = variant.variantId();
    const bool isChanged = provideVariant(id).setAnswer(variant);
    // Merely to look at a variant again answers nothing.
    if (variant.answered() && (isChanged || m_latestVariantId < 0))
        setLatestVariantId(id);
    else if (!variant.answered() && m_latestVariantId == id)
        setLatestVariantId(-1);
}

std::optional<bool> PracticeDataQuestion::mark() const
{
    std::optional<bool> mark;
    for (const PracticeDataVariant &variant : m_variantList) {
        if (variant.isMarked() || variant.isUnmarked())
            mark = variant.isMarked();
    }
    return mark;
}

void PracticeDataQuestion::setMark(int variantId, bool marked)
{
    clearMark();
    provideVariant(variantId).setMark(marked);
}

bool PracticeDataQuestion::clearMark()
{
    const bool isMarked = mark().has_value();
    for (PracticeDataVariant &variant : m_variantList)
        variant.setMark({});
    return isMarked;
}

const PracticeDataVariant *PracticeDataQuestion::latestAnswer() const
{
    const PracticeDataVariant *latest = getVariant(m_latestVariantId);
    return latest && latest->isAnswered() ? latest : nullptr;
}

bool PracticeDataQuestion::isCorrect() const
{
    const PracticeDataVariant *latest = latestAnswer();
    return latest && latest->isCorrect();
}

int PracticeDataQuestion::givenChoice() const
{
    const PracticeDataVariant *latest = getVariant(m_latestVariantId);
    if (!latest)
        return 0;
    const double answer =
        qIsNaN(latest->singleChoiceAnswer()) ? latest->multipleChoiceAnswer() : latest->singleChoiceAnswer();
    return qIsNaN(answer) ? 0 : int(answer);
}

double PracticeDataQuestion::studentRating() const
{
    const auto rated = std::ranges::find_if(
        m_variantList, [](const PracticeDataVariant &variant) { return !qIsNaN(variant.studentRating()); });
    return rated == m_variantList.end() ? qQNaN() : rated->studentRating();
}
