#include <QTest>

#include "Base/TestEdition.h"
#include "Base/TestXml.h"
#include "Enum.h"
#include "IScreenServices.h"
#include "LearningService.h"
#include "MessageBox.h"
#include "PopUpStack.h"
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
    static QPointer<SettingBox> open(UiTest &t, const QByteArray &student)
    {
        SessionData::student().loadFromXML(TestXml("<S AccountId='7' QMV='1' " + student + "/>"));
        IScreenServices::instance().showPopUp(u"SettingBox"_s);
        t.frame();
        t.picture(); // has everything in its place
        return t.popUps().findChild<SettingBox *>();
    }

private slots:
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
        const auto offered = [&t](const char *name) {
            const auto *button = t.part<SettingButton>(name);
            return button ? button->label() : QString();
        };
        QTEST(offered("btnChangeHaulmarkLicenseClasses"), "truck");
        QTEST(offered("btnChangeCZVLicenseClasses"), "qualification");
    }

    void changesTheClassOnceTheStudentIsSure()
    {
        UiTest t;
        t.showScreen(Enum::STATE_StartScreen);
        setEdition(Enum::ApplicationKey_HJMV);
        const QPointer<SettingBox> box = open(t, "LicenseClassesKeys='C'");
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
        QTRY_VERIFY((t.frame(), !t.popUps().findChild<MessageBox *>()));
        QVERIFY(box);
        choose("btnYes");
        QTRY_COMPARE((t.frame(), wish()), Enum::CHANGE_LICENSE_CLASS_Trucker);
        QTRY_VERIFY((t.frame(), !box));
    }

    void leadsToTheNewQuestions_data()
    {
        QTest::addColumn<QString>("from");
        QTest::addColumn<QByteArray>("student");
        QTest::addColumn<QString>("to");
        const QString start = Enum::STATE_StartScreen;
        const QString driver = Enum::STATE_bGQ_StartScreen;
        const QByteArray available = "QuestionMaterialUpgradeAvailable='2'";
        QTest::newRow("main product") << start << available << QString(Enum::STATE_QMVUpgrade);
        QTest::newRow("professional drivers")
            << driver << "NV" + available << QString(Enum::STATE_NVQMVUpgrade);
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
        setEdition({});
        const QPointer<SettingBox> box = open(t, student);
        auto *upgrade = t.part<SettingButton>("btnQuestionMaterialUpgrade");
        QCOMPARE(!upgrade, to.isNull());
        if (!upgrade)
            return;
        t.tap(upgrade);
        QCOMPARE(StatusManager::instance().currentState(), to);
        QTRY_VERIFY((t.frame(), !box));
    }
};

QTEST_MAIN(TestSettingBox)
#include "tst_SettingBox.moc"
