/*
 * Checks the help in which a covering picture is rubbed away, once through the window with the
 * mouse and once on SmartQuestionToolData itself, where the share laid bare can be worked out to
 * the tile. Practice takes the session to a question by its id and offers openHelp(), rub() and
 * look-ups by part name; openHelp() has to come before rub(), as it waits for the first tool to be
 * selected. A further test asks for helps by request and looks at the shared container.
 */
#include <QSignalSpy>
#include <QTest>

#include "DrawingArea.h"
#include "Enum.h"
#include "IQuestion.h"
#include "LearningService.h"
#include "PopUpStack.h"
#include "PracticeQuestionContainer.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "SmartQuestionHelpContainer.h"
#include "SmartQuestionHelpPopUpElement.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

namespace {

constexpr qint64 FogQuestion = 2201;

/// A student in a practice, at the question with a picture help.
class Practice : public UiTest
{
public:
    explicit Practice(bool phone = false) : UiTest(phone)
    {
        showScreen(Enum::STATE_Question);
        // A frame may ask for more pictures, so the queue is looked at again after every single
        // delivery.
        while (!images().queue.isEmpty()) {
            images().finishNext(false);
            frame();
        }
        waitUntilUncovered();
        const auto questions = SessionData::practiceQuestions().questionList();
        for (const auto &question : questions) {
            // Chosen by id, so its place in the practice does not matter.
            if (question->questionId() == FogQuestion)
                question->select();
        }
        frame();
    }

    void openHelp()
    {
        tap(part<PushButton>("btnSmartQuestionHelp"));
        // The first tool is in the hand once its pictures are there.
        QTRY_VERIFY_WITH_TIMEOUT((frame(), isInHand("btnEraser") && !isCovered()), 20000);
    }

    // False also for a button that does not exist, so a negative check alone does not prove that
    // the tool is there.
    bool isInHand(const char *button)
    {
        const auto *tool = part<TouchButton>(button);
        return tool && tool->selected();
    }

    /// Rubs over the whole picture, from its upper edge to its lower one.
    void rub()
    {
        const auto *area = part<DrawingArea>("grpDrawingArea");
        // Mouse events take window coordinates, hence the mapping from the item to the scene.
        const QRect place = area->mapRectToScene(area->boundingRect()).toRect();
        // Texts lie over its edges.
        QTest::mousePress(&window(), Qt::LeftButton, {}, place.center());
        // A grid of moves 25 pixels apart, starting 5 inside the edge: an area 600 wide is touched
        // at 5, 30 and so on up to 580.
        for (int y = place.top() + 5; y < place.bottom(); y += 25) {
            for (int x = place.left() + 5; x < place.right(); x += 25)
                QTest::mouseMove(&window(), {x, y});
        }
        QTest::mouseRelease(&window(), Qt::LeftButton, {}, place.center());
        frame();
    }

    bool isShown(const char *partName)
    {
        const auto *item = part<QQuickItem>(partName);
        return item && item->isVisible();
    }
};

} // namespace

class TestSmartQuestionHelp : public QObject
{
    Q_OBJECT

private slots:
    void isRubbedFreeAndCoveredAgain_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    // Rubs with the eraser until the final button comes, asks for the solution, then rubs with the
    // torch and takes that back with its undo tool.
    void isRubbedFreeAndCoveredAgain()
    {
        QFETCH(bool, phone);
        Practice t(phone);
        t.openHelp();
        // The two layouts show the solution in parts of different names.
        const char *solution = phone ? "lblSolution" : "txtSolution";
        // Kept to prove by comparison that rubbing changes what is drawn.
        const QImage covered = t.picture();
        QVERIFY(!t.isShown("btnFinal"));

        t.rub();
        QVERIFY(t.picture() != covered);
        QVERIFY(t.isShown("btnFinal"));
        QVERIFY(!t.isShown(solution));

        t.tap(t.find(u"Show the solution"_s));
        t.frame();
        QVERIFY(t.isShown(solution));
        QVERIFY(!t.isInHand("btnEraser"));

        // Each tool has a picture of its own.
        t.tap(t.part<PushButton>("btnTorch"));
        t.rub();
        t.tap(t.part<PushButton>("btnTorchUndo"));
        QVERIFY(t.isInHand("btnTorchUndo") && !t.isInHand("btnTorch"));
        t.rub();
        // Undoing over the whole torch picture covers it again, and the button goes with it.
        QVERIFY(!t.isShown("btnFinal"));

        QVERIFY(t.popUps().closeTopMostPopUp());
        t.waitUntilUncovered();
    }

    void anAnswerWithoutAHelpLeavesNone()
    {
        Practice t;
        const SmartQuestionHelpContainer &help = SessionData::smartQuestionHelp();
        // 1 has a help and 99 has none. The order matters: the second answer must empty what the
        // first one filled, so that getText() falls back to the key in brackets.
        for (const int id : {1, 99}) {
            QSignalSpy done(RequestManager::instance().loadSmartQuestionHelpById(id), &Request::done);
            QTRY_COMPARE(done.size(), 1);
            QCOMPARE(help.isLoaded(), id == 1);
        }
        QCOMPARE(help.getText(u"Text"_s), u"[Text]"_s);
    }

    void worksOnceBothPicturesAreThere()
    {
        Practice t;
        SmartQuestionToolData lacking({600, 450});
        SmartQuestionToolData tool({600, 450});
        QSignalSpy lackingLoaded(&lacking, &SmartQuestionToolData::loadComplete);
        QSignalSpy lackingFailed(&lacking, &SmartQuestionToolData::loadFailed);
        QSignalSpy loaded(&tool, &SmartQuestionToolData::loadComplete);
        lacking.initialize(u"help-fog.jpg"_s, u"none.jpg"_s, 20);
        tool.initialize(u"help-fog.jpg"_s, u"help-clear.jpg"_s, 20);
        // Too early: without its pictures the tool ignores the brush, and the share stays 0.
        tool.modify({300, 225}, false);
        QCOMPARE(tool.percentage(), 0);
        QTRY_COMPARE_WITH_TIMEOUT(loaded.size(), 1, 20000);

        const QImage covered = tool.image();
        // The 22500 tiles are 4 by 3 pixels each (600 / 150 and 450 / 150), and 225 of them make
        // one percent, so 63 tiles come to 0.28.
        tool.modify({300, 225}, false);
        // 7 columns and 9 rows of the 150 x 150 tiles lie inside the brush.
        QCOMPARE(tool.percentage(), 7 * 9 / 225.);
        const QImage uncovered = tool.image();
        QVERIFY(uncovered != covered);
        // Neither a place rubbed twice nor one outside the picture may add to the share.
        tool.modify({300, 225}, false);
        tool.modify({-100, 900}, false);
        QCOMPARE(tool.percentage(), 7 * 9 / 225.);
        // With true the brush covers again, and the same spot takes the share back to exactly 0.
        tool.modify({300, 225}, true);
        QCOMPARE(tool.percentage(), 0);

        // A quick finger is seen at both ends of its way only.
        tool.modify(QLineF(100, 225, 500, 225), false);
        const QRgb middle = tool.image().pixel(300, 225);
        // Two separate dabs would give about 0.56 percent; more than 3 means over 675 tiles, so
        // the way between them was rubbed as well.
        QVERIFY(tool.percentage() > 3);
        // Counts as wholly rubbed free afterwards, leaves pixels that were already clear as they
        // are, and can still be covered again.
        tool.finalize();
        QCOMPARE(tool.image().pixel(300, 225), middle);
        QCOMPARE(tool.percentage(), 100);
        tool.modify({0, 0}, true);
        QVERIFY(tool.percentage() < 100);

        // One of its pictures never comes, so neither call may have an effect, not even
        // finalize(), which took the other tool to 100.
        lacking.modify({300, 225}, false);
        lacking.finalize();
        QVERIFY(lackingLoaded.isEmpty());
        QTRY_COMPARE_WITH_TIMEOUT(lackingFailed.size(), 1, 10000);
        QCOMPARE(lacking.percentage(), 0);
    }
};

QTEST_MAIN(TestSmartQuestionHelp)
#include "tst_SmartQuestionHelp.moc"
