#pragma once

#include <QQmlComponent>

#include "SkinnedComponent.h"
#include "StateButton.h"

/// The questions of the current class of an exam as numbers, and the classes. A tap leads to the question or
/// class; the answer that is being entered is kept.
class IndexBar : public SkinnedComponent
{
    Q_OBJECT
    OBSERVABLE(IQuestionContainer *, questions, Questions, nullptr, followQuestions())
    /// On phones the numbers are in a drawer.
    OBSERVABLE(bool, expanded, Expanded, false, invalidateSkinState())
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    /// The one on the screen; null while there is none.
    static IndexBar *instance();

protected:
    QString currentSkinState() const override;
    void enterScreen() override;
    void leaveScreen() override;

    static constexpr auto Required = SkinPartBase::Required;
    SkinPart<QQuickItem> buttonContainer{this, "buttonContainer", Required};
    /// Makes a StateButton.
    SkinPart<QQmlComponent> fctStateButton{this, "fctStateButton", Required};
    SkinPart<QQuickItem> examClassBar{this, "examClassBar"};
    /// Makes a ClassButton.
    SkinPart<QQmlComponent> fctExamClassBarButton{this, "fctExamClassBarButton"};
    /// Has `columns`, which are set on phones.
    SkinPart<QObject> buttonContainerLayout{this, "buttonContainerLayout"};

private:
    void followQuestions();
    void updateClassBar();
    void updateButtons();
    void updateLabels();
    void updateButton(StateButton &button);
    void onQuestionChanged();
    void onExamClassChanged();
    void provideButtons(qsizetype count);

    QList<QMetaObject::Connection> m_following;
    QList<std::shared_ptr<IQuestion>> m_questionList;
    QPointer<StateButton> m_currentButton;
};
