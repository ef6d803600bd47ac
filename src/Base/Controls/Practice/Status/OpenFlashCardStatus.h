#pragma once

#include "FlashCardStatus.h"

/// The questions that professional drivers answer in their own words: those still to practise, and the
/// others.
class OpenFlashCardStatus : public FlashCardStatus
{
    Q_OBJECT
    QML_ELEMENT

public:
    using FlashCardStatus::FlashCardStatus;

protected:
    QString wrongAnsweredText() const override;
    QString correctAnsweredText() const override;
    // They are not wrong before they are practised.
    void showRest(PercentageDisplayBase &bar, double share) override { bar.setUnansweredPercentage(share); }
};
