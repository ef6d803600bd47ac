/*
 * Shows practical exercise screens and a film pop-up in a UiTest window, drives them with
 * simulated clicks, keys and film positions, and checks the outcome in what is on screen and in
 * shared objects such as StatusManager, SessionData and BackButton. Slots whose names end in _data
 * supply rows that the slot of the same name fetches and runs once per row. The film tests go
 * through Film, which opens the pop-up over a test display; a test then sets the position by hand,
 * renders frames and looks at how the menu reacted. Many checks render a frame on each retry,
 * because the items they look for may not exist yet.
 */
#include <QTest>

#include "BackButton.h"
#include "Base/TestVideoDisplay.h"
#include "Base/TestXml.h"
#include "Enum.h"
#include "IScreenServices.h"
#include "PopUpStack.h"
#include "PracticalModuleMenu.h"
#include "PracticalModuleSummaryContainer.h"
#include "PracticalModuleView.h"
#include "PracticalPackageMenu.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Translations.h"
#include "UiTest.h"
#include "VideoDisplayManager.h"
#include "VideoMenuElement.h"
#include "VideoMenuEntryButton.h"

using namespace Qt::StringLiterals;
using State = IVideoDisplay::State;

/// The practical exercises with the taps of a student.
class tst_PracticalExercises : public QObject
{
    Q_OBJECT

private slots:
    void theMenusLeadIntoAnExercise_data()
    {
        // The column names must match the QFETCH names in the test, and the types must match too.
        QTest::addColumn<QByteArray>("menu");
        QTest::addColumn<QString>("exercise");
        QTest::addColumn<QString>("state");
        QTest::newRow("packages") << QByteArray("PracticalPackageMenu") << u"A ball on the road"_s
                                  << QString(Enum::STATE_PracticalPackage);
        QTest::newRow("modules") << QByteArray("PracticalModuleMenu") << u"A street with houses"_s
                                 << QString(Enum::STATE_PracticalModule);
    }
    void theMenusLeadIntoAnExercise()
    {
        QFETCH(QByteArray, menu);
        QFETCH(QString, exercise);
        QFETCH(QString, state);
        UiTest t;
        t.showScreen(Enum::STATE_StartScreen);
        t.show(menu + " { width: 900; height: 400 }");
        // QTRY_VERIFY evaluates its expression again until it holds, so the comma operator renders
        // a new frame before every search. The extra parentheses keep the macro from reading the
        // comma as a second argument.
        QTRY_VERIFY((t.frame(), t.find(exercise)));
        t.waitUntilUncovered();
        t.tap(t.find(exercise));
        t.tap(t.find(exercise));
        QTRY_COMPARE(StatusManager::instance().currentState(), state);
        t.frame();
        StatusManager::instance().back();
        // The start screen is the expected target because it was shown before the menu was opened.
        QCOMPARE(StatusManager::instance().currentState(), Enum::STATE_StartScreen);
    }

    void saysThatTheSchoolHasOpenedNothing()
    {
        UiTest t;
        t.showScreen(Enum::STATE_StartScreen);
        SettingContainer &settings = SessionData::settings();
        settings.set(u"General.RestrictPracticalPackageGroups"_s, u"true"_s);
        settings.set(u"Student.AllowedPracticalPackageGroups"_s, u"1"_s);
        t.show("PracticalPackageMenu { width: 900; height: 400 }");
        // Showing the menu is enough to record the allowed groups as seen; no tap is needed.
        QCOMPARE(settings.studentSeenPracticalPackageGroups, u"1"_s);
        // Looks the bar up afresh at every call, so a null result means that it is not there at
        // that moment.
        const auto notice = [&t](const char *name) { return t.part<PracticalPackagesNotificationBar>(name); };
        QVERIFY(!notice("nbRestrictInfo"));
        QTRY_VERIFY((t.frame(), notice("nbInfo")));
        QVERIFY(!notice("nbRestrictInfo"));

        settings.set(u"General.RestrictPracticalPackageGroups"_s, u"true"_s);
        settings.set(u"Student.AllowedPracticalPackageGroups"_s, u"5"_s);
        // The event is delayed, so the other notice is awaited with retries instead of being
        // checked at once.
        SessionData::stringTable().enqueueDelayedChangeEvent();
        QTRY_VERIFY((t.frame(), notice("nbRestrictInfo")));
        QVERIFY(!notice("nbInfo"));
    }

    void theFilmStopsAtItsMenus()
    {
        // Menu a stops the film at 3. Its entry "on" plays 20 to 25 and then leads to menu b at 8,
        // whose entry "end" plays 30 to 31 and names no further menu, so the film closes. The
        // entry "nowhere" points to a menu c that is not defined.
        Film film(R"(<VideoMenu>
              <Menu id="a" timestamp="3">
                <Entry x="10" y="20" width="50" height="10" startTimestamp="20" endTimestamp="25" textLabel="on" showMenu="b"/>
                <Entry x="10" y="40" width="50" height="10" style="transparent" textLabel="nowhere" showMenu="c"/>
              </Menu>
              <Menu id="b" timestamp="8">
                <Entry x="10" y="20" width="50" height="10" startTimestamp="30" endTimestamp="31" textLabel="end"/>
              </Menu></VideoMenu>)");
        film.play(2.9);
        QVERIFY(!film.t.find(u"on"_s));
        // The position has run past the menu's 3 seconds, so the film is paused and also set back
        // from 3.1 to exactly 3.
        film.play(3.1);
        QCOMPARE(film.display->current, State::Paused);
        QCOMPARE(film.display->time, 3.);
        // It lies over the picture, which keeps its shape in the middle of the screen.
        auto *entry = qobject_cast<VideoMenuEntryButton *>(film.t.find(u"on"_s));
        QVERIFY(entry);
        const QSizeF picture = entry->parentItem()->size();
        QCOMPARE(picture.width() / picture.height(), 800. / 450);
        // Entry sizes are percentages of the picture: a width of 50 gives half of it.
        QCOMPARE(entry->width(), picture.width() / 2);
        // Only the film shows this place.
        QVERIFY(!film.shows(u"nowhere"_s));
        // Hovering makes the text of the transparent entry visible. Before that, find() already
        // returns the item although shows() is false.
        QTest::mouseMove(&film.t.window(), film.t.center(film.t.find(u"nowhere"_s)));
        QTRY_VERIFY((film.t.frame(), film.shows(u"nowhere"_s)));
        film.t.tap(film.t.find(u"nowhere"_s));
        // A tap on an entry with an unknown target leaves menu a open and does not count as an
        // answer. The pointer in entry is used again below, so the menu's items must survive this
        // tap.
        QVERIFY(film.t.find(u"on"_s));
        QVERIFY(!film.element->answered());

        film.t.tap(entry);
        QVERIFY(film.element->answered());
        QCOMPARE(film.display->current, State::Playing);
        QVERIFY(!film.t.find(u"on"_s));
        // 25.1 lies past the end of the chosen part, so the film jumps to the time of menu b.
        film.play(25.1);
        QCOMPARE(film.display->time, 8.);
        film.t.tap(film.t.find(u"end"_s));
        // Choosing the last entry does not close the film yet; its part has to play first, and
        // reaching 31 exactly is enough.
        QCOMPARE(film.closings, 0);
        film.play(31);
        film.t.waitUntilUncovered();
        QCOMPARE(film.closings, 1);
    }

    void theFilmsEndShowsItsLastMenu_data()
    {
        QTest::addColumn<double>("position");
        QTest::addColumn<State>("state");
        // The menu is due at 60.3. The first row passes that time while playing; the second stops
        // at 60.1 with the film ended, and the menu must appear all the same.
        QTest::newRow("in the last second") << 60.4 << State::Playing;
        QTest::newRow("the film ends before it") << 60.1 << State::Ended;
    }
    void theFilmsEndShowsItsLastMenu()
    {
        QFETCH(double, position);
        QFETCH(State, state);
        Film film(R"(<VideoMenu><Menu id="a" timestamp="60.3">
                <Entry x="10" y="20" width="50" height="10" startTimestamp="20" endTimestamp="25" textLabel="on"/>
              </Menu></VideoMenu>)");
        film.play(50);
        // Set before play(), so that the first frame at the new position already sees the new
        // state.
        film.display->current = state;
        film.play(position);
        // Extra frames give a wrong closing the chance to show up before the count is checked.
        for (int i = 0; i < 5; ++i)
            film.t.frame();
        QCOMPARE(film.closings, 0);
        film.t.tap(film.t.find(u"on"_s));
        QVERIFY(film.element->answered());
        QCOMPARE(film.display->time, 20.);
        film.play(25.1);
        film.t.waitUntilUncovered();
        QCOMPARE(film.closings, 1);
    }

    void aFilmWithoutMenusIsAPlainOne()
    {
        Film film("<VideoMenu/>");
        film.play(5);
        // With no menu to stop it, the film answers a click on the picture with its usual
        // controls.
        QTest::mouseClick(&film.t.window(), Qt::LeftButton, {}, {300, 100});
        QTRY_VERIFY((film.t.frame(), film.t.find(u"Pause"_s)));
        PopUpStack::instance().closeTopMostPopUp();
        PopUpStack::instance().closeTopMostPopUp();
        film.t.waitUntilUncovered();
        QCOMPARE(film.closings, 1);
        // It was not seen to its end.
        QVERIFY(!film.element->answered());
    }

    void findsTheHazards_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void findsTheHazards()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        t.showScreen(Enum::STATE_PracticalModule);
        const FailsafeImage *picture = nullptr;
        // Finishes the queued image loads by hand until none is left. The result is an assignment:
        // it fills picture for the tap helper below and also serves as the condition of the retry.
        const auto findPicture = [&] {
            while (!t.images().queue.isEmpty())
                t.images().finishNext();
            t.frame();
            return picture = t.part<FailsafeImage>("imgPicture");
        };
        QTRY_VERIFY(findPicture());
        t.waitUntilUncovered();
        // Takes the place in percent of the picture, so the same numbers work on tablet and phone.
        // On a picture 600 wide, x = 50 becomes 300 before it is mapped to the window.
        const auto tap = [&](double x, double y) {
            const QPointF point(x / 100 * picture->width(), y / 100 * picture->height());
            QTest::mouseClick(&t.window(), Qt::LeftButton, {}, picture->mapToScene(point).toPoint());
            t.frame();
        };
        const auto found = [] { return SessionData::practicalModuleSummary().found(u"ModuleStreet"_s); };
        tap(50, 10);
        QVERIFY(t.find(u"Show the rest"_s));
        tap(48, 79);
        // The same hazard is tapped twice but counts once: with the one at 71, 57 the result is 2
        // of 6.
        tap(48, 79);
        tap(71, 57);
        // The summary stays empty until the exercise is finished, here by showing the rest.
        QCOMPARE(found().totalCount, 0);
        t.tap(t.find(u"Show the rest"_s));
        QCOMPARE(found().correctCount, 2);
        QCOMPARE(found().totalCount, 6);
        QVERIFY(BackButton::instance()->isPracticalModuleFinished());
        // This place is a hazard in the next round, but after the end a tap no longer changes the
        // result.
        tap(88, 69);
        QCOMPARE(found().correctCount, 2);

        t.tap(t.find(u"Try again"_s));
        QVERIFY(!BackButton::instance()->isPracticalModuleFinished());
        // Finding all six ends the exercise without "Show the rest".
        for (const auto &[x, y] : {std::pair(88, 69), {71, 57}, {48, 79}, {9, 58}, {53, 54}, {35, 50}})
            tap(x, y);
        QVERIFY(t.find(u"Try again"_s));
        QCOMPARE(found().correctCount, 6);

        // With the arrow keys from the middle of the picture, and Enter.
        t.tap(t.find(u"Try again"_s));
        const auto *view = t.window().activeFocusItem();
        // The focus may lie on a child, so the parents are searched up to the view; without one
        // the loop ends with null.
        while (view && !qobject_cast<const PracticalModuleView *>(view))
            view = view->parentItem();
        QVERIFY(view);
        // Tabs on until the focused item has a "step" property, which marks the one meant to take
        // the arrow keys. The limit of 20 keeps a missing item from causing an endless loop.
        for (int i = 0; i < 20 && t.window().activeFocusItem()->metaObject()->indexOfProperty("step") < 0;
             ++i)
            QTest::keyClick(&t.window(), Qt::Key_Tab);
        for (const Qt::Key key : {Qt::Key_Down, Qt::Key_Down, Qt::Key_Right, Qt::Key_Right, Qt::Key_Return})
            QTest::keyClick(&t.window(), key);
        QCOMPARE(view->property("countFound").toInt(), 1);
    }

private:
    /// A film in its pop-up that does what the test wants.
    struct Film
    {
        explicit Film(const QByteArray &menus)
        {
            t.showScreen(Enum::STATE_StartScreen);
            t.waitUntilUncovered();
            auto testDisplay = std::make_unique<TestVideoDisplay>();
            // The plain pointer is taken before the move, since ownership then passes to the
            // manager. It is valid only as long as the manager keeps this display.
            display = testDisplay.get();
            VideoDisplayManager::instance().initialize(std::move(testDisplay), {});
            const auto texts = std::make_shared<Translations>();
            // Each key is its own English text, so tests can search the screen for the textLabel.
            for (const QString &key : {u"on"_s, u"nowhere"_s, u"end"_s})
                texts->add(key, u"EN"_s, key);
            element = std::make_shared<VideoMenuElement>(TestXml("<E>" + menus + "</E>"), texts, texts);
            // The handler captures this, so a Film must stay where it was built and must not be
            // copied or moved while the pop-up can still call it.
            const std::function<void()> closed = [this] { ++closings; };
            IScreenServices::instance().showPopUp(u"VideoMenuPopUpElement"_s,
                                                  {{u"source"_s, QUrl(u"file:film.mp4"_s)},
                                                   {u"videoMenu"_s, QVariant::fromValue(element)},
                                                   {u"closeHandler"_s, QVariant::fromValue(closed)}});
            t.frame();
        }
        // The element may change the time in response, so display->time can differ afterwards, as
        // when 3.1 becomes 3.
        void play(double position)
        {
            display->time = position;
            t.frame();
            t.frame();
        }

        /// A text that can be seen, not only heard.
        bool shows(const QString &text) { return shows(t.window().contentItem(), text); }
        static bool shows(const QQuickItem *item, const QString &text)
        {
            // Kept in a variable because childItems() returns a new list, and the search needs one
            // that outlives the call.
            const auto children = item->childItems();
            // An invisible item ends the search in its branch, so text below it does not count.
            return item->isVisible() && (item->property("text") == text ||
                                         std::ranges::any_of(children, [&](const QQuickItem *child) {
                                             return shows(child, text);
                                         }));
        }

        UiTest t;
        TestVideoDisplay *display;
        std::shared_ptr<VideoMenuElement> element;
        int closings = 0;
    };
};

// Supplies main(). As the class with Q_OBJECT is defined in a source file, its generated moc code
// has to be included after it.
QTEST_MAIN(tst_PracticalExercises)
#include "tst_PracticalExercises.moc"
