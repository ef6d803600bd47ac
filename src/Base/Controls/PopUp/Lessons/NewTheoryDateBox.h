#pragma once

#include <QDateTime>

#include <functional>

#include "IconButton.h"
#include "MonthCalendar.h"
#include "ScaledSkinnablePopUpElement.h"
#include "TimeSelector.h"

/// Lets the student choose the day and time of an exam.
class NewTheoryDateBox : public ScaledSkinnablePopUpElement
{
    Q_OBJECT
    Q_PROPERTY(QString title READ title WRITE setTitle NOTIFY change)
    Q_PROPERTY(QDateTime date READ date WRITE setDate NOTIFY change)
    /// Null for the theory exam.
    OBSERVABLE(QString, selectedClass, SelectedClass, {})
    /// Gets the date, or none when the student goes back.
    Q_PROPERTY(NewTheoryDateBox::Answer answer READ answer WRITE setAnswer)
    // The date in words
    Q_PROPERTY(QString day READ day NOTIFY change)
    Q_PROPERTY(QString weekday READ weekday NOTIFY change)
    /// An exam takes 45 minutes.
    Q_PROPERTY(QString times READ times NOTIFY change)
    QML_ELEMENT

public:
    using Answer = std::function<void(const QDateTime &date)>;

    using ScaledSkinnablePopUpElement::ScaledSkinnablePopUpElement;

    QString title() const override { return m_title; }
    void setTitle(const QString &title);
    QDateTime date() const { return m_date; }
    void setDate(const QDateTime &date);
    Answer answer() const { return m_answer; }
    void setAnswer(const Answer &answer) { m_answer = answer; }

    QString day() const;
    QString weekday() const;
    QString times() const;
    PushButton *wayOut() const override { return btnClose; }

signals:
    void change();

protected:
    void partAdded(const SkinPartBase &part) override;
    void enterScreen() override;

    SkinPart<IconButton> btnClose{this, "btnClose", SkinPartBase::Required};
    SkinPart<IconButton> btnSent{this, "btnSent", SkinPartBase::Required};
    SkinPart<MonthCalendar> dateCalendar{this, "dateCalendar", SkinPartBase::Required};
    SkinPart<TimeSelector> timeSelector{this, "timeSelector", SkinPartBase::Required};

private:
    void onChange();
    void finish(const QDateTime &date);

    QString m_title;
    QDateTime m_date;
    Answer m_answer;
    /// The parts show the date. What they tell before is not the student's choice.
    bool m_isPreset = false;
};
