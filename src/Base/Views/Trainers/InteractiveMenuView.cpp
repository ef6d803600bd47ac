/*
 * Builds the tab bar of the trainers and puts the current state's trainer below it. One pass over
 * a table sets up each tab, its divider and, for the matching row, the trainer itself. A tap only
 * switches the state; Viewer then makes a new view, so selection and trainer are set just once
 * here.
 */
#include "InteractiveMenuView.h"

#include "Accessors.h"
#include "Account.h"
#include "ApplicationFeatureContainer.h"
#include "Enum.h"
#include "RoadlensUtil.h"
#include "SessionData.h"
#include "StatusManager.h"

bool InteractiveMenuView::offersRoadlens()
{
    return status().isIn({Enum::STATE_Roadlens}) && SessionData::account().hasRoadlens();
}

void InteractiveMenuView::startRoadlens()
{
    RoadlensUtil::startRoadlens();
}

void InteractiveMenuView::componentComplete()
{
    SkinnedComponent::componentComplete();
    if (!contentArea)
        return;
    struct Trainer
    {
        TouchButton *tab;
        bool isAvailable;
        QString state;
        QQuickItem *divider;
        QQmlComponent *factory;
    };
    const Trainer trainers[] = {
        {btnPracticalPackages, features().interactivePracticalPackages(), Enum::STATE_PracticalPackages,
         drPracticalPackages, fctPracticalPackagesMenu},
        {btnPerceptionQuestions, features().interactivePerceptionQuestions, Enum::STATE_PerceptionQuestions,
         drPerceptionQuestions, fctPerceptionQuestionsMenu},
        {btnBreakingDistance, features().interactiveBreakingDistance, Enum::STATE_BreakingDistance,
         drBreakingDistance, fctBreakingDistance},
        {btnRightOfWaySituation, features().interactiveRightOfWaySituation, Enum::STATE_RightOfWaySituation,
         drRightOfWaySituation, fctRightOfWaySituation},
        {btnPracticalModules, features().interactivePracticalModules, Enum::STATE_PracticalModules,
         drPracticalModules, fctPracticalModulesMenu},
        // No player for these videos exists yet.
        {btn360Videos, false, Enum::STATE_360Videos, nullptr, fct360Videos},
    };

    QQuickItem *lastDivider = nullptr;
    for (const auto &[tab, isAvailable, state, divider, factory] : trainers) {
        const bool isCurrent = status().currentState() == state;
        tab->setSelected(isCurrent);
        tab->setShown(isAvailable);
        // The state is copied into the slot, as the table is gone when the tap comes.
        connect(tab, &TouchButton::clicked, this, [state] { status().switchToState(state); });
        // A divider stands only between two tabs.
        if (divider)
            divider->setVisible(false);
        if (isAvailable) {
            // A tab's divider waits until a later available tab turns up: with only the first and
            // third available, the first divider shows and the third stays hidden.
            if (lastDivider)
                lastDivider->setVisible(true);
            lastDivider = divider;
        }
        // In the Roadlens state no row matches, so the content area gets no trainer from here.
        if (isCurrent) {
            auto *trainer = qobject_cast<QQuickItem *>(factory->create(qmlContext(factory)));
            // The QObject parent owns and deletes the trainer, the item parent puts it on the
            // screen.
            trainer->setParent(contentArea);
            trainer->setParentItem(contentArea);
        }
    }
}

#include "moc_InteractiveMenuView.cpp"
