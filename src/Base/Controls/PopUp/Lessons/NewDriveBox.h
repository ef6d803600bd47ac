#pragma once

#include "ChoiceSideScroller.h"
#include "IconButton.h"
#include "ScaledSkinnablePopUpElement.h"
#include "TimeSelector.h"

/// Records how long a trip took: by its minutes, or by when it began and ended.
class NewDriveBox : public ScaledSkinnablePopUpElement
{
    Q_OBJECT
    Q_PROPERTY(QString title READ title CONSTANT)
    Q_PROPERTY(QStringList choiceScrollerDurationList READ choiceScrollerDurationList CONSTANT)
    QML_ELEMENT

public:
    using ScaledSkinnablePopUpElement::ScaledSkinnablePopUpElement;

    QString title() const override;
    QStringList choiceScrollerDurationList() const;
    PushButton *wayOut() const override { return btnCancel; }

signals:
    /// The student saves a trip of so many minutes.
    void driveselected(double duration);

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<IconButton> btnCancel{this, "btnCancel", SkinPartBase::Required};
    SkinPart<IconButton> btnSave{this, "btnSave", SkinPartBase::Required};
    SkinPart<IconButton> durationToggleButton{this, "durationToggleButton", SkinPartBase::Required};
    SkinPart<IconButton> timeToggleButton{this, "timeToggleButton", SkinPartBase::Required};
    SkinPart<QQuickItem> durationView{this, "durationView", SkinPartBase::Required};
    SkinPart<ChoiceSideScroller> choiceScrollerDuration{this, "choiceScrollerDuration",
                                                        SkinPartBase::Required};
    SkinPart<QQuickItem> durationLblFeedback{this, "durationLblFeedback", SkinPartBase::Required};
    SkinPart<PushButton> btnInfoDuration{this, "btnInfoDuration"};
    SkinPart<QQuickItem> timeView{this, "timeView", SkinPartBase::Required};
    SkinPart<TimeSelector> startTimeSelector{this, "startTimeSelector", SkinPartBase::Required};
    SkinPart<TimeSelector> endTimeSelector{this, "endTimeSelector", SkinPartBase::Required};
    SkinPart<QQuickItem> timeLblFeedback{this, "timeLblFeedback", SkinPartBase::Required};
    SkinPart<PushButton> btnInfoTime{this, "btnInfoTime"};

private:
    void showTimes(bool byTime);
    void setCurrentDuration(double minutes);
    void onTimeChange(const TimeSelector *changed, TimeSelector *other);
    void save();

    double m_currentDuration = 45;
    /// One time follows the other.
    bool m_isAdjusting = false;
    bool m_isSaved = false;
};
