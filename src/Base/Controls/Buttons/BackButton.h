#pragma once

#include "IconButton.h"

/// The way back from a screen. Its label and icon tell what going back does there: leave a task, or finish
/// one that is done.
class BackButton : public IconButton
{
    Q_OBJECT
    /// "ltr" keeps the icon as it is in every language; empty follows the layout around it.
    OBSERVABLE(QString, iconMaskLayoutDirection, IconMaskLayoutDirection, {})
    // What the task screens report once their state is shown; the next state forgets it.
    OBSERVABLE(bool, isPracticalModuleFinished, IsPracticalModuleFinished, false, updateDisplay())
    OBSERVABLE(bool, isPerceptionQuestionFinished, IsPerceptionQuestionFinished, false, updateDisplay())
    OBSERVABLE(bool, isPracticalPackageFinished, IsPracticalPackageFinished, false, updateDisplay())
    QML_ELEMENT

public:
    explicit BackButton(QQuickItem *parent = nullptr);

    /// The one in the header, also while others exist; null before there is one.
    static BackButton *instance();

protected:
    void enterScreen() override;

private:
    void onStateChanged();
    void updateDisplay();
    void showCancel();
    void showComplete();
};
