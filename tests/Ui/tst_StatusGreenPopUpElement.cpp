#include <QTest>

#include "Base/TestXml.h"
#include "BaseEdition.h"
#include "Enum.h"
#include "ExamSimulationStatistic.h"
#include "LearningService.h"
#include "PopUpStack.h"
#include "RequestManager.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "TouchButton.h"

using namespace Qt::StringLiterals;

class TestStatusGreenPopUpElement : public QObject
{
    Q_OBJECT

private:
    /// The student has learnt enough and passed the last ten exams.
    static void getReady()
    {
        SessionData::settings().set(u"Student.StatusGreen"_s, u"0"_s);
        const QByteArray exam =
            "<E><C WrongCount='0' Result='1' WrongValueSum='0' TotalWrongValueSum='20'/></E>";
        SessionData::examSimulationStatistic().loadFromXML(TestXml("<L>" + exam.repeated(10) + "</L>"));
    }

private slots:
    void congratulatesOnce_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::newRow("tablet") << false;
        QTest::newRow("phone") << true;
    }
    void congratulatesOnce()
    {
        QFETCH(bool, phone);
        UiTest t(phone);
        wearBaseEdition(t, phone);
        t.showScreen(Enum::STATE_StartScreen);
        t.waitUntilUncovered();
        getReady();

        t.showScreen(Enum::STATE_PracticeByTopics);
        QTRY_VERIFY((t.frame(), t.part<QQuickItem>("lblCongratulations")));
        QCOMPARE(t.part<QQuickItem>("lblCongratulations")->property("text").toString(),
                 u"CONGRATULATIONS!"_s);
        t.picture(); // has everything in its place
        t.tap(t.part<TouchButton>("btnContinue"));
        t.waitUntilUncovered();
        t.showScreen(Enum::STATE_FlashCard);
        t.waitUntilUncovered();
    }

    /// Who is ready for the theory exam may go on with the road.
    void offersTheDrivingVideosOnce_data()
    {
        QTest::addColumn<bool>("wasOffered");
        QTest::addColumn<bool>("offline");
        QTest::newRow("first time") << false << false;
        QTest::newRow("ready once more") << true << false;
        QTest::newRow("offline") << false << true;
    }
    void offersTheDrivingVideosOnce()
    {
        QFETCH(bool, wasOffered);
        QFETCH(bool, offline);
        const QString login = u"summit"_s;
        UiTest t(false, login);
        wearBaseEdition(t, false);
        t.showScreen(Enum::STATE_StartScreen);
        t.waitUntilUncovered();
        getReady();
        if (wasOffered)
            SessionData::settings().setStudentRoadlensStatusGreenOffered(true);

        t.showScreen(Enum::STATE_PracticeByTopics);
        QTRY_VERIFY((t.frame(), t.part<TouchButton>("btnContinue")));
        StatusManager::instance().setOfflineMode(offline);
        t.tap(t.part<TouchButton>("btnContinue"));
        if (!wasOffered) {
            const auto text = [](const QString &key) { return SessionData::stringTable().getText(key); };
            QTRY_VERIFY((t.frame(), t.spoken().contains(text(u"Roadlens.StatusGreenOffer"_s))));
            t.tap(t.find(text(u"MessageBox.NotNow"_s)));
            if (offline) {
                StatusManager::instance().setOfflineMode(false);
                RequestManager::instance().sendSettings();
            }
            // Other devices know it too.
            QTRY_VERIFY(t.service().account(login)->settings().find_child_by_attribute(
                "Key", "Student.RoadlensStatusGreenOffered"));
        }
        t.waitUntilUncovered();
    }
};

QTEST_MAIN(TestStatusGreenPopUpElement)
#include "tst_StatusGreenPopUpElement.moc"
