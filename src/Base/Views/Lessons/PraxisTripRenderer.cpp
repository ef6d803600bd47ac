#include "PraxisTripRenderer.h"

#include "Enum.h"
#include "GetText.h"
#include "LessonBoxes.h"
#include "LessonStatusContainer.h"
#include "ManagementStatusContainer.h"
#include "NewDriveBox.h"
#include "PopUpStack.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "StringUtil.h"

#include <cmath>

using namespace Qt::StringLiterals;

namespace {

constexpr double HighestCount = 99;

QString countText(double count)
{
    return SessionData::stringTable().getNumberString(count);
}

/// Whatever was saved has brought new records, while a row may still have the old one.
std::shared_ptr<PraxisClass> latest(const std::shared_ptr<PraxisClass> &shown)
{
    return shown ? SessionData::lessonStatus().classPraxisInfo(shown->theoryLessonClass()) : nullptr;
}

} // namespace

PraxisTripRenderer::PraxisTripRenderer(QQuickItem *parent) : ItemRenderer(parent)
{
    setInteractive(false);
}

QString PraxisTripRenderer::drivingLessons() const
{
    // Those of 45 minutes, in which the school counts the required ones.
    return praxisClass()
               ? countText(praxisClass()->practiceTripMinutes() / Enum::PRAXIS_TRIP_OfficialDuration)
               : QString();
}

QString PraxisTripRenderer::roadTrips() const
{
    return praxisClass() ? countText(praxisClass()->roadTripCount()) : QString();
}

QString PraxisTripRenderer::autobahnTrips() const
{
    return praxisClass() ? countText(praxisClass()->autobahnTripCount()) : QString();
}

QString PraxisTripRenderer::nightTrips() const
{
    return praxisClass() ? countText(praxisClass()->nightTripCount()) : QString();
}

QString PraxisTripRenderer::practicalExamDateString() const
{
    const QDateTime date = praxisClass() ? praxisClass()->examDate() : QDateTime();
    if (!date.isValid())
        return {};
    const StringTableContainer &texts = SessionData::stringTable();
    return SessionData::managementStatus().practicalLessonsFromTally() ? texts.getLongDateString(date)
                                                                       : texts.getShortDateString(date);
}

QString PraxisTripRenderer::practicalExamTimeString() const
{
    // The school tells the day only.
    const QDateTime date = praxisClass() && !SessionData::managementStatus().practicalLessonsFromTally()
                               ? praxisClass()->examDate()
                               : QDateTime();
    return date.isValid() ? SessionData::stringTable().getShortTimeString(date) : QString();
}

bool PraxisTripRenderer::showBottomArea() const
{
    static const QStringList without{u"AM"_s, u"L"_s, u"T"_s, u"MOFA"_s};
    return praxisClass() && !without.contains(praxisClass()->theoryLessonClass());
}

bool PraxisTripRenderer::showDriveInfoLabel() const
{
    return praxisClass() &&
           (praxisClass()->theoryLessonClass() == "MOFA"_L1 || praxisClass()->mandatoryPracticeTrips() > 0);
}

QString PraxisTripRenderer::driveInfoLabeltext() const
{
    if (!praxisClass())
        return {};
    if (praxisClass()->theoryLessonClass() == "MOFA"_L1)
        return getText(u"TheoryLesson.DriveInfoTextMofa"_s);
    return getText(u"TheoryLesson.DriveInfoTextMandatory"_s,
                   StringUtil::fromNumber(praxisClass()->mandatoryPracticeTrips()));
}

bool PraxisTripRenderer::wantsExamDate() const
{
    return praxisClass() && !praxisClass()->examDate().isValid() &&
           (praxisClass()->isExamDateSelectionAllowed() || praxisClass()->showRefusedHeaderInfo());
}

void PraxisTripRenderer::partAdded(const SkinPartBase &part)
{
    ItemRenderer::partAdded(part);
    const auto records = [&](const SkinPart<PushButton> &button, auto action) {
        onClick(part, button, action);
        if (part == button)
            button->setShown(!SessionData::managementStatus().practicalLessonsFromTally());
    };
    const auto counts = [&](const SkinPart<PushButton> &increase, const SkinPart<PushButton> &decrease,
                            Count count, SetCount setCount) {
        records(increase, [=, this] { changeCount(count, setCount, 1); });
        records(decrease, [=, this] { changeCount(count, setCount, -1); });
    };
    counts(increaseRoadTripsBtn, decreaseRoadTripsBtn, &PraxisClass::roadTripCount,
           &PraxisClass::setRoadTripCount);
    counts(increaseHighwayTripsBtn, decreaseHighwayTripsBtn, &PraxisClass::autobahnTripCount,
           &PraxisClass::setAutobahnTripCount);
    counts(increaseNightTripsBtn, decreaseNightTripsBtn, &PraxisClass::nightTripCount,
           &PraxisClass::setNightTripCount);
    records(newDriveBtn, [this] { recordTrip(); });
    records(changeBtn, [this] {
        if (const auto current = latest(praxisClass()))
            current->showChangeExamDate();
    });
    onClick(part, btnSetExamDate, [this] {
        if (const auto current = latest(praxisClass()))
            current->showExamDateSelection();
    });
    onClick(part, btnPraxisInfo, [] {
        showLessonInfo(SessionData::managementStatus().practicalLessonsFromTally()
                           ? u"Info.TheoryLesson.TallyPraxis"_s
                           : u"Info.TheoryLesson.Praxis"_s);
    });
}

void PraxisTripRenderer::onDataChange()
{
    disconnect(m_following);
    if (praxisClass()) {
        setLabel(SessionData::stringTable().getLicenseClassText(praxisClass()->theoryLessonClass()));
        m_following = connect(praxisClass().get(), &PraxisClass::change, this, &PraxisTripRenderer::change);
        praxisClass()->checkPraxisExamInfo();
    }
    emit change();
}

void PraxisTripRenderer::changeCount(Count count, SetCount setCount, int difference)
{
    const auto current = latest(praxisClass());
    if (!current)
        return;
    const double before = ((*current).*count)();
    if (difference > 0 ? before < HighestCount : before > 0)
        ((*current).*setCount)(std::clamp(before + difference, 0.0, HighestCount));
    current->checkPraxisExamInfo();
}

void PraxisTripRenderer::recordTrip()
{
    if (!praxisClass())
        return;
    auto *box = new NewDriveBox;
    // The row may show another class by then.
    connect(box, &NewDriveBox::driveselected, box, [shown = praxisClass()](double duration) {
        const auto current = latest(shown);
        if (!current)
            return;
        current->setPracticeTripMinutes(
            std::min(PraxisClass::MaximumMinutes, current->practiceTripMinutes() + duration));
        current->checkPraxisExamInfo();
        SessionData::lessonStatus().save();
    });
    PopUpStack::instance().showPopUp(box);
}

#include "moc_PraxisTripRenderer.cpp"
