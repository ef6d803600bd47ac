/*
 * Drives the settings pop-up with simulated taps and checks what its commands leave behind: a
 * saved volume, a wish kept by the demo service, another state, or nothing. A test builds a
 * UiTest, goes to a screen and sets the edition before it calls open(), which loads the student
 * into the shared session and only then asks for the pop-up, so that the box is built from that
 * data. Results that come late are polled with QTRY macros, often through a comma expression that
 * draws a frame before each look.
 */
#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "Base/TestEdition.h"
#include "Base/TestXml.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "GetText.h"
#include "HSlider.h"
#include "IScreenServices.h"
#include "LearningService.h"
#include "MessageBox.h"
#include "PopUpStack.h"
#include "RequestManager.h"
#include "SettingBox.h"
#include "SettingButton.h"
#include "StatusManager.h"
#include "Student.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

/// The commands of the settings, which change the account or lead to other screens.
class TestSettingBox : public QObject
{
    Q_OBJECT

private:
    /// Opens the settings of a student with these data over the screen.
    static QPointer<SettingBox> open(UiTest &t, const QByteArray &student, bool hasTheory = true)
    {
        // The account stays that of the session.
        const QByteArray accountId = QByteArray::number(SessionData::student().accountId());
        // The pieces join into one S element, so student must be attribute text such as
        // LicenseClassesKeys='C'. With an empty text and hasTheory set, the element carries just
        // AccountId and QMV='1'.
        SessionData::student().loadFromXML(
            TestXml("<S AccountId='" + accountId + "' " + (hasTheory ? "QMV='1' " : "") + student + "/>"));
        IScreenServices::instance().showPopUp(u"SettingBox"_s);
        t.frame();
        t.picture(); // has everything in its place
        // Becomes the caller's QPointer, which turns null once the box is deleted; tests read from
        // it whether the box is still open.
        return t.popUps().findChild<SettingBox *>();
    }

    /// Questions show once their pictures have come.
    static void waitForPictures(UiTest &t, const QString &state)
    {
        const auto finish = [&t] {
            while (!t.images().queue.isEmpty())
                t.images().finishNext();
            t.frame();
        };
        // The comma expression runs anew at each try, so pictures that a later frame asks for are
        // delivered too. QTRY macros leave with a plain return when they fail, hence the void
        // method.
        QTRY_COMPARE((finish(), StatusManager::instance().currentState()), state);
    }

private slots:
    // Closing an untouched box must send nothing; closing a changed one sends a single request
    // with the last value.
    void sendsWhatHasChangedWhenItCloses()
    {
        UiTest t;
        t.showScreen(Enum::STATE_StartScreen);
        t.waitUntilUncovered();
        setEdition({});
        SessionData::applicationFeatures().set(u"Setting.Volume"_s, u"true"_s);
        int saved = 0;
        RequestManager::instance().follow(RequestEvent::SAVED_SETTINGS, &t.window(),
                                          [&saved](const RequestEvent &) { ++saved; });
        const auto volume = [&t] {
            const pugi::xml_node settings = t.service().account(LearningService::DemoLogin)->settings();
            return Xml::text(settings.find_child_by_attribute("Key", "Student.Volume"), "Value");
        };
        // Waits until the request queue is empty, so that the counter and the stored account are
        // looked at after the sending is over.
        const auto close = [&t] {
            t.popUps().closeTopMostPopUp();
            t.waitUntilUncovered();
            QTRY_VERIFY(RequestManager::instance().requests().empty());
        };
        open(t, {});
        close();
        QCOMPARE(saved, 0);
        open(t, {});
        // Two moves before one close: 60.2 must not be sent on its own, and 30.6 arrives rounded
        // as 31.
        for (const double value : {60.2, 30.6})
            t.part<HSlider>("volumeSlider")->setValue(value);
        close();
        QCOMPARE(saved, 1);
        QCOMPARE(volume(), u"31"_s);
    }

    // On a phone with nothing to offer, the box speaks the text Setting.None. The QMV='1' that
    // hasTheory adds is enough to make that text go away.
    void saysWhereThereIsNothingToSet()
    {
        UiTest t(true);
        t.showScreen(Enum::STATE_StartScreen);
        t.waitUntilUncovered();
        setEdition({});
        SessionData::config().set(u"mobile"_s, u"true"_s);
        for (const bool hasTheory : {false, true}) {
            open(t, {}, hasTheory);
            // For hasTheory false the text must be there, for true it must not.
            QCOMPARE(!t.spoken().contains(getText(u"Setting.None"_s)), hasTheory);
            t.popUps().closeTopMostPopUp();
            t.waitUntilUncovered();
        }
    }

    // none is a null string and stands for a button that is not there. A student with C is offered
    // D and the reverse, C and D together leave nothing to change to, and B alone has nothing to
    // change from; the CZV classes go by a second button.
    void offersTheOtherLicenceClass_data()
    {
        QTest::addColumn<QByteArray>("classes");
        QTest::addColumn<QString>("truck");
        QTest::addColumn<QString>("qualification");
        const QString none;
        QTest::newRow("truck") << QByteArray("C") << u"Change to class D"_s << none;
        QTest::newRow("bus") << QByteArray("B;D") << u"Change to class C"_s << none;
        QTest::newRow("both") << QByteArray("C;D") << none << none;
        QTest::newRow("neither") << QByteArray("B") << none << none;
        QTest::newRow("qualification") << QByteArray("CZV D") << none << u"Change to class CZV C"_s;
    }
    void offersTheOtherLicenceClass()
    {
        QFETCH(QByteArray, classes);
        UiTest t;
        t.showScreen(Enum::STATE_StartScreen);
        setEdition(Enum::ApplicationKey_HJMV);
        open(t, "LicenseClassesKeys='" + classes + "'");
        // A missing button yields the same null string as the none of the rows, so one comparison
        // covers both presence and label.
        const auto offered = [&t](const char *name) {
            const auto *button = t.part<SettingButton>(name);
            return button ? button->label() : QString();
        };
        QTEST(offered("btnChangeHaulmarkLicenseClasses"), "truck");
        QTEST(offered("btnChangeCZVLicenseClasses"), "qualification");
    }

    // Goes through the question twice: a No leaves the box open, a Yes while offline leads to a
    // second question, and after the Yes to that one the wish is found at the service.
    void changesTheClassOnceTheStudentIsSure()
    {
        UiTest t;
        t.showScreen(Enum::STATE_StartScreen);
        setEdition(Enum::ApplicationKey_HJMV);
        const QPointer<SettingBox> box = open(t, "LicenseClassesKeys='C'");
        // Reads the service's side, the text of the document kept under ChangeLicenseClass, not
        // the state of the box.
        const auto wish = [&t] {
            const auto kept = t.service().account(LearningService::DemoLogin)->kept(u"ChangeLicenseClass"_s);
            return QString::fromUtf8(kept.document_element().text().get());
        };
        const auto choose = [&t](const char *answer) {
            t.tap(t.part<SettingButton>("btnChangeHaulmarkLicenseClasses"));
            t.picture(); // has everything in its place
            t.tap(t.part<TouchButton>(answer));
        };
        choose("btnNo");
        // Frames are drawn until the question is gone; the box below it must have survived.
        QTRY_VERIFY((t.frame(), !t.popUps().findChild<MessageBox *>()));
        QVERIFY(box);
        // It takes the service: offline, the student first agrees to go online.
        StatusManager::instance().setOfflineMode(true);
        const auto saysOffline = [&t] { return t.part<QQuickItem>("grpOfflineModeInfo") != nullptr; };
        QVERIFY(saysOffline());
        choose("btnYes");
        QTRY_VERIFY((t.frame(), t.find(u"Yes"_s)));
        // The offline hint belongs to the first question, so it has to be gone when the second one
        // stands there.
        QVERIFY(!saysOffline());
        t.tap(t.find(u"Yes"_s));
        QTRY_COMPARE((t.frame(), wish()), Enum::CHANGE_LICENSE_CLASS_Trucker);
        // The box closes by itself once the wish is delivered, which the QPointer shows.
        QTRY_VERIFY((t.frame(), !box));
    }

    // A null text in the column "to" means that the button must be missing.
    void leadsToTheNewQuestions_data()
    {
        QTest::addColumn<QString>("from");
        QTest::addColumn<QByteArray>("student");
        QTest::addColumn<QString>("to");
        const QString start = Enum::STATE_StartScreen;
        const QString driver = Enum::STATE_bGQ_StartScreen;
        const QByteArray available = "QuestionMaterialUpgradeAvailable='2'";
        QTest::newRow("main product") << start << available << QString(Enum::STATE_QMVUpgrade);
        // The prefix makes the attribute NVQuestionMaterialUpgradeAvailable, the professional
        // drivers' counterpart.
        QTest::newRow("professional drivers")
            << driver << "NV" + available << QString(Enum::STATE_NVQMVUpgrade);
        // The answers are sent first.
        QTest::newRow("from a question")
            << QString(Enum::STATE_Question) << available << QString(Enum::STATE_QMVUpgrade);
        // The attribute without NV means nothing to the drivers' screen, so no button is expected
        // there.
        QTest::newRow("of the other product") << driver << available << QString();
        QTest::newRow("nothing new") << start << QByteArray() << QString();
    }
    void leadsToTheNewQuestions()
    {
        QFETCH(QString, from);
        QFETCH(QByteArray, student);
        QFETCH(QString, to);
        UiTest t;
        t.showScreen(from);
        waitForPictures(t, from);
        setEdition({});
        const QPointer<SettingBox> box = open(t, student);
        auto *upgrade = t.part<SettingButton>("btnQuestionMaterialUpgrade");
        // QString() is null and a state name is not, so this checks the button's presence before
        // the rows without one leave the test.
        QCOMPARE(!upgrade, to.isNull());
        if (!upgrade)
            return;
        t.tap(upgrade);
        QTRY_COMPARE((t.frame(), StatusManager::instance().currentState()), to);
        QTRY_VERIFY((t.frame(), !box));
    }

    // In an exam the button is there, yet a tap must neither change the state nor close the box.
    void keepsTheStudentInAnExam()
    {
        UiTest t;
        t.showScreen(Enum::STATE_ExamSimulation);
        waitForPictures(t, Enum::STATE_ExamSimulation);
        setEdition({});
        const QPointer<SettingBox> box = open(t, "QuestionMaterialUpgradeAvailable='2'");
        t.tap(t.part<SettingButton>("btnQuestionMaterialUpgrade"));
        t.frame();
        QVERIFY(box && t.popUps().isPopUpVisible());
        QCOMPARE(StatusManager::instance().currentState(), QString(Enum::STATE_ExamSimulation));
    }
};

// The moc file has to be included below because the Q_OBJECT class is defined in a .cpp.
QTEST_MAIN(TestSettingBox)
#include "tst_SettingBox.moc"
