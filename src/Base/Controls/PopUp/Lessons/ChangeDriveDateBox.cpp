#include "ChangeDriveDateBox.h"

#include "Accessors.h"
#include "DateUtil.h"
#include "Enum.h"
#include "IScreenServices.h"
#include "LessonBoxes.h"
#include "SessionData.h"
#include "StringTableContainer.h"

using namespace Qt::StringLiterals;

namespace {

constexpr int HighestTripCount = 99;
constexpr double TripMinutes = Enum::PRAXIS_TRIP_OfficialDuration;

QStringList numbersUpTo(int last)
{
    QStringList texts;
    for (int number = 0; number <= last; ++number)
        texts.append(QString::number(number));
    return texts;
}

} // namespace

void ChangeDriveDateBox::setTitle(const QString &title)
{
    m_title = title;
    emit change();
}

void ChangeDriveDateBox::setSelectedDate(const QDateTime &date)
{
    m_selectedDate = date;
    emit change();
}

/// The trips so far, in tenths of a trip.
int ChangeDriveDateBox::tenths() const
{
    return qRound(minutes() * 10 / TripMinutes);
}

QStringList ChangeDriveDateBox::choiceScrollerHoursLeftList() const
{
    return numbersUpTo(std::max(HighestTripCount, tenths() / 10));
}

QStringList ChangeDriveDateBox::choiceScrollerHoursRightList() const
{
    return numbersUpTo(9);
}

QString ChangeDriveDateBox::decimalPoint() const
{
    return SessionData::stringTable().locale().decimalPoint();
}

QString ChangeDriveDateBox::examDay() const
{
    return m_selectedDate.isValid() ? SessionData::stringTable().getShortDateString(m_selectedDate)
                                    : QString();
}

double ChangeDriveDateBox::selectedDuration() const
{
    const int chosen = choiceScrollerHoursLeft->selectedItem().toInt() * 10 +
                       choiceScrollerHoursRight->selectedItem().toInt();
    return chosen == tenths() ? minutes() : qRound(chosen * TripMinutes / 10);
}

void ChangeDriveDateBox::partAdded(const SkinPartBase &part)
{
    ScaledSkinnablePopUpElement::partAdded(part);
    onClick(part, btnCancel, &ChangeDriveDateBox::closePopUp);
    onClick(part, btnSave, [this] { confirmDate(m_selectedDate, this, [this] { save(); }); });
    onClick(part, btnDateSelection, &ChangeDriveDateBox::chooseDay);
    if (part == choiceScrollerHoursLeft)
        choiceScrollerHoursLeft->setSelectedItem(QString::number(tenths() / 10));
    else if (part == choiceScrollerHoursRight)
        choiceScrollerHoursRight->setSelectedItem(QString::number(tenths() % 10));
    else if (part == examGroup)
        examGroup->setVisible(mayChooseExamDate());
    else if (part == examTimeSelector)
        connect(examTimeSelector, &TimeSelector::change, this, &ChangeDriveDateBox::onTimeChange);
}

void ChangeDriveDateBox::enterScreen()
{
    ScaledSkinnablePopUpElement::enterScreen();
    const QTime time = m_selectedDate.isValid() ? m_selectedDate.time() : QTime(14, 0);
    m_isPreset = false;
    examTimeSelector->update(time.hour(), time.minute());
    m_isPreset = true;
}

void ChangeDriveDateBox::chooseDay()
{
    const std::function<void(const QDateTime &)> answer = [box = QPointer(this)](const QDateTime &day) {
        if (box)
            box->setSelectedDate(DateUtil::localTime(
                day.date(), QTime(box->examTimeSelector->hours(), box->examTimeSelector->minutes())));
    };
    screen().showPopUp(u"DatePickerBox"_s, {{u"selectedDate"_s, m_selectedDate},
                                            {u"fadePastDatesAndHideAppointment"_s, true},
                                            {u"answer"_s, QVariant::fromValue(answer)}});
}

void ChangeDriveDateBox::onTimeChange()
{
    const QTime time(examTimeSelector->hours(), examTimeSelector->minutes());
    const QTime last = m_selectedDate.time();
    // The drum has steps of five minutes. A time between them stays until the student chooses another.
    if (m_isPreset && m_selectedDate.isValid() && time != QTime(last.hour(), last.minute() / 5 * 5))
        setSelectedDate(DateUtil::localTime(m_selectedDate.date(), time));
}

void ChangeDriveDateBox::save()
{
    // A second tap must not answer again while the box closes.
    if (const auto answer = std::exchange(m_answer, {}))
        answer(selectedDuration(), m_selectedDate);
    closePopUp();
}

#include "moc_ChangeDriveDateBox.cpp"
