#include <QTest>

#include "ConfigContainer.h"
#include "Enum.h"
#include "GuidedLearnPath.h"
#include "ManagementStatusContainer.h"
#include "PopUpStack.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

/// The whole program as the client's students have it.
class tst_ClientEdition : public QObject
{
    Q_OBJECT

    static constexpr int Long = RunningProgram::Long;

private slots:
    /// Each tile needs data of its own from the service.
    void theTilesLeadSomewhere()
    {
        SessionData::config().set(u"applicationKey"_s, Enum::ApplicationKey_GPYK);
        // On devices the media come before the first screen.
        SessionData::config().set(u"mobile"_s, u"false"_s);
        m_program.start();
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
        m_program.logIn(u"summit"_s, u"summit"_s);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);
        QVERIFY(SessionData::managementStatus().requestSuccess());
        // It tells once where the practical training is.
        QVERIFY(m_program.tap(u"MessageBox.Ok"_s));

        StatusManager::instance().goToState(Enum::STATE_PracticeByKnowledge);
        QVERIFY(m_program.tap(u"Common.PracticeQuestions"_s));
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Question, Long);
        StatusManager::instance().returnToState(Enum::STATE_StartScreen);
        QVERIFY(m_program.tap(u"MainMenu.StartGuided"_s));
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Question, Long);
        QCOMPARE(SessionData::guidedLearnPath().stepIndex(), 0);
    }

private:
    RunningProgram m_program;
};

QTEST_MAIN(tst_ClientEdition)
#include "tst_ClientEdition.moc"
