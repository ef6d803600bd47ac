#include <QSignalSpy>
#include <QTest>

#include "Base/TestXml.h"
#include "BaseEdition.h"
#include "BookPageImagePopUpElement.h"
#include "DesktopLayout.h"
#include "Enum.h"
#include "HelpPage.h"
#include "Hint1Page.h"
#include "IScreenServices.h"
#include "InfoPageContainer.h"
#include "PopUpStack.h"
#include "RequestManager.h"
#include "StatusManager.h"
#include "ToolButton.h"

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
        // A question has a learning aid of the same name.
        QTRY_VERIFY((t.frame(), t.part<PushButton>("btnHelp")));
        t.tap(t.part<PushButton>("btnHelp"));
        QTRY_VERIFY((t.frame(), t.spoken().contains(title)));
        QTRY_VERIFY((t.frame(), !t.isCovered()));
    }

    void thePartnerExplainsAQuestion_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void thePartnerExplainsAQuestion()
    {
        QFETCH(bool, phone);
        UiTest t(phone, u"partner"_s);
        wearBaseEdition(t, phone, Enum::ApplicationKey_BDLZ);
        t.showScreen(Enum::STATE_Question);
        t.waitUntilUncovered();
        t.picture(); // gives the buttons their places
        t.tap(t.part<ToolButton>("btnHint1"));
        // On phones it stands inside the tool bar.
        const auto page = [&]() -> const InfoPage * {
            t.frame();
            return phone ? t.part<InfoPage>("hint2Page") : t.popUps().findChild<Hint1Page *>();
        };
        QTRY_VERIFY(page() && page()->isLoaded());
        QCOMPARE(t.popUps().isPopUpVisible(), !phone);
        QCOMPARE(page()->title(), u"Right before left"_s);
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

    void aHostShowsPagesOfTheBook_data()
    {
        QTest::addColumn<QString>("pages");
        QTest::addColumn<bool>("opens");
        QTest::newRow("one opens by itself") << u"B 3"_s << true;
        QTest::newRow("several wait for a choice") << u"B 3;B 5"_s << false;
        QTest::newRow("none") << QString() << false;
    }
    void aHostShowsPagesOfTheBook()
    {
        QFETCH(QString, pages);
        QFETCH(bool, opens);
        UiTest t;
        wearBaseEdition(t, false);
        DesktopLayout<>(t.window()).initialize();
        t.showScreen(Enum::STATE_StartScreen);
        t.waitUntilUncovered();
        SessionData::config().set(u"presentationSystemMode"_s, u"1"_s);
        SessionData::config().set(u"showBookPage"_s, pages);
        const auto shownPage = [&t] {
            t.frame();
            const auto *page = t.window().findChild<BookPageImagePopUpElement *>();
            return page ? page->title() : QString();
        };
        SessionData::infoPages().initializeById(0);
        const TestXml parameter("<Param Type='ShowBookPage' Value='" + pages.toUtf8() + "'/>");
        QSignalSpy done(RequestManager::instance().loadInfoPageByXML(parameter), &Request::done);
        QTRY_COMPARE(done.size(), 1);
        StatusManager::instance().returnToState(Enum::STATE_SyncBookPageSelection);
        QCOMPARE(shownPage(), opens ? pages : QString());
        if (pages.contains(u';')) {
            t.waitUntilUncovered();
            t.picture(); // gives the rows their places
            t.tap(t.find(BookPageImagePopUpElement::spokenPage(u"B 5"_s)));
            QCOMPARE(shownPage(), u"B 5"_s);
        }
    }
};

QTEST_MAIN(TestHelpPages)
#include "tst_HelpPages.moc"
