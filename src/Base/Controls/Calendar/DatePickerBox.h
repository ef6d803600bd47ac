#pragma once

#include <functional>

#include "AlertPopUpElement.h"
#include "MonthCalendar.h"

/// Lets the student pick a day, which closes the box.
class DatePickerBox : public AlertPopUpElement
{
    Q_OBJECT
    /// Where the student begins; no date for today.
    OBSERVABLE(QDateTime, selectedDate, SelectedDate, {})
    OBSERVABLE(bool, fadePastDatesAndHideAppointment, FadePastDatesAndHideAppointment, false)
    /// Gets the picked day, at its beginning. It is not called when the student goes back.
    Q_PROPERTY(DatePickerBox::Answer answer READ answer WRITE setAnswer)
    Q_PROPERTY(QString title READ title CONSTANT)
    QML_ELEMENT

public:
    using Answer = std::function<void(const QDateTime &day)>;

    using AlertPopUpElement::AlertPopUpElement;

    Answer answer() const { return m_answer; }
    void setAnswer(const Answer &answer) { m_answer = answer; }

    QString title() const override;
    QString icon() const override { return QStringLiteral("iconSettings"); }
    bool isAlert() const override { return !isFullscreen(); }
    bool isFullscreen() const override;
    PushButton *wayOut() const override { return btnBack; }

protected:
    void partAdded(const SkinPartBase &part) override;

    SkinPart<IconButton> btnBack{this, "btnBack", SkinPartBase::Required};
    SkinPart<MonthCalendar> datePickerCalendar{this, "datePickerCalendar", SkinPartBase::Required};

private:
    void onChange();

    Answer m_answer;
};
