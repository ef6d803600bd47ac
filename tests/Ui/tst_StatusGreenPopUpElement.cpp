#include <QTest>

#include "Base/TestXml.h"
#include "BaseEdition.h"
#include "Enum.h"
#include "ExamSimulationStatistic.h"
#include "PopUpStack.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "TouchButton.h"

using namespace Qt::StringLiterals;

class TestStatusGreenPopUpElement : public QObject
{
    Q_OBJECT

private slots:
    void congratulatesOnce_data()
    {
        QTest::addColumn<bool>("phone");
        QTest::addColumn<QString>("login");
        QTest::addColumn<bool>("hasDrivingVideos");
        QTest::newRow("tablet") << false << u"summit"_s << true;
        QTest::newRow("phone") << true << u"summit"_s << true;
        QTest::newRow("without the driving videos") << false << u"demo"_s << false;
    }
    /// After that it offers the driving videos to who has them, once as well.
    void congratulatesOnce()
    {
        QFETCH(bool, phone);
        QFETCH(QString, login);
        QFETCH(bool, hasDrivingVideos);
        UiTest t(phone, login);
        wearBaseEdition(t, phone);
        t.showScreen(Enum::STATE_QuestionSearch);
        t.waitUntilUncovered();
        SettingContainer &settings = SessionData::settings();
        settings.set(u"Student.StatusGreen"_s, u"0"_s);
        const QByteArray exam =
            "<E><C WrongCount='0' Result='1' WrongValueSum='0' TotalWrongValueSum='20'/></E>";
        SessionData::examSimulationStatistic().loadFromXML(TestXml("<L>" + exam.repeated(10) + "</L>"));

        t.showScreen(Enum::STATE_PracticeByTopics);
        QTRY_VERIFY((t.frame(), t.part<QQuickItem>("lblCongratulations")));
        QCOMPARE(t.part<QQuickItem>("lblCongratulations")->property("text").toString(),
                 u"CONGRATULATIONS!"_s);
        t.picture(); // has everything in its place
        t.tap(t.part<TouchButton>("btnContinue"));
        if (hasDrivingVideos) {
            // The closing window still keeps taps from what opens.
            QTRY_VERIFY((t.frame(), !t.isCovered() && t.part<TouchButton>("btnNo")));
            const QString offer = SessionData::stringTable().getText(u"Roadlens.StatusGreenOffer"_s);
            QVERIFY2(t.spoken().contains(offer), qPrintable(t.spoken().join(u'|')));
            t.picture();
            t.tap(t.part<TouchButton>("btnNo"));
        }
        t.waitUntilUncovered();
        QCOMPARE(settings.studentRoadlensStatusGreenOffered, hasDrivingVideos);

        t.showScreen(Enum::STATE_FlashCard);
        t.waitUntilUncovered();
    }
};

QTEST_MAIN(TestStatusGreenPopUpElement)
#include "tst_StatusGreenPopUpElement.moc"
