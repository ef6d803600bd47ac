/*
 * Shows theory lessons, driving lessons and exam dates from the session's LessonStatusContainer,
 * which keeps the records; the view itself keeps only which page is open. Entering the screen
 * subscribes to changes of the records and texts, and these lead to showLists(), which refills the
 * groups and ends in updateLbls(). That one decides which labels and buttons are visible and emits
 * change(), so that QML reads the date texts again. Whether the theory lessons come from the tally
 * decides if the student may add or change anything here.
 */
#include "TheoryLessonView.h"

#include "DrivingSchool.h"
#include "GetText.h"
#include "LessonBoxes.h"
#include "LessonStatusContainer.h"
#include "ManagementStatusContainer.h"
#include "NewTheoryHourBox.h"
#include "PopUpStack.h"
#include "SessionData.h"
#include "StringTableContainer.h"
#include "Texts.h"

#include <algorithm>

using namespace Qt::StringLiterals;

namespace {

LessonStatusContainer &lessons()
{
    return SessionData::lessonStatus();
}

} // namespace

QString TheoryLessonView::title() const
{
    return getText(u"State.TheoryLesson"_s);
}

QString TheoryLessonView::titleInfo() const
{
    const QDateTime time = lessons().lastTallySync();
    return time.isValid() ? DrivingSchool::getLastTallySyncText(time) : QString();
}

bool TheoryLessonView::close()
{
    lessons().save();
    return true;
}

bool TheoryLessonView::allLessonsComplete()
{
    // A class with 14 mandatory lessons is complete at 14 and stays so beyond that. Without any
    // class the result is true, as all_of finds nothing that fails.
    return std::ranges::all_of(lessons().topicClassList(), [](const auto &topicClass) {
        return !(topicClass->lessonCount() < topicClass->mandatoryLessonCount());
    });
}

QString TheoryLessonView::weekday() const
{
    return SessionData::stringTable().getLongWeekdayString(lessons().theoryExamDate());
}

QString TheoryLessonView::day() const
{
    return SessionData::stringTable().getShortDateString(lessons().theoryExamDate());
}

QString TheoryLessonView::time() const
{
    // The school tells the day only.
    if (SessionData::managementStatus().theoreticalLessonsFromTally())
        return {};
    return SessionData::stringTable().getTimeRangeString(lessons().theoryExamDate(),
                                                         lessons().theoryExamDateEnd());
}

QString TheoryLessonView::secondWeekday() const
{
    return SessionData::stringTable().getLongWeekdayString(lessons().secondTheoryExamDate());
}

QString TheoryLessonView::secondDay() const
{
    return SessionData::stringTable().getShortDateString(lessons().secondTheoryExamDate());
}

void TheoryLessonView::partAdded(const SkinPartBase &part)
{
    ScaledSkinnablePopUpElement::partAdded(part);
    const auto changeExamDate = [] { lessons().showChangeExamDate(); };
    onClick(part, theoryToggleButton, [this] { showTheory(true); });
    onClick(part, praxisToggleButton, [this] { showTheory(false); });
    onClick(part, newHourRequestBtn, [this] { addLessons(); });
    onClick(part, newExamDateRequestBtn, changeExamDate);
    onClick(part, changeExamDateRequestBtn, changeExamDate);
    onClick(part, btnInfo, [] {
        // The source of the lessons is looked up at the click, not when the button is added.
        showLessonInfo(SessionData::managementStatus().theoreticalLessonsFromTally()
                           ? u"Info.TheoryLesson.TallyTheory"_s
                           : u"Info.TheoryLesson.Theory"_s);
    });
    onClick(part, btnInfoBottom, [] { showLessonInfo(u"Info.TheoryLesson.AddExamDate"_s); });
}

void TheoryLessonView::componentComplete()
{
    // Must be set before the base class completes, so that currentSkinState() names the right page
    // if it is asked during that call.
    m_isTheoryState = SessionData::managementStatus().theoreticalLessonsFromTally();
    ScaledSkinnablePopUpElement::componentComplete();
    updateBottomArea();
}

void TheoryLessonView::enterScreen()
{
    ScaledSkinnablePopUpElement::enterScreen();
    subscribe(&lessons(), &LessonStatusContainer::theoryExamDateChange, this, &TheoryLessonView::updateLbls);
    // Whatever is saved brings new records.
    subscribe(&lessons(), &LessonStatusContainer::change, this, &TheoryLessonView::showLists);
    subscribe(&Texts::instance(), &Texts::changed, this, &TheoryLessonView::showLists);
    // The subscriptions tell only of later changes, so the present records are shown once by hand.
    showLists();
}

QString TheoryLessonView::currentSkinState() const
{
    return m_isTheoryState ? u"theory"_s : u"praxis"_s;
}

void TheoryLessonView::showTheory(bool shown)
{
    // A click on the button of the open page ends here and rebuilds nothing.
    if (m_isTheoryState == shown)
        return;
    m_isTheoryState = shown;
    // Needs the new flag, which currentSkinState() reads; showLists() needs it as well, because
    // the driving lessons are filled in on their own page only.
    applySkinState();
    showLists();
}

void TheoryLessonView::showLists()
{
    // This check stands for the other two groups as well: whenever praxisGroup is there, they have
    // to be there, too.
    if (!praxisGroup)
        return;
    const QVariantList classes = DataGroup::items<TopicClass>(lessons().topicClassList());
    classFeedbackGroup->setDataProvider(classes);
    topicClassGroup->setDataProvider(classes);
    // Its rows ask for exam dates that are due: only while the student looks at them.
    praxisGroup->setDataProvider(
        m_isTheoryState ? QVariantList() : DataGroup::items<PraxisClass>(lessons().classPraxisInfoList()));
    // New records can complete the mandatory lessons, and the buttons depend on that.
    updateLbls();
}

void TheoryLessonView::updateLbls()
{
    // Stands for the labels and buttons below in the same way.
    if (!btnInfoBottom)
        return;
    const bool hasDate = lessons().theoryExamDate().isValid();
    const bool hasSecondDate = lessons().secondTheoryExamDate().isValid();
    using Labels = std::initializer_list<QQuickItem *>;
    for (QQuickItem *label : Labels{dateWeekdayLbl, dateTitleLbl, dateLbl})
        label->setVisible(hasDate);
    for (QQuickItem *label : Labels{secondDateWeekdayLbl, secondDateTitleLbl, secondDateLbl})
        label->setVisible(hasSecondDate);
    const bool isRecordedHere = !SessionData::managementStatus().theoreticalLessonsFromTally();
    const bool isComplete = allLessonsComplete();
    // With a date, only the change button can show. Without one, complete lessons bring the
    // request for a date with its info, and incomplete ones bring the request for hours with
    // btnInfo. With lessons from the tally the request buttons stay hidden; btnInfo alone remains
    // while lessons are missing.
    changeExamDateRequestBtn->setShown(hasDate && isRecordedHere);
    newExamDateRequestBtn->setShown(!hasDate && isComplete && isRecordedHere);
    btnInfoBottom->setShown(!hasDate && isComplete && isRecordedHere);
    newHourRequestBtn->setShown(!hasDate && !isComplete && isRecordedHere);
    btnInfo->setShown(!hasDate && !isComplete);
    // Comes last, once the visibility is settled; it makes QML read the weekday, day and time
    // texts again.
    emit change();
}

void TheoryLessonView::updateBottomArea()
{
    // Hidden only when the lessons come from the tally and there is no valid first exam date.
    if (bottomAreaGroup)
        bottomAreaGroup->setVisible(!SessionData::managementStatus().theoreticalLessonsFromTally() ||
                                    lessons().theoryExamDate().isValid());
}

void TheoryLessonView::addLessons()
{
    auto *box = new NewTheoryHourBox;
    connect(box, &NewTheoryHourBox::confirmed, this, &TheoryLessonView::showLists);
    PopUpStack::instance().showPopUp(box);
}

#include "moc_TheoryLessonView.cpp"
