#pragma once

#include <QQmlComponent>

#include "AnswerAreaBase.h"
#include "TouchButton.h"

/// The options of a question, of which the student chooses any number.
class MultipleChoiceAnswerArea : public AnswerAreaBase
{
    Q_OBJECT
    QML_ELEMENT

public:
    using AnswerAreaBase::AnswerAreaBase;

protected:
    void partAdded(const SkinPartBase &part) override;
    void updateVotingElement() override;
    std::shared_ptr<VoteBase> createVote() const override;

    virtual void onAnswerClick(TouchButton *answer) { Q_UNUSED(answer) }
    QList<TouchButton *> answers() const;
    /// The vote with what is chosen in it.
    template <typename Vote>
    std::shared_ptr<VoteBase> voteOf() const
    {
        const auto vote = std::make_shared<Vote>();
        const QList<TouchButton *> all = answers();
        for (qsizetype i = 0; i < all.size(); ++i) {
            if (all[i]->selected())
                vote->addAnswer(int(i));
        }
        return vote;
    }

    SkinPart<QQuickItem> cntAnswers{this, "cntAnswers", SkinPartBase::Required};
    /// Makes a button that can be chosen for each option.
    SkinPart<QQmlComponent> fctMultipleChoiceAnswer{this, "fctMultipleChoiceAnswer", SkinPartBase::Required};
};
