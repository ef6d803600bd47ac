#pragma once

#include <functional>

#include "MonthCalendar.h"
#include "ScaledSkinnablePopUpElement.h"

/// Asks for a day, which the student may not know.
class NewDocumentsDateBox : public ScaledSkinnablePopUpElement
{
    Q_OBJECT
    Q_PROPERTY(QString title READ title WRITE setTitle NOTIFY titleChanged)
    OBSERVABLE(QString, subtext, Subtext, {})
    /// Where the student begins; no date for today.
    OBSERVABLE(QDateTime, previousDate, PreviousDate, {})
    /// The button that answers without a date; empty for the usual words.
    OBSERVABLE(QString, skipLabel, SkipLabel, {})
    Q_PROPERTY(QDateTime currentSelectedCalendarDay READ currentSelectedCalendarDay NOTIFY change)
    // The same for the student
    Q_PROPERTY(QString dateText READ dateText NOTIFY change)
    Q_PROPERTY(QString weekdayText READ weekdayText NOTIFY change)
    /// Gets the day, or no date from the student who skips it. It is not called for a tap beside the box.
    Q_PROPERTY(NewDocumentsDateBox::Answer answer READ answer WRITE setAnswer)
    QML_ELEMENT

public:
    using Answer = std::function<void(const QDateTime &date)>;

    using ScaledSkinnablePopUpElement::ScaledSkinnablePopUpElement;

    QString title() const override { return m_title; }
    void setTitle(const QString &title);
    QDateTime currentSelectedCalendarDay() const;
    QString dateText() const;
    QString weekdayText() const;
    Answer answer() const { return m_answer; }
    void setAnswer(const Answer &answer) { m_answer = answer; }

signals:
    void titleChanged();
    /// Another day is chosen in the calendar.
    void change();

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<PushButton> btnClose{this, "btnClose", SkinPartBase::Required};
    SkinPart<PushButton> btnSent{this, "btnSent", SkinPartBase::Required};
    SkinPart<MonthCalendar> dateCalendar{this, "dateCalendar", SkinPartBase::Required};

private:
    void finish(const QDateTime &date);

    QString m_title;
    Answer m_answer;
};
