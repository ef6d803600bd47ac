#include <QSignalSpy>
#include <QTest>

#include "Base/TestStorage.h"
#include "Base/TestXml.h"
#include "ChangeDriveDateBox.h"
#include "ChoiceScroller.h"
#include "DateUtil.h"
#include "ItemRenderer.h"
#include "LessonStatusContainer.h"
#include "ManagementStatusContainer.h"
#include "NewDriveBox.h"
#include "NewTheoryDateBox.h"
#include "PopUpStack.h"
#include "PriorPossessionBox.h"
#include "ScreenServices.h"
#include "SessionData.h"
#include "TimeSelector.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

namespace {

QDateTime at(const QString &text)
{
    return DateUtil::parseDate_DD_MM_YYYY_HH_MM(text);
}

LessonStatusContainer &lessons()
{
    return SessionData::lessonStatus();
}

/// A school that leaves everything to the student, unless the attributes say otherwise.
void loadSchool(const QByteArray &attributes = {},
                const QByteArray &classes = "<C Name='B' Id='b' MandatoryNightTrips='9'/>")
{
    SessionData::managementStatus().loadFromXML(
        TestXml("<M Result='Success' " + attributes + "><Classes MandatoryTheoreticalBasicLessons='2'>" +
                classes + "</Classes><ExamDates><E Type='TP' Date='20.05.2024 08:00'/></ExamDates></M>"));
}

void loadLessons(int attended, const QByteArray &examDate = {})
{
    lessons().loadFromXML(
        TestXml("<L Result='Success' " + (examDate.isEmpty() ? "" : "TheoryExamDate='" + examDate + '\'') +
                "><Topics><T Class='G'><I TopicId='1' LessonCount='" + QByteArray::number(attended) +
                "'><TopicTexts><T LanguageKey='EN' Name='Roads'/></TopicTexts></I></T></Topics>"
                "<PraxisClasses><P Class='B' PracticeTripMinutes='5950' RoadTripMinutes='50'/>"
                "</PraxisClasses></L>"));
}

QString textOf(const QObject *label)
{
    return label->property("text").toString();
}

} // namespace

/// The lessons view and its boxes.
class tst_Lessons : public QObject
{
    Q_OBJECT

    std::unique_ptr<TestStorage> m_storage;

private slots:
    void init()
    {
        m_storage = std::make_unique<TestStorage>();
        DateUtil::setClock([] { return at(u"14.05.2024 10:00"_s); });
    }
    void cleanup()
    {
        SessionData::reset(false);
        m_storage.reset();
        DateUtil::setClock({});
    }

    void offersWhatIsMissing_data()
    {
        QTest::addColumn<bool>("fromSchool");
        QTest::addColumn<int>("attended");
        QTest::addColumn<QByteArray>("examDate");
        QTest::addColumn<QString>("expected");
        QTest::newRow("lessons missing") << false << 1 << QByteArray() << u"newHourRequestBtn btnInfo"_s;
        QTest::newRow("complete") << false << 2 << QByteArray() << u"newExamDateRequestBtn btnInfoBottom"_s;
        QTest::newRow("exam") << false << 1 << QByteArray("20.05.2024 08:00")
                              << u"changeExamDateRequestBtn"_s;
        QTest::newRow("the school's exam") << true << 1 << QByteArray() << QString();
    }
    void offersWhatIsMissing()
    {
        QFETCH(bool, fromSchool);
        QFETCH(int, attended);
        QFETCH(QByteArray, examDate);
        QFETCH(QString, expected);
        UiTest t;
        loadSchool(fromSchool ? "TheoreticalLessonsFromTally='True'" : "");
        loadLessons(attended, examDate);
        t.show("TheoryLessonView { width: 720; height: 440 }");
        // Neither page is ever locked.
        t.tap(t.part<PushButton>("praxisToggleButton"));
        t.frame();
        QVERIFY(t.part<QQuickItem>("praxisSelectedView")->isVisible());
        t.tap(t.part<PushButton>("theoryToggleButton"));
        t.frame();
        QVERIFY(t.part<QQuickItem>("theorySelectedView")->isVisible());
        QStringList shown;
        for (const char *name : {"changeExamDateRequestBtn", "newExamDateRequestBtn", "newHourRequestBtn",
                                 "btnInfo", "btnInfoBottom"}) {
            const auto *button = t.part<PushButton>(name);
            if (button && button->isVisible())
                shown.append(QString::fromLatin1(name));
        }
        QCOMPARE(shown.join(u' '), expected);
    }

    void countsTickedLessonsOnce()
    {
        UiTest t;
        const ScreenServices services(t.popUps());
        loadSchool();
        loadLessons(1);
        t.window().resize(1064, 600);
        t.show("TheoryLessonView { width: 720; height: 440 }");
        t.tap(t.part<PushButton>("theoryToggleButton"));
        t.frame();
        t.tap(t.part<PushButton>("newHourRequestBtn"));
        QTRY_VERIFY((t.frame(), t.part<DataGroup>("topicGroup")));
        t.tap(t.find(u"Roads"_s));
        // What was saved before brings new records while the box is open.
        loadLessons(1);
        t.frame();
        auto *save = t.part<PushButton>("btnSent");
        t.tap(save);
        save->click();
        QCOMPARE(lessons().topicClassList().first()->lessonCount(), 2);
        t.waitUntilUncovered();
        QVERIFY(t.part<PushButton>("newExamDateRequestBtn")->isVisible());
    }

    void countsTrips()
    {
        UiTest t;
        const ScreenServices services(t.popUps());
        loadSchool();
        loadLessons(1);
        t.window().resize(1064, 600);
        t.show("TheoryLessonView { width: 720; height: 440 }");
        t.frame();
        const auto trips = [] { return lessons().classPraxisInfo(u"B"_s); };
        // A part of a trip never leads below none.
        t.tap(t.part<PushButton>("decreaseRoadTripsBtn"));
        t.tap(t.part<PushButton>("decreaseRoadTripsBtn"));
        QCOMPARE(trips()->roadTripCount(), 0);
        loadLessons(1);
        t.tap(t.part<PushButton>("increaseNightTripsBtn"));
        QCOMPARE(trips()->nightTripCount(), 1);

        t.tap(t.part<PushButton>("newDriveBtn"));
        QTRY_VERIFY((t.frame(), t.part<PushButton>("btnSave")));
        auto *save = t.part<PushButton>("btnSave");
        save->click();
        save->click();
        QCOMPARE(trips()->practiceTripMinutes(), 5994);
    }

    void recordsATripByItsTimes()
    {
        UiTest t(true);
        t.window().resize(960, 640);
        auto *box = t.show<NewDriveBox>("NewDriveBox { width: 960; height: 640 }");
        QSignalSpy selected(box, &NewDriveBox::driveselected);
        t.frame();
        QCOMPARE(textOf(t.part<QQuickItem>("durationLblFeedback")),
                 u"That is 1,0 driving lesson of 45 minutes."_s);
        t.part<ChoiceSideScroller>("choiceScrollerDuration")->scrollToItem(u"50"_s);
        QTRY_COMPARE(textOf(t.part<QQuickItem>("durationLblFeedback")),
                     u"That is 1,1 driving lessons of 45 minutes."_s);

        t.tap(t.part<PushButton>("timeToggleButton"));
        t.frame();
        auto *start = t.part<TimeSelector>("startTimeSelector");
        auto *end = t.part<TimeSelector>("endTimeSelector");
        QTRY_COMPARE(end->hours() * 100 + end->minutes(), 1445);
        end->update(13, 45);
        QTRY_COMPARE(start->hours() * 100 + start->minutes(), 1345);
        QCOMPARE(textOf(t.part<QQuickItem>("timeLblFeedback")),
                 u"That is 0,1 driving lesson of 45 minutes."_s);
        end->update(15, 15);
        t.part<PushButton>("btnSave")->click();
        QCOMPARE(selected.size(), 1);
        QCOMPARE(selected.first().first().toDouble(), 90);
    }

    void savesUntouchedMinutesAsTheyAre_data()
    {
        QTest::addColumn<double>("minutes");
        QTest::addColumn<QString>("shown");
        QTest::newRow("in between") << 100.0 << u"2,2"_s;
        QTest::newRow("nearly one") << 44.0 << u"1,0"_s;
        QTest::newRow("most") << 5994.0 << u"133,2"_s;
    }
    void savesUntouchedMinutesAsTheyAre()
    {
        QFETCH(double, minutes);
        QFETCH(QString, shown);
        UiTest t(true);
        auto *box = t.show<ChangeDriveDateBox>(
            "ChangeDriveDateBox { width: 960; height: 640; minutes: " + QByteArray::number(minutes) + " }");
        t.frame();
        auto *whole = t.part<ChoiceScroller>("choiceScrollerHoursLeft");
        QCOMPARE(whole->selectedItem() + u',' +
                     t.part<ChoiceScroller>("choiceScrollerHoursRight")->selectedItem(),
                 shown);
        QCOMPARE(box->selectedDuration(), minutes);
        whole->scrollToItem(u"4"_s);
        QTRY_COMPARE(whole->selectedItem(), u"4"_s);
        QVERIFY(box->selectedDuration() >= 180 && box->selectedDuration() < 225);
    }

    void aPastExamNeedsTheStudentsWord()
    {
        UiTest t;
        const ScreenServices services(t.popUps());
        t.window().resize(1064, 600);
        t.show("Item { width: 1064; height: 600 }");
        QList<QDateTime> answers;
        IScreenServices::instance().askForExamDate(u"Exam"_s, at(u"13.05.2024 09:33"_s), {},
                                                   [&](const QDateTime &date) { answers.append(date); });
        QTRY_VERIFY((t.frame(), t.part<PushButton>("btnSent")));
        t.tap(t.part<PushButton>("btnSent"));
        QTRY_VERIFY((t.frame(), t.find(u"Cancel"_s)));
        t.tap(t.find(u"Cancel"_s));
        QTRY_VERIFY((t.frame(), !t.find(u"Cancel"_s)));
        QVERIFY(answers.isEmpty());
        // The minute is not one of the drum's: it stays until the time is changed.
        auto *box = t.part<TimeSelector>("timeSelector");
        t.part<MonthCalendar>("dateCalendar")->setSelectedCalendarDate(at(u"16.05.2024 00:00"_s));
        box->update(11, 20);
        t.part<PushButton>("btnSent")->click();
        QCOMPARE(answers, QList<QDateTime>{at(u"16.05.2024 11:20"_s)});
    }

    void asksForTheDateOfTheRightClass_data()
    {
        QTest::addColumn<QByteArray>("learns");
        QTest::addColumn<QString>("chosen");
        QTest::addColumn<QString>("expected");
        QTest::newRow("no bus") << QByteArray("B") << u"b c"_s << u"B,C"_s;
        QTest::newRow("nothing chosen") << QByteArray("B") << QString() << u"message"_s;
        QTest::newRow("bus, has a lorry's") << QByteArray("D") << u"b c"_s << u"class C"_s;
        QTest::newRow("bus, has a small one's") << QByteArray("D") << u"b d1"_s << u"B,D1"_s;
        QTest::newRow("bus, lacks a car's") << QByteArray("D1") << u"a2"_s << u"message"_s;
        QTest::newRow("taken back") << QByteArray("B") << u"b c b"_s << u"C"_s;
    }
    void asksForTheDateOfTheRightClass()
    {
        QFETCH(QByteArray, learns);
        QFETCH(QString, chosen);
        QFETCH(QString, expected);
        UiTest t(true);
        const ScreenServices services(t.popUps());
        loadSchool({}, "<C Name='" + learns + "'/>");
        auto *box = t.show<PriorPossessionBox>("PriorPossessionBox { width: 960; height: 640 }");
        QString result;
        box->setAnswer([&](const QStringList &classes, const QDateTime &) { result = classes.join(u','); });
        for (const QString &key : chosen.split(u' ', Qt::SkipEmptyParts))
            t.part<PushButton>((key.toLatin1() + "ClassBtn").constData())->click();
        t.part<PushButton>("btnNext")->click();
        t.frame();
        if (t.popUps().isPopUpVisible())
            result = u"message"_s;
        else if (box->title().contains("class"_L1))
            result = box->title().section(u' ', 6, 7);
        QCOMPARE(result, expected);
    }
};

QTEST_MAIN(tst_Lessons)
#include "tst_Lessons.moc"
