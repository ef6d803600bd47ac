#include "PriorPossessionBox.h"

#include "Accessors.h"
#include "DateUtil.h"
#include "GetText.h"
#include "LessonBoxes.h"
#include "ManagementStatusContainer.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"

using namespace Qt::StringLiterals;

QString PriorPossessionBox::title() const
{
    return m_isDateStage ? getText(u"TheoryLesson.PriorPossessionDateTitle"_s, neededDateClass())
                         : getText(u"TheoryLesson.PriorPossessionTitle"_s);
}

QDateTime PriorPossessionBox::startYear() const
{
    return DateUtil::now().addYears(-settings().priorPossessionYearsInPastSelectable);
}

QDateTime PriorPossessionBox::endYear() const
{
    return DateUtil::now();
}

QDateTime PriorPossessionBox::currentSelectedCalendarDay() const
{
    return dateCalendar ? dateCalendar->selectedCalendarDate() : QDateTime();
}

QString PriorPossessionBox::day() const
{
    return SessionData::stringTable().getShortDateString(currentSelectedCalendarDay());
}

QString PriorPossessionBox::weekday() const
{
    return SessionData::stringTable().getLongWeekdayString(currentSelectedCalendarDay());
}

void PriorPossessionBox::addSelectedClass(const QString &key)
{
    m_selectedClasses.append(key);
    emit change();
}

void PriorPossessionBox::removeSelectedClass(const QString &key)
{
    m_selectedClasses.removeOne(key);
    emit change();
}

void PriorPossessionBox::partAdded(const SkinPartBase &part)
{
    ScaledSkinnablePopUpElement::partAdded(part);
    const auto isForClass = [&](const SkinPart<IconButton> &button, const QString &key) {
        onClick(part, button, [this, &button, key] { onClassClick(button, key); });
    };
    isForClass(a1ClassBtn, u"A1"_s);
    isForClass(a2ClassBtn, u"A2"_s);
    isForClass(bClassBtn, u"B"_s);
    isForClass(cClassBtn, u"C"_s);
    isForClass(c1ClassBtn, u"C1"_s);
    isForClass(dClassBtn, u"D"_s);
    isForClass(d1ClassBtn, u"D1"_s);
    onClick(part, btnClose, [this] { closePopUp(); });
    onClick(part, btnNext, [this] { onNextClick(); });
    onClick(part, btnBack, [this] { showDateStage(false); });
    onClick(part, btnSent, [this] { finish(currentSelectedCalendarDay()); });
    if (part == dateCalendar) {
        connect(dateCalendar, &MonthCalendar::change, this, &PriorPossessionBox::change);
        emit change();
    }
}

QString PriorPossessionBox::currentSkinState() const
{
    return m_isDateStage ? u"date"_s : u"class"_s;
}

bool PriorPossessionBox::needsPriorPossessionDate() const
{
    const ManagementStatusContainer &school = SessionData::managementStatus();
    return !m_selectedClasses.contains(u"D1"_s) &&
           (school.getLicenseClass(u"D"_s) || school.getLicenseClass(u"D1"_s));
}

/// The class whose date counts; empty without one.
QString PriorPossessionBox::neededDateClass() const
{
    for (const QString &key : {u"C"_s, u"B"_s}) {
        if (m_selectedClasses.contains(key))
            return key;
    }
    return {};
}

void PriorPossessionBox::onClassClick(IconButton *button, const QString &key)
{
    if (button->selected())
        removeSelectedClass(key);
    else
        addSelectedClass(key);
    button->setSelected(!button->selected());
}

void PriorPossessionBox::onNextClick()
{
    if (m_selectedClasses.isEmpty())
        showLessonInfo(u"Info.TheoryLesson.ClassDate"_s);
    else if (!needsPriorPossessionDate())
        finish({});
    else if (neededDateClass().isEmpty())
        showLessonInfo(u"Info.TheoryLesson.ClassDateD"_s);
    else
        showDateStage(true);
}

void PriorPossessionBox::showDateStage(bool shown)
{
    m_isDateStage = shown;
    applySkinState();
    emit change();
}

void PriorPossessionBox::finish(const QDateTime &date)
{
    // A second tap must not answer again while the box closes.
    if (const auto answer = std::exchange(m_answer, {}))
        answer(m_selectedClasses, date);
    closePopUp();
}

PushButton *PriorPossessionBox::wayOut() const
{
    return btnBack->isVisible() ? btnBack : btnClose;
}

#include "moc_PriorPossessionBox.cpp"
