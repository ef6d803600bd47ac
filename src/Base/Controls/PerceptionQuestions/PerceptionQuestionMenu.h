#pragma once

#include "DataGroup.h"
#include "SkinnedComponent.h"

/// The perception questions of the account.
class PerceptionQuestionMenu : public SkinnedComponent
{
    Q_OBJECT
    /// The account has none.
    OBSERVABLE(bool, isEmpty, IsEmpty, false)
    OBSERVABLE(bool, hasFailed, HasFailed, false)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    /// The next menu begins at its top.
    static void resetScrollPosition();

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;
    void leaveScreen() override;

    SkinPart<DataGroup> dgPerceptionQuestions{this, "dgPerceptionQuestions", SkinPartBase::Required};

private:
    void load();
    void updateList();
    void showFailure();
};
