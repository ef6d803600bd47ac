/*
 * Tests how labels fit their text into the room they have, and how an answer button tells a tap
 * from a long press that reads its text aloud. QML source goes to UiTest::show(), a picture is
 * taken or time passes, and then properties of the item or the events that bubbled from it are
 * compared. The press tests run on a clock that stands still until wait() moves it. Clock, touch
 * screen flag, offline mode and configuration are shared by the whole process.
 */
#include <QSignalSpy>
#include <QTest>

#include "Base/TestEdition.h"
#include "DeviceCapabilities.h"
#include "ElapsedClock.h"
#include "Enum.h"
#include "MultipleChoiceAnswer.h"
#include "ReadAloud.h"
#include "RichText.h"
#include "StatusManager.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

namespace {

// The inner quotes make it a string literal once it is pasted into QML source. Set with
// setProperty() instead, they are part of the displayed text.
const QByteArray LongText = "'You come to this junction. There are no road signs and no traffic lights.'";

/// A test with a clock that it sets, and with or without a touch screen.
class PressTest : public UiTest
{
public:
    explicit PressTest(bool touchscreen)
    {
        DeviceCapabilities::device.hasTouchscreen = touchscreen;
        ElapsedClock::setClock([this] { return m_now; });
    }
    // A failed QCOMPARE returns from the test at once, so what later tests must not inherit is
    // reset here and not at the end of a test. The clock has to go because its lambda holds this
    // object.
    ~PressTest()
    {
        ElapsedClock::setClock({});
        DeviceCapabilities::device.hasTouchscreen = false;
        StatusManager::instance().setOfflineMode(false);
    }

    // The whole time passes in one jump before the frames are drawn, so code that looks at the
    // clock sees nothing in between. For two limits to be met one after the other, a test waits in
    // two steps.
    void wait(int milliseconds)
    {
        m_now += std::chrono::milliseconds(milliseconds);
        frame();
        frame();
    }

private:
    std::chrono::milliseconds m_now{};
};

QPoint on(const QQuickItem *item, double x)
{
    return item->mapToScene({x, item->height() / 2}).toPoint();
}

} // namespace

// Qt Test runs the private slots as tests; one whose name ends in _data fills the table for its
// namesake, which then runs once for each row and fetches the columns by name.
class TestLabels : public QObject
{
    Q_OBJECT

private:
    static int fontSize(const QQuickItem *text) { return text->property("font").value<QFont>().pixelSize(); }

private slots:
    void shrinksUntilTheTextFits_data()
    {
        QTest::addColumn<bool>("mobile");
        QTest::addColumn<QByteArray>("qml");
        QTest::addColumn<int>("size");
        const auto row = [](const char *name, bool mobile, const QByteArray &qml, int size) {
            QTest::newRow(name) << mobile << qml << size;
        };
        const QByteArray text = "; text: " + LongText + " }";
        row("enough room", true, "ShrinkingLabel { font.pixelSize: 20; width: 300; height: 200" + text, 20);
        row("no height", true, "ShrinkingLabel { font.pixelSize: 20; width: 100" + text, 20);
        // On mobile the size falls in steps of two: 20, 18, 16, 14, 12, 10. Half of the whole size
        // is the floor, even if the text still does not fit.
        row("by two, down to the half", true,
            "ShrinkingLabel { font.pixelSize: 20; width: 50; height: 20" + text, 10);
        // 15, 13, 11, 9; the next step would be 7, below the half of 7.5.
        row("never below the half", true, "ShrinkingLabel { font.pixelSize: 15; width: 50; height: 20" + text,
            9);
        row("by one", false, "ShrinkingLabel { font.pixelSize: 15; width: 50; height: 20" + text, 8);
        row("too many lines", false,
            "ShrinkingLabel { font.pixelSize: 20; width: 80; maxDisplayedLines: 1" + text, 10);
        row("switched off", false,
            "ShrinkingLabel { font.pixelSize: 20; width: 80; height: 20; shrinking: false" + text, 20);
        row("hidden", false,
            "ShrinkingLabel { font.pixelSize: 20; width: 80; height: 20; visible: false" + text, 20);
        row("one line", false,
            "ShrinkingLabel { font.pixelSize: 20; width: 80; height: 40; wrapMode: Text.NoWrap" + text, 10);
        row("a single word", false,
            "ShrinkingLabel { font.pixelSize: 20; width: 10; text: 'Geschwindigkeitsbegrenzung' }", 10);
        // With keepsAllWords the longest word decides. At a width of 170 it fits at the whole
        // size, at 130 it needs 16, and at 50 not even the half would do, so the text keeps its 20
        // rather than shrink in vain.
        row("a long word among others", false,
            "ShrinkingLabel { font.pixelSize: 20; width: 170; keepsAllWords: true; text: 'Die "
            "Geschwindigkeit' }",
            20);
        row("a word too long for its line", false,
            "ShrinkingLabel { font.pixelSize: 20; width: 130; keepsAllWords: true; text: 'Die "
            "Geschwindigkeit' }",
            16);
        row("a word too long for any line", false,
            "ShrinkingLabel { font.pixelSize: 20; width: 50; keepsAllWords: true; text: 'Die "
            "Geschwindigkeitsbegrenzung' }",
            20);
        row("a single word in several formats", false,
            "ShrinkingRichText { font.pixelSize: 20; width: 10; text: 'Geschwindigkeitsbegrenzung' }", 20);
        row("several formats", true, "ShrinkingRichText { font.pixelSize: 20; width: 50; height: 20" + text,
            10);
        row("a text flow", true,
            "ShrinkingRichText { font.pixelSize: 20; width: 50; height: 20; textFlow: '<b>' + " + LongText +
                " }",
            10);
    }
    void shrinksUntilTheTextFits()
    {
        QFETCH(bool, mobile);
        QFETCH(QByteArray, qml);
        QFETCH(int, size);
        UiTest t;
        SessionData::config().set(u"mobile"_s, mobile ? u"true"_s : u"false"_s);
        const QQuickItem *text = t.show(qml);
        t.picture();
        QCOMPARE(fontSize(text), size);
    }

    /// Or a table that is lined up with them loses its columns.
    void keepsBlanksInSeveralFormats()
    {
        UiTest t;
        for (const QByteArray text : {"'Mon   9:00'", "'   9:00'"}) {
            // The plain label is the measure: a blank that is collapsed or cut off at the start
            // would make the rich text narrower.
            const double width = t.show("Label { text: " + text + " }")->implicitWidth();
            QCOMPARE(t.show("ShrinkingRichText { text: " + text + " }")->implicitWidth(), width);
        }
    }

    /// Each line of such a word takes as long as all that is left of it.
    void showsOnlyTheBeginningOfAnEndlessWord()
    {
        UiTest t;
        for (const QByteArray label : {"Label", "ShrinkingLabel"}) {
            const QQuickItem *text =
                t.show(label + " { width: 100; wrapMode: Text.Wrap; text: 'a'.repeat(50000) }");
            // To hold all 50000 letters, each of the 100 lines would need 500 of them in a width
            // of 100. So the layout stops at this many lines and leaves out the rest.
            QCOMPARE(text->property("lineCount"), 100);
        }
    }

    void isNoSmallerThanItMustBe()
    {
        UiTest t;
        SessionData::config().set(u"mobile"_s, u"false"_s);
        QQuickItem *text =
            t.show("ShrinkingLabel { font.pixelSize: 20; width: 300; height: 40; text: " + LongText + " }");
        t.picture();
        const int shrunk = fontSize(text);
        QVERIFY(shrunk > 10 && shrunk < 20);
        QVERIFY(!text->property("truncated").toBool());

        // Another language may have its lines further apart.
        text->setProperty("lineHeight", 1.4);
        t.picture();
        QVERIFY(fontSize(text) < shrunk);
        // Growing back to the same size shows that the shrunk size is not taken for the whole one.
        text->setProperty("lineHeight", 1);
        t.picture();
        QCOMPARE(fontSize(text), shrunk);

        // The same text again changes nothing; another one begins at the whole size.
        text->setProperty("text", text->property("text"));
        t.picture();
        QCOMPARE(fontSize(text), shrunk);
        text->setProperty("text", u"Short"_s);
        t.picture();
        QCOMPARE(fontSize(text), 20);

        // A size from outside is the new whole one, also while the text is shrunk.
        text->setProperty("text", QString::fromUtf8(LongText));
        t.picture();
        QFont font = text->property("font").value<QFont>();
        font.setPixelSize(40);
        text->setProperty("font", font);
        t.picture();
        // 20 is half of 40, the new floor. Had the whole size stayed 20, the text would end below
        // it, as it did above.
        QCOMPARE(fontSize(text), 20);
        text->setHeight(400);
        t.picture();
        QCOMPARE(fontSize(text), 40);
    }

    /// A layout makes a text that has shrunk no higher than it is.
    void growsWithItsLayout()
    {
        UiTest t;
        QQuickItem *layout = t.show("import QtQuick.Layouts\n"
                                    "ColumnLayout { width: 300; ShrinkingLabel { font.pixelSize: 20;"
                                    "Layout.fillWidth: true; Layout.maximumHeight: 60; text: " +
                                    LongText + " } }");
        const QQuickItem *text = layout->childItems().first();
        t.picture();
        QVERIFY(fontSize(text) < 20);
        layout->setWidth(600);
        t.picture();
        QCOMPARE(fontSize(text), 20);
    }

    /// A longer one fits the room that the layout will give it, not the room of the text before.
    void anotherTextKeepsItsSizeInALayout()
    {
        UiTest t;
        // The filler takes the spare height, so the inner layout is just as high as the label asks
        // for. A longer text has to claim more of the outer 300 instead of shrinking into the
        // height of the short one.
        QQuickItem *layout =
            t.show("import QtQuick.Layouts\n"
                   "ColumnLayout { width: 300; height: 300; ColumnLayout {"
                   "ShrinkingLabel { font.pixelSize: 20; Layout.fillWidth: true; text: 'Short' } }"
                   "Item { Layout.fillHeight: true } }");
        QQuickItem *text = layout->childItems().first()->childItems().first();
        t.picture();
        for (const QByteArray &other : {LongText, QByteArray("Short"), LongText}) {
            text->setProperty("text", QString::fromUtf8(other));
            t.picture();
            QCOMPARE(fontSize(text), 20);
        }
    }

    /// Else the lists and buttons have no room for them.
    void linesAreAsHighInAllScripts()
    {
        UiTest t;
        // A line in Latin script is the measure. The texts below are Arabic, Bengali, Devanagari
        // and Tamil, whose fonts usually bring line heights of their own.
        const double height = t.show("ShrinkingLabel { text: 'Road signs' }")->implicitHeight();
        for (const char *text : {"العلامات المرورية", "সড়ক চিহ্ন", "सड़क चिह्न", "சாலைக் குறியீடுகள்"})
            QCOMPARE(t.show("ShrinkingLabel { text: '" + QByteArray(text) + "' }")->implicitHeight(), height);
    }

    // The rows lie around the limits: at 450 nothing has been sent, at 950 the reading is prepared
    // but the release still selects, and at 1010 the text is read and the release no longer
    // selects.
    void readsAloudAfterALongPress_data()
    {
        QTest::addColumn<int>("milliseconds");
        QTest::addColumn<QString>("events");
        QTest::addColumn<bool>("selects");
        QTest::newRow("tap") << 450 << QString() << true;
        QTest::newRow("longer") << 950 << u"prepareAudioClick"_s << true;
        QTest::newRow("long") << 1010 << u"prepareAudioClick audioClick"_s << false;
    }
    void readsAloudAfterALongPress()
    {
        QFETCH(int, milliseconds);
        QFETCH(QString, events);
        QFETCH(bool, selects);
        PressTest t(true);
        auto *answer = t.show<MultipleChoiceAnswer>("MultipleChoiceAnswer { width: 400; label: 'Answer' }");
        QStringList heard;
        connect(answer, &SkinnedComponent::bubbling, this, [&](BubblingEvent *event) {
            // Without its first letter the ending fits both prepareAudioClick and audioClick;
            // other events that bubble are left out.
            if (event->type.endsWith("udioClick"_L1))
                heard += event->type;
        });
        const QPoint text = on(answer, 60);
        QTest::mousePress(&t.window(), Qt::LeftButton, {}, text);
        // Waiting in halves lets the two events fall into separate steps: 1010 is reached by way
        // of 505, when the first event is due and the second is not.
        t.wait(milliseconds / 2);
        t.wait(milliseconds / 2);
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, text);
        QCOMPARE(heard.join(u' '), events);
        QCOMPARE(answer->selected(), selects);
        t.wait(2000);
        QCOMPARE(heard.join(u' '), events);

        // Nothing of the press is left for the next one.
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, text);
        QCOMPARE(answer->selected(), !selects);
    }

    void aTapAfterALongPressThatEndedOutsideCounts()
    {
        PressTest t(true);
        auto *answer = t.show<MultipleChoiceAnswer>("MultipleChoiceAnswer { width: 400; label: 'Answer' }");
        const QPoint text = on(answer, 60);
        QTest::mousePress(&t.window(), Qt::LeftButton, {}, text);
        t.wait(505);
        t.wait(505);
        // The release lies outside the answer, so the long press ends without a click on it. What
        // keeps a long press from selecting must not swallow the next tap in its place.
        QTest::mouseMove(&t.window(), {300, 300});
        QTest::mouseRelease(&t.window(), Qt::LeftButton, {}, {300, 300});
        QVERIFY(!answer->selected());
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, text);
        QVERIFY(answer->selected());
    }

    void aFingerThatLeavesTheTextEndsThePress()
    {
        PressTest t(true);
        auto *answer = t.show<MultipleChoiceAnswer>("MultipleChoiceAnswer { width: 400; label: 'Answer' }");
        const QSignalSpy events(answer, &SkinnedComponent::bubbling);
        const auto finger = std::unique_ptr<QPointingDevice>(QTest::createTouchDevice());
        const QPoint text = on(answer, 60);
        const QPoint beside(300, 300);
        QTest::touchEvent(&t.window(), finger.get()).press(0, text);
        t.wait(400);
        QTest::touchEvent(&t.window(), finger.get()).move(0, beside);
        // This waits in real time until the touch has been delivered; the test clock stands still
        // meanwhile.
        QTRY_VERIFY(!answer->isDown());
        t.wait(1010);
        t.wait(1010);
        QCOMPARE(events.size(), 0);
        QTest::touchEvent(&t.window(), finger.get()).release(0, beside);
        QTest::touchEvent(&t.window(), finger.get()).press(0, text);
        // A new press counts from its own start: 505 brings just the first event, although the
        // clock is far past both limits since the first press.
        t.wait(505);
        QCOMPARE(events.size(), 1);
        QTest::touchEvent(&t.window(), finger.get()).release(0, text);
    }

    void readsAloudAtAClickWithoutATouchscreen_data()
    {
        QTest::addColumn<bool>("audioEnabled");
        QTest::addColumn<bool>("offline");
        QTest::addColumn<bool>("partnerEdition");
        QTest::addColumn<bool>("reads");
        QTest::newRow("on") << true << false << false << true;
        QTest::newRow("switched off") << false << false << false << false;
        QTest::newRow("offline") << true << true << false << false;
        QTest::newRow("partner edition") << true << false << true << false;
    }
    void readsAloudAtAClickWithoutATouchscreen()
    {
        QFETCH(bool, audioEnabled);
        QFETCH(bool, offline);
        QFETCH(bool, partnerEdition);
        QFETCH(bool, reads);
        PressTest t(false);
        auto *answer = t.show<MultipleChoiceAnswer>("MultipleChoiceAnswer { width: 400; label: 'Answer' }");
        answer->setAudioEnabled(audioEnabled);
        if (partnerEdition)
            setEdition(Enum::ApplicationKey_BDLZ);
        StatusManager::instance().setOfflineMode(offline);
        const QSignalSpy events(answer, &SkinnedComponent::bubbling);
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, on(answer, 60));
        // One click that reads the text sends two events. The spy adds them up, hence the 4 after
        // the second such click below.
        QCOMPARE(events.size(), reads ? 2 : 0);
        QCOMPARE(answer->selected(), !reads);
        // Beside the text a click is for the button.
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, on(answer, 300));
        // This click toggles: the answer becomes selected where the first click read aloud, and
        // unselected where the first click had selected it.
        QCOMPARE(answer->selected(), reads);
        // A locked answer can be heard too.
        answer->setEnabled(false);
        QTest::mouseClick(&t.window(), Qt::LeftButton, {}, on(answer, 60));
        QCOMPARE(events.size(), reads ? 4 : 0);
        QCOMPARE(answer->selected(), reads);
    }
};

QTEST_MAIN(TestLabels)
#include "tst_Labels.moc"
