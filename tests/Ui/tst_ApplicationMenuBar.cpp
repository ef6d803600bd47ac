/*
 * Checks which entries the application menu bar shows for an edition, device, state and network
 * mode, and what a tap on an entry does. A test builds the bar with UiTest, loads an account from
 * small XML texts and then moves StatusManager to the state in question, so the bar has to follow
 * changes made after it was built. Visible entries are read from the properties of the bar's skin;
 * pop-ups and exits are read from RecordingScreen. The session data and the state stack are shared
 * between tests and emptied after each one.
 */
#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "ApplicationMenuBar.h"
#include "Base/RecordingScreen.h"
#include "Base/TestEdition.h"
#include "Base/TestXml.h"
#include "DeviceCapabilities.h"
#include "Enum.h"
#include "MessageContainer.h"
#include "SettingContainer.h"
#include "StringTableContainer.h"
#include "StringTableSymbols.h"
#include "Student.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

class TestApplicationMenuBar : public QObject
{
    Q_OBJECT

private:
    // The argument is pasted into the student element as attributes, so a caller decides which
    // products the account has; an empty one gives an account with none. The five features are
    // always switched on, which means an entry missing from the bar is due to the screen, edition
    // or mode and not to the account.
    static void loadAccount(const QByteArray &student = "QMV='1'")
    {
        SessionData::student().setLoadStringTable(false);
        SessionData::student().loadFromXML(TestXml("<StudentData AccountId='7' " + student + "/>"));
        QByteArray features;
        for (const char *key : {"MessageSystem", "Voting", "ProgramHelp", "Setting", "Calendar"})
            features += "<F Key='" + QByteArray(key) + "' Value='1'/>";
        SessionData::applicationFeatures().loadFromXML(
            TestXml("<L><F Key='ApplicationType' Value='Tidepass'/>" + features + "</L>"));
    }

    // Adds two tables to the language in use, so that there is something to choose from.
    static void addLanguages()
    {
        for (const QString &key : {u"DE"_s, u"AR"_s})
            SessionData::stringTable().loadFromXML(key, StringTableSymbols().getStringTable(key));
    }

    // Goes through the skin's properties by reflection, so a new entry is noticed without a change
    // here. Only items named btn or lbl count, and the prefix is cut off: btnImprint gives
    // "Imprint". Properties that hold no item read as null and are passed over. isVisible() also
    // takes hidden parents into account.
    static QStringList shownEntries(const QQuickItem *bar)
    {
        const auto *skin = bar->property("skin").value<QQuickItem *>();
        QStringList shown;
        for (int i = 0; i < skin->metaObject()->propertyCount(); ++i) {
            const QMetaProperty property = skin->metaObject()->property(i);
            const QString name = QString::fromLatin1(property.name());
            const auto *part = property.read(skin).value<QQuickItem *>();
            if (part && part->isVisible() && (name.startsWith("btn"_L1) || name.startsWith("lbl"_L1)))
                shown += name.mid(3);
        }
        return shown;
    }

private slots:
    // The messages are not among what is emptied here, so a test that loads some has to clear them
    // itself.
    void cleanup()
    {
        StatusManager::instance().clearStates();
        StatusManager::instance().setOfflineMode(false);
        SessionData::student().cleanup();
        SessionData::settings().cleanup();
        SessionData::applicationFeatures().cleanup();
        setEdition({});
    }

    void showsWhatTheScreenOffers_data()
    {
        QTest::addColumn<QString>("edition");
        QTest::addColumn<bool>("phone");
        QTest::addColumn<QString>("state");
        QTest::addColumn<bool>("offline");
        QTest::addColumn<QString>("expected");
        using namespace Enum;
        const QString base;
        const QString edition = ApplicationKey_ZUKT;
        const auto row = [](const char *name, const QString &edition, bool phone, const QString &state,
                            bool offline, const char *expected) {
            QTest::newRow(name) << edition << phone << state << offline << QString::fromLatin1(expected);
        };
        // The expected names are in alphabetical order with one space between them, because the
        // test sorts and joins what it finds.
        row("login", base, false, STATE_Login, false, "Imprint TarnwickDE VersionInfo");
        row("login, terminal", ApplicationKey_EXAM, false, STATE_LoginDemo, false, "Imprint VersionInfo");
        row("login, this edition", edition, false, STATE_Login, false, "Imprint Language VersionInfo");
        row("start", base, false, STATE_StartScreen, false,
            "Help Imprint Language Mail MailInfo Settings Voting");
        // A phone adds Disconnect to the entries of the row above.
        row("start, phone", base, true, STATE_StartScreen, false,
            "Disconnect Help Imprint Language Mail MailInfo Settings Voting");
        row("start, this edition", edition, true, STATE_StartScreen, false,
            "Disconnect Imprint Language Mail MailInfo VersionInfo");
        // Against the start row, going offline takes away Help, Imprint and Voting.
        row("offline", base, false, STATE_StartScreen, true, "Language Mail MailInfo Settings");
        row("exam result", base, true, STATE_ExamSimulationResult, false, "Help Imprint Language");
        row("terms", base, true, STATE_AGB, false, "Imprint Language");
        // The voting entry is missing on the voting screen itself; the rest is as on the start
        // screen.
        row("voting", base, false, STATE_VotingWithBlendedLearning, false,
            "Help Imprint Language Mail MailInfo Settings");
        // The languages are added for this row too. It is the state that makes the Language entry
        // go.
        row("one language", base, false, STATE_bGQ_StartScreen, false,
            "Help Imprint Mail MailInfo Settings Voting");
    }
    void showsWhatTheScreenOffers()
    {
        QFETCH(QString, edition);
        QFETCH(bool, phone);
        QFETCH(QString, state);
        QFETCH(bool, offline);
        QFETCH(QString, expected);
        UiTest t(phone);
        setEdition(edition);
        loadAccount();
        addLanguages();
        const auto *bar = t.show("ApplicationMenuBar { width: 640; height: 400 }");
        // The state and the mode change only once the bar is on show, so the row also proves that
        // the entries are updated and not just set up correctly.
        StatusManager::instance().goToState(state);
        StatusManager::instance().setOfflineMode(offline);
        QStringList shown = shownEntries(bar);
        shown.sort();
        QCOMPARE(shown.join(u' '), expected);
    }

    void tellsOfNewMail()
    {
        UiTest t;
        loadAccount();
        t.show("ApplicationMenuBar { width: 640; height: 50 }");
        StatusManager::instance().goToState(Enum::STATE_StartScreen);
        auto *mail = t.part<ApplicationMenuButton>("btnMail");
        // One and two are the smallest counts that tell the singular text from the plural.
        for (const auto &[count, text] :
             {std::pair(1, u"1 new message"_s), std::pair(2, u"2 new messages"_s)}) {
            // The last message has no Read attribute and must not be counted. For a count of 2 the
            // inbox holds three messages, and the label still says "2 new messages".
            SessionData::messages().loadFromXML(
                TestXml("<D><Inbox>" + QByteArray("<M Read='0'/>").repeated(count) + "<M/></Inbox></D>"));
            QCOMPARE(mail->label(), text);
            QVERIFY(mail->showNotification());
        }
        // The two unread messages are still loaded, so it is the exam result screen alone that
        // silences the notification.
        StatusManager::instance().goToState(Enum::STATE_ExamSimulationResult);
        QVERIFY(!ApplicationMenuBar::showNotification());
        // cleanup() leaves the messages alone, and later tests would otherwise start with unread
        // mail.
        SessionData::messages().cleanup();
    }

    // Imprint is an entry that goes away offline, so its divider must go with it; otherwise a line
    // would be left without an entry.
    void anEntryHasItsDivider()
    {
        UiTest t(true);
        loadAccount();
        const auto *skin =
            t.show("ApplicationMenuBar { height: 400 }")->property("skin").value<QQuickItem *>();
        const auto divider = [&] { return skin->property("divImprint").value<QQuickItem *>(); };
        StatusManager::instance().goToState(Enum::STATE_StartScreen);
        QVERIFY(divider()->isVisible());
        StatusManager::instance().setOfflineMode(true);
        QVERIFY(!divider()->isVisible());
    }

    void opensWhatItNames()
    {
        UiTest t(true);
        setEdition({});
        RecordingScreen screen;
        loadAccount();
        addLanguages();
        StatusManager &status = StatusManager::instance();
        // At half scale the 900 units of height take up 450 pixels from the top left corner, which
        // brings the whole menu closer together for the taps.
        t.show("ApplicationMenuBar { height: 900; scale: 0.5; transformOrigin: Item.TopLeft }");
        // Opens the side menu, taps the entry with the given text and tells whether the menu is
        // still open. Entries that lead elsewhere close it; the language entry leaves it open.
        const auto tap = [&](const QString &entry) {
            status.setShowSidemenu(true);
            t.frame();
            t.tap(t.find(entry));
            return status.showSidemenu();
        };
        status.goToState(Enum::STATE_StartScreen);
        QVERIFY(!tap(u"Imprint"_s));
        QVERIFY(!tap(u"Mailbox"_s));
        QVERIFY(!tap(u"Help"_s));
        // The pop-ups are recorded in the order of the taps, and the indexes below rely on that
        // order.
        QCOMPARE(screen.popUps.size(), 3);
        QCOMPARE(screen.popUps[0].first, u"LegalPopUpElement"_s);
        QCOMPARE(screen.popUps[1].first, u"MailBox"_s);
        // The key is made of the screen and the account's ApplicationType, which loadAccount()
        // sets to Tidepass.
        QCOMPARE(screen.popUps[2].second.value(u"infoPageKey"_s), u"Help.StartScreen.Tidepass"_s);

        // The next language, at once.
        QVERIFY(tap(SessionData::stringTable().getLanguageText(u"EN"_s)));
        QCOMPARE(SessionData::stringTable().activeLanguageKey(), u"DE"_s);
        // Back to English, as the entries below are looked up by their English text. The same
        // language entry is then tapped under another edition, where it opens a selection instead
        // of switching at once.
        SessionData::stringTable().setActiveLanguageKey(u"EN"_s);
        setEdition(Enum::ApplicationKey_ZUKT);
        t.frame();
        QVERIFY(tap(SessionData::stringTable().getLanguageText(u"EN"_s)));
        QCOMPARE(screen.popUps.last().first, u"LanguageSelectPopUpElement"_s);

        QVERIFY(!tap(u"Log out"_s));
        // Comparing the whole list shows that logging out asked for exactly one exit and that none
        // of the earlier taps did.
        QCOMPARE(screen.exits, QList<bool>{true});
    }

    // The ApplicationType is part of the key for the additional training but not for the other two
    // screens.
    void theHelpFitsTheScreen_data()
    {
        QTest::addColumn<QString>("state");
        QTest::addColumn<QString>("key");
        QTest::newRow("additional") << QString(Enum::STATE_AdditionalTraining)
                                    << u"Help.AdditionalTraining.Tidepass"_s;
        QTest::newRow("search") << QString(Enum::STATE_QuestionView) << u"Help.Question"_s;
        QTest::newRow("any") << QString(Enum::STATE_FlashCard) << u"Help.FlashCard"_s;
    }
    void theHelpFitsTheScreen()
    {
        QFETCH(QString, state);
        QFETCH(QString, key);
        UiTest t(true);
        setEdition({});
        RecordingScreen screen;
        loadAccount();
        t.show("ApplicationMenuBar { height: 900; scale: 0.5; transformOrigin: Item.TopLeft }");
        StatusManager::instance().goToState(state);
        t.frame();
        t.tap(t.find(u"Help"_s));
        QCOMPARE(screen.popUps.last().second.value(u"infoPageKey"_s), key);
    }

    // The products go to loadAccount() as attributes. With two products home is the product
    // selection, with none it is the calendar.
    void theClassroomLeadsBackHome_data()
    {
        QTest::addColumn<QByteArray>("products");
        QTest::addColumn<QString>("home");
        QTest::newRow("several products")
            << QByteArray("QMV='1' NVQMV='1'") << QString(Enum::STATE_ProductSelection);
        QTest::newRow("calendar only") << QByteArray() << QString(Enum::STATE_CalendarStartScreen);
    }
    void theClassroomLeadsBackHome()
    {
        QFETCH(QByteArray, products);
        QFETCH(QString, home);
        UiTest t(true);
        setEdition({});
        loadAccount(products);
        t.show("ApplicationMenuBar { height: 900; scale: 0.5; transformOrigin: Item.TopLeft }");
        StatusManager &status = StatusManager::instance();
        status.goToState(Enum::STATE_StartScreen);
        status.goToState(Enum::STATE_TheoryTraining);
        t.frame();
        t.tap(t.find(u"Classroom voting"_s));
        // The start screen and the theory training are gone from the stack. Only home remains
        // beneath the voting, so going back from there cannot end in the training that was left.
        QCOMPARE(status.stateList(), (QStringList{home, Enum::STATE_VotingWithBlendedLearning}));
    }
};

QTEST_MAIN(TestApplicationMenuBar)
#include "tst_ApplicationMenuBar.moc"
