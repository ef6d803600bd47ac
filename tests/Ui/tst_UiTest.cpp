/*
 * Checks the UiTest fixture itself: that it shows screens in tablet or phone size over session
 * data that is already filled, and that its lookups return only parts that are in sight.
 */
#include <QTest>

#include "Enum.h"
#include "FlashCard.h"
#include "IScreenServices.h"
#include "PopUpStack.h"
#include "PracticeQuestionContainer.h"
#include "SessionData.h"
#include "TextField.h"
#include "TileBase.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

/// What tests of screens rely on.
class TestUiTest : public QObject
{
    Q_OBJECT

private slots:
    void showsScreensToALearner_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<QSize>("size");
        QTest::newRow("tablet") << false << QSize(1064, 600);
        QTest::newRow("phone") << true << QSize(960, 640);
    }
    void showsScreensToALearner()
    {
        QFETCH(bool, phone);
        QFETCH(QSize, size);
        UiTest t(phone);
        t.showScreen(Enum::STATE_StartScreen);
        QCOMPARE(t.picture().size(), size);
        QVERIFY(t.find(u"Additional training"_s));
        const FlashCard &cards = SessionData::getFlashCardByProductId(Enum::PRODUCT_TARNWICK);
        // Both counts must be above zero, so that the data behind the screens holds right as well
        // as wrong answers.
        QVERIFY(cards.correctCount() > 0 && cards.wrongCount() > 0);

        t.showScreen(Enum::STATE_Question);
        QVERIFY(SessionData::practiceQuestions().currentQuestion());
    }

    void findsThePartsInSight()
    {
        UiTest t;
        t.showScreen(Enum::STATE_Login);
        auto *name = t.part<TextField>("txtUsername");
        QVERIFY(name);
        // The name alone is not enough: asked for under another type, the same part yields null.
        QVERIFY(!t.part<TileBase>("txtUsername"));
        name->setShown(false);
        QVERIFY(!t.part<TextField>("txtUsername"));
        name->setShown(true);
        t.showScreen(Enum::STATE_StartScreen);
        // The field was shown again before this, so it is the change of screen that takes it out
        // of the lookup.
        QVERIFY(!t.part<TextField>("txtUsername"));

        IScreenServices::instance().showMessage({.message = u"Saved"_s});
        t.frame();
        QVERIFY(t.popUps().isPopUpVisible());
    }
};

QTEST_MAIN(TestUiTest)
#include "tst_UiTest.moc"
