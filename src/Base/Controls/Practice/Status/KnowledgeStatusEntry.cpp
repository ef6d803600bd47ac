/*
 * Shows the record of one field and starts its practice. setData stores a record and rewrites the
 * texts. After enterScreen a change in the container fetches the record with the same id and goes
 * through setData again, while a change of language only rewrites the texts.
 */
#include "KnowledgeStatusEntry.h"

#include "Accessors.h"
#include "Edition.h"
#include "Enum.h"
#include "GetText.h"
#include "PracticeByKnowledgeContainer.h"
#include "PracticeStart.h"
#include "SessionData.h"
#include "Texts.h"
#include "WriteLabel.h"

#include <cmath>

using namespace Qt::StringLiterals;

void KnowledgeStatusEntry::setData(const Status &data)
{
    m_data = data;
    updateTexts();
}

void KnowledgeStatusEntry::partAdded(const SkinPartBase &part)
{
    SkinnedComponent::partAdded(part);
    onClick(part, btnContinue, [this] { practise(); });
}

void KnowledgeStatusEntry::enterScreen()
{
    SkinnedComponent::enterScreen();
    subscribe(&SessionData::practiceByKnowledge(), &PracticeByKnowledgeContainer::change, this,
              &KnowledgeStatusEntry::onKnowledgeChange);
    subscribe(&Texts::instance(), &Texts::changed, this, &KnowledgeStatusEntry::updateTexts);
}

void KnowledgeStatusEntry::onKnowledgeChange()
{
    // A field that the account no longer has keeps its last figures.
    if (const Status status = SessionData::practiceByKnowledge().getKnowledgeStatus(m_data->id()))
        setData(status);
}

// Only editions with basic knowledge give the keys "G" and "MOFAG" texts of their own. Elsewhere
// they are named like any other field, with the key filled in.
QString KnowledgeStatusEntry::title() const
{
    if (edition().basicKnowledge) {
        if (m_data->key() == "G"_L1)
            return getText(u"PracticeByKnowledge.BasicKnowledge"_s);
        if (m_data->key() == "MOFAG"_L1)
            return getText(u"PracticeByKnowledge.BasicKnowledgeMofa"_s);
    }
    return getText(u"PracticeByKnowledge.AdditionalKnowledge"_s, m_data->key());
}

void KnowledgeStatusEntry::updateTexts()
{
    // Either the skin or the record may still be missing; setData writes the texts once it brings
    // the record.
    if (!btnContinue || !m_data)
        return;
    // A double, so that the divisions below keep the fraction that floor and ceil work on.
    const double total = m_data->total();
    writeLabel(lblTitle, title());
    // Rounding down here and up for the wrong ones keeps a single mistake in sight. With 199 of
    // 200 right and 1 wrong, 99.5 becomes 99 and 0.5 becomes 1, which still add up to 100.
    percentageDisplay->setCorrectPercentage(std::floor(m_data->correct() * 100 / total));
    percentageDisplay->setWrongPercentage(std::ceil(m_data->wrong() * 100 / total));
    // Matches startOrReviewPractice, which switches to the review once all questions are answered.
    btnContinue->setLabel(
        getText(m_data->notAnswered() > 0 ? u"Common.PracticeQuestions"_s : u"Result.ShowQuestions"_s));
    // The label is the same on many entries, so the title is added to tell the buttons apart when
    // read aloud.
    btnContinue->setAccessibleName(btnContinue->label() + u", "_s + title());
    writeLabel(lblTotalCount, getText(u"Status.QuestionCount"_s, QString::number(m_data->total())));
    writeLabel(lblCorrectCount, QString::number(m_data->correct()));
    writeLabel(lblWrongCount, QString::number(m_data->wrong()));
    writeLabel(lblNotAnsweredCount, QString::number(m_data->notAnswered()));
}

void KnowledgeStatusEntry::practise() const
{
    startOrReviewPractice(Enum::PRACTICE_ByKnowledge, m_data->id(), m_data->questionList());
}

#include "moc_KnowledgeStatusEntry.cpp"
