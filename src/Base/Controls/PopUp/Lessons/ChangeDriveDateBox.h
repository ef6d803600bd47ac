#pragma once

#include <QDateTime>

#include <functional>

#include "ChoiceScroller.h"
#include "ScaledSkinnablePopUpElement.h"
#include "TimeSelector.h"

/// Lets the student correct the time of all practice trips of a class, in trips of 45 minutes and tenths of
/// them, and the date of the practical exam.
class ChangeDriveDateBox : public ScaledSkinnablePopUpElement
{
    Q_OBJECT
    Q_PROPERTY(QString title READ title WRITE setTitle NOTIFY change)
    OBSERVABLE(double, minutes, Minutes, 0)
    /// The exam; no date without one.
    Q_PROPERTY(QDateTime selectedDate READ selectedDate WRITE setSelectedDate NOTIFY change)
    OBSERVABLE(bool, mayChooseExamDate, MayChooseExamDate, false)
    /// Gets what the student saves. It is not called when there is nothing to save.
    Q_PROPERTY(ChangeDriveDateBox::Answer answer READ answer WRITE setAnswer)
    Q_PROPERTY(QStringList choiceScrollerHoursLeftList READ choiceScrollerHoursLeftList CONSTANT)
    Q_PROPERTY(QStringList choiceScrollerHoursRightList READ choiceScrollerHoursRightList CONSTANT)
    /// Between the drums, as the student writes it.
    Q_PROPERTY(QString decimalPoint READ decimalPoint CONSTANT)
    Q_PROPERTY(QString examDay READ examDay NOTIFY change)
    QML_ELEMENT

public:
    using Answer = std::function<void(double minutes, const QDateTime &examDate)>;

    using ScaledSkinnablePopUpElement::ScaledSkinnablePopUpElement;

    QString title() const override { return m_title; }
    void setTitle(const QString &title);
    QDateTime selectedDate() const { return m_selectedDate; }
    void setSelectedDate(const QDateTime &date);
    Answer answer() const { return m_answer; }
    void setAnswer(const Answer &answer) { m_answer = answer; }

    QStringList choiceScrollerHoursLeftList() const;
    QStringList choiceScrollerHoursRightList() const;
    QString decimalPoint() const;
    QString examDay() const;
    /// The minutes as they were, unless the student has moved a drum.
    double selectedDuration() const;
    PushButton *wayOut() const override { return btnCancel; }

signals:
    void change();

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    SkinPart<IconButton> btnCancel{this, "btnCancel", SkinPartBase::Required};
    SkinPart<IconButton> btnSave{this, "btnSave", SkinPartBase::Required};
    SkinPart<ChoiceScroller> choiceScrollerHoursLeft{this, "choiceScrollerHoursLeft", SkinPartBase::Required};
    SkinPart<ChoiceScroller> choiceScrollerHoursRight{this, "choiceScrollerHoursRight",
                                                      SkinPartBase::Required};
    SkinPart<QQuickItem> examGroup{this, "examGroup", SkinPartBase::Required};
    SkinPart<IconButton> btnDateSelection{this, "btnDateSelection", SkinPartBase::Required};
    SkinPart<TimeSelector> examTimeSelector{this, "examTimeSelector", SkinPartBase::Required};

private:
    int tenths() const;
    void chooseDay();
    void onTimeChange();
    void save();

    QString m_title;
    QDateTime m_selectedDate;
    Answer m_answer;
    /// The drums show the exam's time. What they tell before is not the student's choice.
    bool m_isPreset = false;
};
