#pragma once

#include "DashboardBlock.h"
#include "InfoButton.h"

class FlashCard;

/// How many questions of the product the student answered correctly, wrongly or not yet. Only the last answer
/// to each counts. On tablets a topic can be chosen.
class QuestionState : public DashboardBlock
{
    Q_OBJECT
    // Percentages are whole, and 0 where there is no question.
    Q_PROPERTY(int correctCount READ correctCount NOTIFY figuresChanged)
    Q_PROPERTY(int correctPercentage READ correctPercentage NOTIFY figuresChanged)
    Q_PROPERTY(int wrongCount READ wrongCount NOTIFY figuresChanged)
    Q_PROPERTY(int wrongPercentage READ wrongPercentage NOTIFY figuresChanged)
    Q_PROPERTY(int openAnsweredCount READ openAnsweredCount NOTIFY figuresChanged)
    Q_PROPERTY(int openAnsweredPercentage READ openAnsweredPercentage NOTIFY figuresChanged)
    Q_PROPERTY(int unansweredCount READ unansweredCount NOTIFY figuresChanged)
    Q_PROPERTY(int unansweredPercentage READ unansweredPercentage NOTIFY figuresChanged)
    QML_ELEMENT

public:
    explicit QuestionState(QQuickItem *parent = nullptr);

    int correctCount() const;
    int correctPercentage() const;
    int wrongCount() const;
    int wrongPercentage() const;
    int openAnsweredCount() const;
    int openAnsweredPercentage() const;
    int unansweredCount() const;
    int unansweredPercentage() const;

signals:
    void figuresChanged();

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void refresh() override { emit figuresChanged(); }

    SkinPart<InfoButton> btnInfo{this, "btnInfo", SkinPartBase::Required};

private:
    void updateFlashCard();

    const FlashCard *m_flashCard;
};
