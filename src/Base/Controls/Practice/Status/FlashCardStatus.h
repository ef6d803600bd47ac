#pragma once

#include "IStatusComponent.h"
#include "IconButton.h"
#include "InfoButton.h"
#include "PercentageDisplayBase.h"

class FlashCard;
class TopicTreeContainer;

/// The questions of the flash cards or of a trainer in two boxes: those that the student has answered right,
/// and the others. Each can be practised.
class FlashCardStatus : public IStatusComponent
{
    Q_OBJECT
    /// Narrows the questions down, above the boxes.
    OBSERVABLE(QQuickItem *, integratedFilter, IntegratedFilter, nullptr)
    Q_PROPERTY(bool hasTopicFilter READ hasTopicFilter CONSTANT)
    QML_ELEMENT

public:
    explicit FlashCardStatus(QQuickItem *parent = nullptr);

    /// The student can choose a topic.
    bool hasTopicFilter() const;

    void updateElements(QQuickItem *lblTitle, QQuickItem *breadcrumb, QQuickItem *lblSubtitle) override;

protected:
    void partAdded(const SkinPartBase &part) override;
    void componentComplete() override;
    void enterScreen() override;

    QString decoImageName() const override;
    virtual QString wrongAnsweredText() const;
    /// The bar of the questions that are still to practise.
    virtual void showRest(PercentageDisplayBase &bar, double share) { bar.setWrongPercentage(share); }
    virtual QString correctAnsweredText() const;

    const FlashCard &flashCard() const { return m_flashCard; }

    SkinPart<QQuickItem> lblResultTitle{this, "lblResultTitle", SkinPartBase::Required};
    SkinPart<QQuickItem> lblResultSubtitle{this, "lblResultSubtitle"};
    SkinPart<TouchButton> btnInfo{this, "btnInfo", SkinPartBase::Required};
    SkinPart<QQuickItem> cntFilter{this, "cntFilter", SkinPartBase::Required};
    SkinPart<TouchButton> btnTrainWrongQuestions{this, "btnTrainWrongQuestions", SkinPartBase::Required};
    SkinPart<QQuickItem> lblWrongAnsweredPercentage{this, "lblWrongAnsweredPercentage",
                                                    SkinPartBase::Required};
    SkinPart<QQuickItem> lblWrongAnsweredCount{this, "lblWrongAnsweredCount", SkinPartBase::Required};
    SkinPart<PercentageDisplayBase> wrongAnsweredDisplay{this, "wrongAnsweredDisplay"};
    SkinPart<TouchButton> btnTrainCorrectQuestions{this, "btnTrainCorrectQuestions", SkinPartBase::Required};
    SkinPart<QQuickItem> lblCorrectAnsweredPercentage{this, "lblCorrectAnsweredPercentage",
                                                      SkinPartBase::Required};
    SkinPart<QQuickItem> lblCorrectAnsweredCount{this, "lblCorrectAnsweredCount", SkinPartBase::Required};
    SkinPart<PercentageDisplayBase> correctAnsweredDisplay{this, "correctAnsweredDisplay"};
    /// Shows the chosen topics and opens the choice.
    SkinPart<IconButton> btnShowTopicSelection{this, "btnShowTopicSelection"};

private:
    void updateTexts();
    void updateBoxes();
    QString topicText() const;
    /// What the texts are named after.
    QString textName() const;
    void practise(int box) const;

    FlashCard &m_flashCard;
    const TopicTreeContainer &m_topicTree;
};
