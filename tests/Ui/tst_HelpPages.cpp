#include <QTest>

#include "BaseEdition.h"
#include "Enum.h"
#include "HelpPage.h"
#include "IScreenServices.h"
#include "PopUpStack.h"
#include "RequestManager.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

/// What the service explains, and what happens when it cannot.
class TestHelpPages : public QObject
{
    Q_OBJECT

private slots:
    void cleanup() { setEdition({}); }

    void theMenuExplainsTheScreen_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<QString>("state");
        QTest::addColumn<QString>("title");
        QTest::newRow("start") << false << QString(Enum::STATE_StartScreen) << u"Your start screen"_s;
        QTest::newRow("start, phone") << true << QString(Enum::STATE_StartScreen) << u"Your start screen"_s;
        QTest::newRow("question") << false << QString(Enum::STATE_Question) << u"Answering questions"_s;
        QTest::newRow("one page for several screens")
            << true << QString(Enum::STATE_NumericTrainer) << u"Practising one kind of question"_s;
    }
    void theMenuExplainsTheScreen()
    {
        QFETCH(bool, phone);
        QFETCH(QString, state);
        QFETCH(QString, title);
        UiTest t(phone);
        wearBaseEdition(t, phone);
        t.showScreen(state);
        t.waitUntilUncovered();
        if (phone)
            StatusManager::instance().setShowSidemenu(true);
        const auto tapWhenThere = [&t](const QString &name) {
            QTRY_VERIFY((t.frame(), t.find(name)));
            t.tap(t.find(name));
        };
        tapWhenThere(u"Help"_s);
        QTRY_VERIFY((t.frame(), t.spoken().contains(title)));
    }

    void aMissingPageGivesOneMessage()
    {
        UiTest t;
        wearBaseEdition(t, false);
        t.showScreen(Enum::STATE_StartScreen);
        t.waitUntilUncovered();
        const auto open = [](const QString &key) {
            IScreenServices::instance().showPopUp(u"HelpPage"_s, {{u"infoPageKey"_s, key}});
        };
        const auto messages = [&t] {
            t.frame();
            return t.spoken().filter(u"(Help.Nowhere)"_s).size();
        };
        open(u"Help.Nowhere"_s);
        QTRY_COMPARE(messages(), 1);
        QTRY_VERIFY(RequestManager::instance().requests().empty());
        t.tap(t.find(u"OK"_s));
        QTRY_COMPARE(messages(), 0);
        // The way to the service is free again.
        open(u"Help.FlashCard"_s);
        QTRY_VERIFY((t.frame(), t.spoken().contains(u"Flash cards"_s)));
        QCOMPARE(messages(), 0);
    }
};

QTEST_MAIN(TestHelpPages)
#include "tst_HelpPages.moc"
