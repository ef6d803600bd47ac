#include <QSignalSpy>
#include <QTest>

#include "Base/TestXml.h"
#include "DatePickerBox.h"
#include "DateUtil.h"
#include "DropdownBox.h"
#include "ItemRenderer.h"
#include "MonthCalendar.h"
#include "PopUpStack.h"
#include "SessionData.h"
#include "StudentScheduleContainer.h"
#include "TimeSelector.h"
#include "TimeSlotSelector.h"
#include "TimeTableContainer.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

namespace {

QDateTime at(const QString &text)
{
    return DateUtil::parseDate_DD_MM_YYYY_HH_MM(text);
}

} // namespace

/// The controls that choose dates and times.
class tst_Calendars : public QObject
{
    Q_OBJECT

private slots:
    void init()
    {
        DateUtil::setClock([] { return at(u"14.05.2024 10:00"_s); });
    }
    void cleanup()
    {
        SessionData::reset(false);
        DateUtil::setClock({});
    }

    void choosesATimeInStepsOfFiveMinutes()
    {
        UiTest t;
        auto *selector = t.show<TimeSelector>("TimeSelector {}");
        selector->update(14, 59);
        QTRY_COMPARE(selector->hours(), 14);
        QCOMPARE(selector->minutes(), 55);
        QSignalSpy change(selector, &TimeSelector::change);
        selector->update(9, 3);
        QTRY_COMPARE(selector->hours(), 9);
        QCOMPARE(selector->minutes(), 0);
        QCOMPARE(change.size(), 2);
    }

    void choosesTheNearestFreeTime()
    {
        UiTest t;
        SessionData::studentScheduleData().loadFromXML(TestXml("<S Result='Success' MaxDaysUpfront='9'/>"));
        const auto offer = [](std::initializer_list<const char *> times) {
            QByteArray freeTimes;
            for (const char *time : times)
                freeTimes += QByteArray("<T Durations='45' Date='15.05.2024 ") + time + "'/>";
            SessionData::timeTableData().loadSlotsFromXML(
                TestXml("<S Result='Success'>" + freeTimes + "</S>"));
        };
        offer({"08:00", "08:30", "09:00", "09:45", "10:00", "10:15", "10:30", "11:00"});
        auto *selector = t.show<TimeSlotSelector>("TimeSlotSelector { accessibleName: 'Start' }");
        selector->updateSlotList(9, 22);
        t.frame();
        QTRY_COMPARE(selector->hours() * 100 + selector->minutes(), 900);
        selector->updateSlotList(10, 16);
        t.frame();
        QTRY_COMPARE(selector->hours() * 100 + selector->minutes(), 1015);

        const auto tap = [&](const char *button, int expected) {
            t.tap(t.part<IconButton>(button));
            QTRY_COMPARE(selector->hours() * 100 + selector->minutes(), expected);
        };
        tap("btnUpHours", 945);
        tap("btnDownHours", 1000);
        tap("btnDown", 1015);
        tap("btnDownHours", 1100);
        tap("btnUp", 1030);

        // On another day the same time has another place, where the drum has to show it.
        offer({"08:00", "08:30", "09:00", "09:45", "10:00", "10:15", "10:20", "10:25", "10:30", "11:00"});
        selector->updateSlotList(10, 30);
        auto *texts = t.part<DataGroup>("choiceScrollerDataGroup");
        t.frame();
        QTRY_VERIFY(texts->rowAt(8) && texts->rowAt(8)->selected());
        QCOMPARE(selector->hours() * 100 + selector->minutes(), 1030);
    }

    void showsSixWeeksAroundTheMonth()
    {
        UiTest t;
        auto *calendar = t.show<MonthCalendar>("MonthCalendar { width: 420; height: 440 }");
        auto *days = t.part<DataGroup>("dayGroup");
        auto *month = t.part<QQuickItem>("lblMonth");
        QCOMPARE(days->dataProvider().size(), 42);
        QCOMPARE(month->property("text").toString(), u"May 2024"_s);
        calendar->setSelectedCalendarDate(at(u"31.03.2024 00:00"_s));
        t.tap(t.part<PushButton>("btnPreviousMonth"));
        QCOMPARE(month->property("text").toString(), u"February 2024"_s);

        QSignalSpy change(calendar, &MonthCalendar::change);
        QStringList chosen;
        connect(calendar, &MonthCalendar::bubbling, this, [&](BubblingEvent *event) {
            if (event->type == "selected"_L1)
                chosen.append(event->data.toString());
        });
        // The last cell belongs to the next month, to which the calendar turns.
        t.tap(days->rowAt(41));
        QCOMPARE(change.size(), 1);
        QCOMPARE(chosen, QStringList(DateUtil::getKey(calendar->selectedCalendarDate())));
        QCOMPARE(month->property("text").toString(), u"March 2024"_s);
    }

    /// No day of the month is shaded, whether lessons are possible or not.
    void choosesAnyDate()
    {
        UiTest t;
        auto *calendar = t.show<MonthCalendar>("MonthCalendar { width: 420; height: 440 }");
        const auto shadedCount = [&] {
            auto *days = t.part<DataGroup>("dayGroup");
            int count = 0;
            for (int i = 0; i < days->dataProvider().size(); ++i)
                count += days->rowAt(i)->property("isShaded").toBool();
            return count;
        };
        QCOMPARE(shadedCount(), 42);
        calendar->setChoosesDate(true);
        t.frame();
        QCOMPARE(shadedCount(), 42 - 31);
    }

    void aPickedDayClosesTheBox()
    {
        UiTest t;
        t.show("Item { width: 640; height: 480 }");
        auto *box = new DatePickerBox;
        box->setSelectedDate(at(u"14.05.2024 00:00"_s));
        QList<QDateTime> picked;
        const std::function<void(const QDateTime &)> answer = [&](const QDateTime &day) {
            picked.append(day);
        };
        box->setAnswer(answer);
        t.popUps().showPopUp(box);
        t.frame();
        auto *days = t.part<DataGroup>("dayGroup");
        QVERIFY(days);
        t.tap(days->rowAt(20));
        QCOMPARE(picked.size(), 1);
        t.waitUntilUncovered();
    }

    void aChosenEntryClosesTheBox()
    {
        UiTest t;
        t.show("Item { width: 640; height: 480 }");
        QVariantList chosen;
        const std::function<void(const QVariant &)> select = [&](const QVariant &item) {
            chosen.append(item);
        };
        auto *box = new DropdownBox;
        box->setItems({u"2026"_s, u"2025"_s});
        box->setSelectedItem(u"2026"_s);
        box->setSelect(select);
        t.popUps().showPopUp(box);
        t.frame();
        auto *list = t.part<DataGroup>("dropdownDataGroupList");
        QVERIFY(list);
        t.tap(list->rowAt(0));
        QVERIFY(chosen.isEmpty());
        t.tap(list->rowAt(1));
        QCOMPARE(chosen, QVariantList{u"2025"_s});
        t.waitUntilUncovered();
    }
};

QTEST_MAIN(tst_Calendars)
#include "tst_Calendars.moc"
