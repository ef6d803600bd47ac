/*
 * Fills the practice tile with one control per trainer and leads to the trainer that was clicked.
 * As each control is added, partAdded decides whether it shows and which state it opens.
 * Percentages are written on entering the screen and whenever the student or the Roadlens status
 * changes. A click passes through openTrainer, which may be stopped there, and then enterTrainer.
 */
#include "PraxisTile.h"

#include "Accessors.h"
#include "ApplicationFeatureContainer.h"
#include "Edition.h"
#include "Enum.h"
#include "Guide.h"
#include "RoadlensStatusContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "Student.h"
#include "TileCommands.h"

#include <cmath>

using namespace Enum;
using namespace Qt::StringLiterals;

PraxisTile::PraxisTile(QQuickItem *parent) : TileBase(parent)
{
    // Set before parts arrive, since partAdded and addControl read it to choose between figures
    // and buttons.
    setShowsButtons(edition().buttonsOnPraxisTile);
}

void PraxisTile::partAdded(const SkinPartBase &part)
{
    TileBase::partAdded(part);
    // Splits the controls into two sets: the statistics need it false, the buttons need it true,
    // so a control of the wrong set stays hidden even if its feature is on.
    const bool isPartner = showsButtons();
    if (part == statisticRoadlens)
        addControl(statisticRoadlens, showsRoadlens(), STATE_Roadlens);
    else if (part == statisticPracticalPackages)
        addControl(statisticPracticalPackages, !isPartner && features().interactivePracticalPackages(),
                   STATE_PracticalPackages);
    else if (part == statisticPracticalModules)
        addControl(statisticPracticalModules, !isPartner && features().interactivePracticalModules,
                   STATE_PracticalModules);
    else if (part == statisticPerceptionQuestions)
        addControl(statisticPerceptionQuestions, !isPartner && features().interactivePerceptionQuestions,
                   STATE_PerceptionQuestions);
    else if (part == statisticGearlingPerceptionQuestions)
        addControl(statisticGearlingPerceptionQuestions,
                   isPartner && features().interactivePerceptionQuestions, STATE_PerceptionQuestions);
    else if (part == statisticGearlingBreakingDistance)
        addControl(statisticGearlingBreakingDistance, isPartner && features().interactiveBreakingDistance,
                   STATE_BreakingDistance);
    else if (part == statisticGearlingRightOfWaySituation)
        addControl(statisticGearlingRightOfWaySituation,
                   isPartner && features().interactiveRightOfWaySituation, STATE_RightOfWaySituation);
}

bool PraxisTile::showsRoadlens() const
{
    // The device keeps no figures of it.
    return !showsButtons() && student().hasRoadlens() && SessionData::roadlensStatus().exams().count() > 0;
}

void PraxisTile::addControl(PushButton *control, bool isShown, const QString &state)
{
    control->setShown(isShown);
    // Guarded pointers, so a control that is destroyed reads as null in currentSkinState.
    m_controls += control;
    connect(control, &PushButton::hoveredChanged, this, &PraxisTile::invalidateSkinState);
    // The partner's buttons are left out here and stay usable on a phone.
    if (Guide::instance().isPhone() && !showsButtons()) {
        // Too small for fingers: these only show the progress.
        control->setAcceptedMouseButtons(Qt::NoButton);
        control->setAcceptTouchEvents(false);
        control->setActiveFocusOnTab(false);
        // Should the control still signal a click, it counts as one on the tile.
        connect(control, &PushButton::clicked, this, &PraxisTile::handleClick);
    } else {
        connect(control, &PushButton::clicked, this, [this, state] { openTrainer(state); });
    }
}

QString PraxisTile::currentSkinState() const
{
    // While the pointer is over an inner control, the tile itself keeps its normal look. The hover
    // connection in addControl makes this be asked again.
    const bool isControlHovered = std::ranges::any_of(
        m_controls, [](const QPointer<PushButton> &control) { return control && control->isHovered(); });
    return isControlHovered ? u"normal"_s : TileBase::currentSkinState();
}

void PraxisTile::enterScreen()
{
    TileBase::enterScreen();
    subscribe(&student(), &Student::change, this, &PraxisTile::showPercentages);
    subscribe(&SessionData::roadlensStatus(), &RoadlensStatusContainer::change, this,
              &PraxisTile::showPercentages);
    showPercentages();
}

void PraxisTile::showPercentages()
{
    const auto show = [](PraxisStatistic *statistic, double percentage) {
        // Of nothing, nothing is done.
        if (statistic)
            statistic->setPercentage(std::isnan(percentage) ? 0 : percentage);
    };
    // Exams may arrive after the part was added, and the count going from 0 to 1 can make the
    // control appear.
    if (statisticRoadlens)
        statisticRoadlens->setShown(showsRoadlens());
    show(statisticRoadlens, SessionData::roadlensStatus().exams().progressPercentage());
    show(statisticPracticalPackages, student().practicalPackageCorrectPercentage());
    show(statisticPracticalModules, student().practicalModuleCorrectPercentage());
    show(statisticPerceptionQuestions, student().perceptionQuestionCorrectPercentage());
}

void PraxisTile::openTrainer(const QString &state)
{
    // An enforced exam goes before any trainer, so it is tried first.
    if (TileCommands::startEnforcedExam())
        return;
    // On false the trainer is entered right here; otherwise going on is left to the callback, so
    // it is not entered twice.
    if (!status().refusesOffline(this, [this, state] { enterTrainer(state); }))
        enterTrainer(state);
}

void PraxisTile::enterTrainer(const QString &state)
{
    // That one has no screen in the app.
    if (state == STATE_Roadlens)
        return TileCommands::startRoadlens();
    // Roadlens has returned above, so starting it does not mark the practice as begun.
    settings().setStudentPraxisStarted(true);
    status().goToState(state);
}

#include "moc_PraxisTile.cpp"
