#pragma once

#include <QQmlComponent>

#include "FailsafeImage.h"
#include "SkinnedComponent.h"

class ElementBase;

/// Shows the open question of a vote: its text, its pictures and the answer area of its kind.
class VotingView : public SkinnedComponent
{
    Q_OBJECT

public:
    using SkinnedComponent::SkinnedComponent;

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    /// "loading" or "question".
    QString currentSkinState() const override;

    /// There is another question, or none any more.
    virtual void onVotingElement();

    SkinPart<QQuickItem> statusDisplay{this, "statusDisplay", SkinPartBase::Required};
    SkinPart<QQuickItem> questionDisplay{this, "questionDisplay", SkinPartBase::Required};
    SkinPart<FailsafeImage> imageDisplay{this, "imageDisplay", SkinPartBase::Required};
    SkinPart<FailsafeImage> imageSolutionDisplay{this, "imageSolutionDisplay", SkinPartBase::Required};
    /// An animation that waits for `startDelay` milliseconds and then uncovers the solution's picture.
    SkinPart<QObject> fadeImage{this, "fadeImage", SkinPartBase::Required};
    SkinPart<QQuickItem> answerArea{this, "answerArea", SkinPartBase::Required};
    // Each makes a new answer area of its kind.
    SkinPart<QQmlComponent> fctMultipleChoice{this, "fctMultipleChoice", SkinPartBase::Required};
    SkinPart<QQmlComponent> fctSingleChoice{this, "fctSingleChoice", SkinPartBase::Required};
    SkinPart<QQmlComponent> fctSort{this, "fctSort", SkinPartBase::Required};
    SkinPart<QQmlComponent> fctText{this, "fctText", SkinPartBase::Required};
    SkinPart<QQmlComponent> fctNumeric{this, "fctNumeric", SkinPartBase::Required};

private:
    /// Null for a question that is not answered here.
    QQmlComponent *getAnswerAreaElement(int type) const;
    void updateImage(FailsafeImage *display, const QString &name);
    void updateAnswerArea(const ElementBase &element);
    void startFade();
};
