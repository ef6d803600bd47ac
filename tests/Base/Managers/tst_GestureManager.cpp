/*
 * Feeds made-up pointer events into the GestureManager singleton and checks what reacts to them.
 * The helper swipe() plays a press, two moves and a release, then reads menu, dashboard, index
 * bar, question index and click flag back into one string, which the tests compare whole.
 * StageScreen plays the window that the manager asks and changes. Manager and StatusManager
 * outlive each test, so cleanup() puts them back, while within a test the state carries over from
 * one swipe to the next.
 */
#include <QTest>

#include "DeviceCapabilities.h"
#include "Enum.h"
#include "GestureManager.h"
#include "IGestureScreen.h"
#include "PracticeQuestionContainer.h"
#include "PracticeSession.h"
#include "SessionData.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;
using namespace Enum;

namespace {

struct StageScreen : IGestureScreen
{
    bool isCovered() const override { return covered; }
    bool hasSidemenu() const override { return true; }
    std::optional<bool> isIndexBarExpanded() const override { return expanded; }
    void setIndexBarExpanded(bool value) override { expanded = value; }
    bool covered = false;
    std::optional<bool> expanded = false;
};

} // namespace

class tst_GestureManager : public QObject
{
    Q_OBJECT

    GestureManager &m_manager = GestureManager::instance();
    // The manager gets the address of this object once, in initTestCase(), so it has to live as
    // long as the test class and is reset by assignment, not replaced.
    StageScreen m_screen;

    /// What the swipe has changed: the screen is 800 x 600 at 160 dots per inch.
    QString swipe(QPointF from, QPointF way)
    {
        m_manager.pointerPressed(from);
        // The way is split in two, so the manager sees a movement in progress: from 760 by -30 it
        // gets 745, then 730.
        m_manager.pointerMoved(from + way / 2);
        m_manager.pointerMoved(from + way);
        m_manager.pointerReleased();
        StatusManager &status = StatusManager::instance();
        QStringList changes;
        if (status.showSidemenu())
            changes += u"menu"_s;
        if (status.showDashboard())
            changes += u"dashboard"_s;
        // An empty optional does not equal true, so a screen without an index bar would report
        // nothing here.
        if (m_screen.expanded == true)
            changes += u"bar"_s;
        // Index 0 is where a practice starts and is not reported as a change.
        if (const int index = SessionData::practiceQuestions().currentIndex(); index > 0)
            changes += u"question %1"_s.arg(index);
        // Read after the release: the flag is still set then and tells that the press was used up
        // and must not count as a click.
        if (m_manager.clicked())
            changes += u"no click"_s;
        return changes.join(u", "_s);
    }

private slots:
    void initTestCase()
    {
        DeviceCapabilities::device.dotsPerInch = 160;
        DeviceCapabilities::device.stage = {800, 600};
        m_manager.start(&m_screen);
        QCOMPARE(&StatusManager::instance().gesture(), &m_manager);
    }
    void cleanup()
    {
        // The assignment brings back the initial values, uncovered and collapsed, at the same
        // address.
        m_screen = {};
        m_manager.setHorizontalGestureHook({});
        StatusManager::instance().setShowSidemenu(false);
        StatusManager::instance().setShowDashboard(false);
    }

    void swipes_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<bool>("inPractice");
        QTest::addColumn<QPointF>("from");
        QTest::addColumn<QPointF>("way");
        QTest::addColumn<QString>("changes");
        const auto row = [](const char *name, bool inPractice, QPointF from, QPointF way, const char *changes,
                            const QString &edition = {}) {
            QTest::newRow(name) << edition << inPractice << from << way << QString::fromLatin1(changes);
        };
        // The numbers lie on both sides of the limits. A press 40 from the side edge counts (800 -
        // 760), one 60 away does not (800 - 740); a way of 30 is enough, 24 is not. A drift of 14
        // on 30 passes, 30 on 40 is refused.
        row("from the right edge", false, {760, 300}, {-30, 14}, "menu, no click");
        row("from the left edge, in Arabic", false, {40, 300}, {30, 14}, "menu, no click",
            ApplicationKey_ZUKT);
        row("from the right edge, in Arabic", false, {760, 300}, {-30, 14}, "", ApplicationKey_ZUKT);
        row("not from the edge", false, {740, 300}, {-30, 0}, "");
        row("too short", false, {760, 300}, {-24, 0}, "");
        row("slanting", false, {760, 300}, {-40, 30}, "");
        row("from the top", false, {300, 40}, {0, 60}, "dashboard, no click");
        row("from the top, examinations only", false, {300, 40}, {0, 60}, "", ApplicationKey_EXAM);
        row("from the bottom", false, {300, 580}, {0, -60}, "");
        row("from the bottom, in a practice", true, {300, 580}, {0, -60}, "bar, no click");
        // This starts far from the edges, where a longer way is needed: 120 turns the page, 110
        // does not.
        row("to the next question", true, {500, 300}, {-120, 0}, "question 1, no click");
        row("not far enough for a question", true, {500, 300}, {-110, 0}, "");
    }
    void swipes()
    {
        QFETCH(QString, edition);
        QFETCH(bool, inPractice);
        QFETCH(QPointF, from);
        QFETCH(QPointF, way);
        QFETCH(QString, changes);
        // Comes before the practice is set up and lives until the comparison is done, so the
        // edition holds for the whole swipe.
        const PracticeSession session(edition);
        if (inPractice) {
            SessionData::practiceQuestions().initialize(PRACTICE_Topic);
            SessionData::practiceQuestions().startPractice({10, 11, 12});
        }
        QCOMPARE(swipe(from, way), changes);
    }

    void whatIsOpenTakesTheSwipes()
    {
        const PracticeSession session;
        SessionData::practiceQuestions().initialize(PRACTICE_Topic);
        SessionData::practiceQuestions().startPractice({10, 11, 12});
        m_screen.expanded = true;
        // The open bar blocks the change of question, although 200 is more than the 120 that is
        // enough without it. The next swipe, downwards, closes the bar.
        QCOMPARE(swipe({500, 300}, {-200, 0}), u"bar"_s);
        QCOMPARE(swipe({500, 300}, {0, 100}), u"no click"_s);
        QCOMPARE(swipe({780, 300}, {-100, 0}), u"menu, no click"_s);
        // The open menu stays and the question does not change; the swipe to the right after it
        // closes the menu.
        QCOMPARE(swipe({500, 300}, {-200, 0}), u"menu"_s);
        QCOMPARE(swipe({500, 300}, {100, 0}), u"no click"_s);

        // The press beside it has closed it, and the rest of the way does nothing.
        StatusManager::instance().setShowSidemenu(true);
        m_manager.pointerPressed({500, 300});
        StatusManager::instance().setShowSidemenu(false);
        m_manager.pointerMoved({200, 300});
        m_manager.pointerReleased();
        QCOMPARE(SessionData::practiceQuestions().currentIndex(), 0);
        // Nor does a movement along a row of numbers.
        m_manager.pointerPressed({500, 300});
        m_manager.pointerMoved({200, 300}, true);
        m_manager.pointerReleased();
        QCOMPARE(SessionData::practiceQuestions().currentIndex(), 0);

        // A hook that returns true keeps the swipe for itself: the next one starts at the edge,
        // yet no menu opens. For a swipe to the right it returns false, and the usual handling
        // goes from question 0 round to the last of three, index 2.
        m_manager.setHorizontalGestureHook([](bool toLeft, bool) { return toLeft; });
        QCOMPARE(swipe({780, 300}, {-200, 0}), u"no click"_s);
        QCOMPARE(swipe({500, 300}, {200, 0}), u"question 2, no click"_s);
    }

    void listsAndPopUpsKeepTheirPointer()
    {
        const PracticeSession session;
        m_manager.pointerPressed({780, 300});
        // Comes between press and move, as when a list takes over the pointer. The 180 to the left
        // from the edge would otherwise open the menu.
        m_manager.touchInteractionStarted();
        m_manager.pointerMoved({600, 300});
        m_manager.pointerReleased();
        QVERIFY(!StatusManager::instance().showSidemenu());
        QVERIFY(m_manager.clicked());
        m_screen.covered = true;
        // Under a cover not even the click flag is set, so the flag left by the part above has
        // been cleared as well.
        QCOMPARE(swipe({780, 300}, {-200, 0}), QString());
    }
};

QTEST_GUILESS_MAIN(tst_GestureManager)
#include "tst_GestureManager.moc"
