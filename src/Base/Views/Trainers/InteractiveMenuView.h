#pragma once

#include "SkinnedComponent.h"
#include "TouchButton.h"

#include <QQmlComponent>

/// The screen of the practical training: a tab for each trainer of the account, and below them the trainer of
/// the current state.
class InteractiveMenuView : public SkinnedComponent
{
    Q_OBJECT
    /// The state of the driving-video trainer has no trainer in the app, only the way to it.
    Q_PROPERTY(bool offersRoadlens READ offersRoadlens CONSTANT)
    QML_ELEMENT

public:
    using SkinnedComponent::SkinnedComponent;

    static bool offersRoadlens();
    Q_INVOKABLE void startRoadlens();

protected:
    void componentComplete() override;

private:
    SkinPart<TouchButton> btnPracticalPackages{this, "btnPracticalPackages", SkinPartBase::Required};
    SkinPart<TouchButton> btnPerceptionQuestions{this, "btnPerceptionQuestions", SkinPartBase::Required};
    SkinPart<TouchButton> btnBreakingDistance{this, "btnBreakingDistance", SkinPartBase::Required};
    SkinPart<TouchButton> btnRightOfWaySituation{this, "btnRightOfWaySituation", SkinPartBase::Required};
    SkinPart<TouchButton> btnPracticalModules{this, "btnPracticalModules", SkinPartBase::Required};
    SkinPart<TouchButton> btn360Videos{this, "btn360Videos", SkinPartBase::Required};

    // Each stands behind the tab of its name.
    SkinPart<QQuickItem> drPracticalPackages{this, "drPracticalPackages", SkinPartBase::Required};
    SkinPart<QQuickItem> drPerceptionQuestions{this, "drPerceptionQuestions", SkinPartBase::Required};
    SkinPart<QQuickItem> drBreakingDistance{this, "drBreakingDistance", SkinPartBase::Required};
    SkinPart<QQuickItem> drRightOfWaySituation{this, "drRightOfWaySituation", SkinPartBase::Required};
    SkinPart<QQuickItem> drPracticalModules{this, "drPracticalModules", SkinPartBase::Required};

    SkinPart<QQuickItem> contentArea{this, "contentArea", SkinPartBase::Required};
    SkinPart<QQmlComponent> fctPracticalPackagesMenu{this, "fctPracticalPackagesMenu",
                                                     SkinPartBase::Required};
    SkinPart<QQmlComponent> fctPerceptionQuestionsMenu{this, "fctPerceptionQuestionsMenu",
                                                       SkinPartBase::Required};
    SkinPart<QQmlComponent> fctBreakingDistance{this, "fctBreakingDistance", SkinPartBase::Required};
    SkinPart<QQmlComponent> fctRightOfWaySituation{this, "fctRightOfWaySituation", SkinPartBase::Required};
    SkinPart<QQmlComponent> fctPracticalModulesMenu{this, "fctPracticalModulesMenu", SkinPartBase::Required};
    SkinPart<QQmlComponent> fct360Videos{this, "fct360Videos", SkinPartBase::Required};
};
