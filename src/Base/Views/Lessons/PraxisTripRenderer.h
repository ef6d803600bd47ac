#pragma once

#include "IconButton.h"
#include "ItemRenderer.h"
#include "PraxisClass.h"

/// The driving lessons of a licence class, its special trips and its exam. Unless the school records them,
/// the student does it here.
class PraxisTripRenderer : public ItemRenderer
{
    Q_OBJECT
    Q_PROPERTY(QString drivingLessons READ drivingLessons NOTIFY change)
    Q_PROPERTY(QString roadTrips READ roadTrips NOTIFY change)
    Q_PROPERTY(QString autobahnTrips READ autobahnTrips NOTIFY change)
    Q_PROPERTY(QString nightTrips READ nightTrips NOTIFY change)
    Q_PROPERTY(QString practicalExamDateString READ practicalExamDateString NOTIFY change)
    Q_PROPERTY(QString practicalExamTimeString READ practicalExamTimeString NOTIFY change)
    /// The class asks for special trips.
    Q_PROPERTY(bool showBottomArea READ showBottomArea NOTIFY change)
    Q_PROPERTY(bool showDriveInfoLabel READ showDriveInfoLabel NOTIFY change)
    Q_PROPERTY(QString driveInfoLabeltext READ driveInfoLabeltext NOTIFY change)
    /// The exam date is the student's to enter, and due.
    Q_PROPERTY(bool wantsExamDate READ wantsExamDate NOTIFY change)
    QML_ELEMENT

public:
    explicit PraxisTripRenderer(QQuickItem *parent = nullptr);

    QString drivingLessons() const;
    QString roadTrips() const;
    QString autobahnTrips() const;
    QString nightTrips() const;
    QString practicalExamDateString() const;
    QString practicalExamTimeString() const;
    bool showBottomArea() const;
    bool showDriveInfoLabel() const;
    QString driveInfoLabeltext() const;
    bool wantsExamDate() const;

signals:
    void change();

protected:
    void partAdded(const SkinPartBase &part) override;
    void onDataChange() override;

    SkinPart<PushButton> newDriveBtn{this, "newDriveBtn", SkinPartBase::Required};
    SkinPart<PushButton> changeBtn{this, "changeBtn", SkinPartBase::Required};
    SkinPart<PushButton> btnSetExamDate{this, "btnSetExamDate", SkinPartBase::Required};
    SkinPart<PushButton> btnPraxisInfo{this, "btnPraxisInfo", SkinPartBase::Required};
    SkinPart<PushButton> increaseRoadTripsBtn{this, "increaseRoadTripsBtn", SkinPartBase::Required};
    SkinPart<PushButton> decreaseRoadTripsBtn{this, "decreaseRoadTripsBtn", SkinPartBase::Required};
    SkinPart<PushButton> increaseHighwayTripsBtn{this, "increaseHighwayTripsBtn", SkinPartBase::Required};
    SkinPart<PushButton> decreaseHighwayTripsBtn{this, "decreaseHighwayTripsBtn", SkinPartBase::Required};
    SkinPart<PushButton> increaseNightTripsBtn{this, "increaseNightTripsBtn", SkinPartBase::Required};
    SkinPart<PushButton> decreaseNightTripsBtn{this, "decreaseNightTripsBtn", SkinPartBase::Required};

private:
    using Count = double (PraxisClass::*)() const;
    using SetCount = void (PraxisClass::*)(double);

    std::shared_ptr<PraxisClass> praxisClass() const { return data().value<std::shared_ptr<PraxisClass>>(); }
    void changeCount(Count count, SetCount setCount, int difference);
    void recordTrip();

    QMetaObject::Connection m_following;
};
