#include <QTest>

#include "Base/TestXml.h"
#include "BaseEdition.h"
#include "Enum.h"
#include "ExamSimulationStatistic.h"
#include "PopUpStack.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "TouchButton.h"

using namespace Qt::StringLiterals;

class TestStatusGreenPopUpElement : public QObject
{
    Q_OBJECT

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
        SessionData::settings().set(u"Student.StatusGreen"_s, u"0"_s);
        const QByteArray exam =
            "<E><C WrongCount='0' Result='1' WrongValueSum='0' TotalWrongValueSum='20'/></E>";
        SessionData::examSimulationStatistic().loadFromXML(TestXml("<L>" + exam.repeated(10) + "</L>"));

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
};

QTEST_MAIN(TestStatusGreenPopUpElement)
#include "tst_StatusGreenPopUpElement.moc"
