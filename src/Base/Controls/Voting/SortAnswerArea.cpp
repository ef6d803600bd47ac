/*
 * Shows the options of a sorting question in a list that can be dragged into order, and turns the
 * order of that list into the vote. A flag records whether the student has changed the order; it
 * starts afresh with each update of the question.
 */
#include "SortAnswerArea.h"

#include "ClientVotingManager.h"
#include "SortElement.h"
#include "SortVote.h"

using namespace Qt::StringLiterals;

void SortAnswerArea::partAdded(const SkinPartBase &part)
{
    AnswerAreaBase::partAdded(part);
    if (part != cntAnswers)
        return;
    cntAnswers->setItemRenderer(u"SortAnswerItemRenderer"_s);
    connect(cntAnswers, &DataGroup::bubbling, this, [this](const BubblingEvent *event) {
        if (event->type == "change"_L1)
            m_sortChanged = true;
    });
    updateVotingElement();
}

void SortAnswerArea::updateVotingElement()
{
    if (!cntAnswers)
        return;
    m_sortChanged = false;
    const auto element =
        std::dynamic_pointer_cast<SortElement>(ClientVotingManager::instance().votingElement());
    cntAnswers->setDataProvider(element ? DataGroup::items<SortAnswerData>(element->answers())
                                        : QVariantList());
}

std::shared_ptr<VoteBase> SortAnswerArea::createVote() const
{
    // Without a sorting question the list is empty, and saveVote() then leaves the current vote
    // alone.
    if (cntAnswers->dataProvider().isEmpty())
        return nullptr;
    const auto vote = std::make_shared<SortVote>();
    vote->setIsAnswered(m_sortChanged);
    // Options whose sortIndex values now stand as 2, 0, 1 go into the vote in just that sequence.
    for (const QVariant &option : cntAnswers->dataProvider())
        vote->addAnswer(option.value<std::shared_ptr<SortAnswerData>>()->sortIndex());
    return vote;
}

#include "moc_SortAnswerArea.cpp"
