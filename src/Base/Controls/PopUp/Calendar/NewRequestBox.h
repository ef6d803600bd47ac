#pragma once

#include <QDateTime>

#include "ChoiceScroller.h"
#include "DropdownRenderer.h"
#include "ExtendedIconButton.h"
#include "ScaledSkinnablePopUpElement.h"
#include "TimeSlotSelector.h"

class LocationItem;
class VehicleItem;

/// Lets the student request a lesson in a free time of the instructor whose calendar is active.
class NewRequestBox : public ScaledSkinnablePopUpElement
{
    Q_OBJECT
    /// The day, and when the lesson begins.
    OBSERVABLE(QDateTime, date, Date, {})
    Q_PROPERTY(bool isSimulator READ isSimulator NOTIFY choicesChanged)
    /// There are times to choose from.
    Q_PROPERTY(bool hasTimes READ hasTimes NOTIFY timesChanged)
    /// Why there are none; empty while that is not known.
    Q_PROPERTY(QString noTimesText READ noTimesText NOTIFY timesChanged)
    /// They could not be loaded, which does not mean that there are none.
    Q_PROPERTY(bool hasFailed READ hasFailed NOTIFY timesChanged)
    // There is something to choose
    Q_PROPERTY(bool hasVehicles READ hasVehicles NOTIFY choicesChanged)
    Q_PROPERTY(bool hasLocations READ hasLocations NOTIFY choicesChanged)
    Q_PROPERTY(bool isVehicleChosen READ isVehicleChosen NOTIFY choicesChanged)
    Q_PROPERTY(bool isLocationChosen READ isLocationChosen NOTIFY choicesChanged)
    QML_ELEMENT

public:
    using ScaledSkinnablePopUpElement::ScaledSkinnablePopUpElement;

    /// Opens the box for that time, or says why no lesson can be requested then.
    static void open(const QDateTime &date);

    QString spokenTitle() const override;

    bool isSimulator() const;
    bool hasTimes() const;
    QString noTimesText() const;
    bool hasFailed() const { return m_times == Times::Failed; }
    bool hasVehicles() const;
    bool hasLocations() const;
    bool isVehicleChosen() const { return bool(m_vehicle); }
    bool isLocationChosen() const { return bool(m_location); }

    /// Minutes, of the chosen start time.
    QStringList durations() const;
    /// Loads the free times of the day.
    void reloadTimeTableSlots();
    PushButton *wayOut() const override { return btnClose; }

signals:
    void choicesChanged();
    void timesChanged();

protected:
    void partAdded(const SkinPartBase &part) override;
    void componentComplete() override;
    void enterScreen() override;

    static constexpr auto Required = SkinPartBase::Required;
    SkinPart<IconButton> btnClose{this, "btnClose", Required};
    SkinPart<IconButton> btnSent{this, "btnSent", Required};
    SkinPart<IconButton> btnDateSelection{this, "btnDateSelection", Required};
    SkinPart<TimeSlotSelector> startTimeSlotSelector{this, "startTimeSlotSelector", Required};
    SkinPart<PushButton> btnRetry{this, "btnRetry", Required};
    SkinPart<ChoiceScroller> choiceScrollerDuration{this, "choiceScrollerDuration", Required};
    SkinPart<IconButton> btnVehicleSelection{this, "btnVehicleSelection", Required};
    SkinPart<IconButton> btnLocationSelection{this, "btnLocationSelection", Required};
    SkinPart<ExtendedIconButton> btnInstructorSelection{this, "btnInstructorSelection", Required};

private:
    void showChoices();
    void chooseDate();
    void chooseVehicle();
    void chooseLocation();
    void onTimetableLoaded();

    enum class Times { Loading, Loaded, Failed };
    void showTimes(Times times);
    void takeStart();
    void showDurations();

    void send();

    Times m_times = Times::Loading;
    std::shared_ptr<VehicleItem> m_vehicle;
    std::shared_ptr<LocationItem> m_location;
};

/// A vehicle of the driving school.
class DropdownCalendarVehicleRenderer : public DropdownRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DropdownRenderer::DropdownRenderer;

protected:
    void showItem(const QVariant &item) override;
};

/// A place where a lesson may begin.
class DropdownCalendarLocationRenderer : public DropdownRenderer
{
    Q_OBJECT
    QML_ELEMENT

public:
    using DropdownRenderer::DropdownRenderer;

protected:
    void showItem(const QVariant &item) override;
};
