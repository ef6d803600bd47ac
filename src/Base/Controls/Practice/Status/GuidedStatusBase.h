#pragma once

#include "IStatusComponent.h"
#include "TouchButton.h"

/// What a step of the guided learning path ends with: how it went, and the ways on.
class GuidedStatusBase : public IStatusComponent
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The end of a step is a class of its own")

public:
    using IStatusComponent::IStatusComponent;

    void updateElements(QQuickItem *lblTitle, QQuickItem *breadcrumb, QQuickItem *lblSubtitle) override;

protected:
    void componentComplete() override;
    QString decoImageName() const override;

    /// The screen's subtitle.
    virtual QString subtitleKey() const;
    virtual void updateTexts() = 0;
    /// Fills in the step and its level, as people count them.
    static QString stepText(const QString &key);

    /// Goes on with the path, once and as soon as it can.
    void continuePath();
    /// The same after the student was asked to rate the app, where there is a reason to ask.
    void askAndContinuePath();

    static bool hasDifficultQuestions();
    void trainDifficultQuestions() const;

private:
    /// Until then, further taps are meant for the first one.
    bool m_isContinuing = false;
};
