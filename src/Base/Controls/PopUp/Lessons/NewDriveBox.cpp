#include "NewDriveBox.h"

#include "Enum.h"
#include "GetText.h"
#include "LessonBoxes.h"
#include "WriteLabel.h"

#include <QScopedValueRollback>

using namespace Qt::StringLiterals;

namespace {

constexpr int DurationStep = 5;
constexpr int DurationEnd = 600;

int minutesOfDay(const TimeSelector &selector)
{
    return selector.hours() * 60 + selector.minutes();
}

/// How many lessons the minutes make.
QString feedback(double minutes)
{
    const double trips = minutes / Enum::PRAXIS_TRIP_OfficialDuration;
    // Schools write them like this, whatever the language.
    return getText(trips > 1 ? u"TheoryLesson.TimeFeedback2"_s : u"TheoryLesson.TimeFeedback"_s,
                   QString::number(trips, 'f', 1).replace(u'.', u','),
                   QString::number(Enum::PRAXIS_TRIP_OfficialDuration));
}

} // namespace

QString NewDriveBox::title() const
{
    return getText(u"TheoryLesson.AddTrip"_s);
}

QStringList NewDriveBox::choiceScrollerDurationList() const
{
    QStringList texts;
    for (int minutes = DurationStep; minutes < DurationEnd; minutes += DurationStep)
        texts.append(QString::number(minutes));
    return texts;
}

void NewDriveBox::partAdded(const SkinPartBase &part)
{
    ScaledSkinnablePopUpElement::partAdded(part);
    onClick(part, btnCancel, [this] { closePopUp(); });
    onClick(part, btnSave, [this] { save(); });
    onClick(part, durationToggleButton, [this] {
        if (!durationToggleButton->selected())
            showTimes(false);
    });
    onClick(part, timeToggleButton, [this] {
        if (!timeToggleButton->selected())
            showTimes(true);
    });
    onClick(part, btnInfoDuration, [] { showLessonInfo(u"Info.TheoryLesson.Duration"_s); });
    onClick(part, btnInfoTime, [] { showLessonInfo(u"Info.TheoryLesson.Time"_s); });
    if (part == durationLblFeedback)
        writeLabel(durationLblFeedback, feedback(m_currentDuration));
    else if (part == choiceScrollerDuration)
        connect(choiceScrollerDuration, &ChoiceSideScroller::currentCenterItemChanged, this, [this] {
            if (durationToggleButton->selected())
                setCurrentDuration(choiceScrollerDuration->currentCenterItem().toDouble());
        });
    else if (part == startTimeSelector)
        connect(startTimeSelector, &TimeSelector::change, this,
                [this] { onTimeChange(startTimeSelector, endTimeSelector); });
    else if (part == endTimeSelector)
        connect(endTimeSelector, &TimeSelector::change, this,
                [this] { onTimeChange(endTimeSelector, startTimeSelector); });
}

void NewDriveBox::showTimes(bool byTime)
{
    durationToggleButton->setSelected(!byTime);
    timeToggleButton->setSelected(byTime);
    durationView->setVisible(!byTime);
    timeView->setVisible(byTime);
    if (byTime) {
        const QScopedValueRollback adjusting(m_isAdjusting, true);
        endTimeSelector->update(14, 45);
        startTimeSelector->update(14, 0);
    }
    setCurrentDuration(byTime ? 45 : choiceScrollerDuration->currentCenterItem().toDouble());
}

void NewDriveBox::setCurrentDuration(double minutes)
{
    m_currentDuration = minutes;
    writeLabel(timeToggleButton->selected() ? timeLblFeedback : durationLblFeedback, feedback(minutes));
}

void NewDriveBox::onTimeChange(const TimeSelector *changed, TimeSelector *other)
{
    if (!timeToggleButton->selected() || m_isAdjusting)
        return;
    const int span = minutesOfDay(*endTimeSelector) - minutesOfDay(*startTimeSelector);
    if (span < DurationStep) {
        const QScopedValueRollback adjusting(m_isAdjusting, true);
        other->update(changed->hours(), changed->minutes());
    }
    setCurrentDuration(std::max(DurationStep, span));
}

void NewDriveBox::save()
{
    // A second tap must not record the trip again while the box closes.
    if (!std::exchange(m_isSaved, true))
        emit driveselected(m_currentDuration);
    closePopUp();
}

#include "moc_NewDriveBox.cpp"
