#include <QTest>

#include "ComponentTest.h"
#include "Enum.h"
#include "IVideoDisplay.h"
#include "PopUpStack.h"
#include "PracticalModuleSummaryContainer.h"
#include "PracticalPackageContainer.h"
#include "Preloader.h"
#include "RequestManager.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Student.h"
#include "VideoDisplayManager.h"

using namespace Qt::StringLiterals;

/// The practical exercises with a real film and a service that counts the results.
class tst_Exercises : public QObject
{
    Q_OBJECT

    static constexpr int Long = 30000;

private slots:
    void initTestCase()
    {
        m_program.start();
        QTRY_COMPARE(m_program.state(), Enum::STATE_Login);
        logIn();
    }

    void theFilmGoesOnAsTheStudentChooses()
    {
        status().goToState(Enum::STATE_PracticalPackages);
        Request *request = RequestManager::instance().loadPracticalPackageData(1);
        connect(request, &Request::done, this, [] { status().goToState(Enum::STATE_PracticalPackage); });
        QVERIFY(choose(u"Drive around it"_s));
        QVERIFY(choose(u"Once more"_s));
        QVERIFY(choose(u"Brake at once"_s));
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_PracticalPackages, Long);
        QTRY_VERIFY(!PopUpStack::instance().isPopUpVisible());
    }

    void theNextLogInBringsTheResults()
    {
        SessionData::practicalModuleSummary().addResult(u"ModuleStreet"_s, {3, 6});
        // Neither menu was opened since.
        QCOMPARE(SessionData::practicalPackage().results().list().size(), 1);
        QCOMPARE(SessionData::student().practicalPackageCorrectPercentage(), 0.);
        status().returnToLogin();
        QTRY_COMPARE(m_program.state(), Enum::STATE_Login);
        logIn();
        QTRY_COMPARE(SessionData::practicalPackage().results().list().size(), 0);
        QTRY_COMPARE(SessionData::practicalModuleSummary().results().list().size(), 0);
        QTRY_COMPARE(SessionData::student().practicalPackageCorrectPercentage(), 100.);
        QTRY_COMPARE(SessionData::student().practicalModuleCorrectPercentage(), 50.);
    }

private:
    static StatusManager &status() { return StatusManager::instance(); }

    void logIn()
    {
        m_program.logIn(u"exercises"_s, u"exercises"_s);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);
    }

    /// Waits for the menu of the film, and taps the place with that label.
    bool choose(const QString &label)
    {
        if (!QTest::qWaitFor([&] { return ComponentTest::find(m_program.window(), label); }, Long))
            return false;
        m_program.window().grabWindow();
        QTest::mouseClick(&m_program.window(), Qt::LeftButton, {},
                          ComponentTest::center(ComponentTest::find(m_program.window(), label)));
        return QTest::qWaitFor([&] { return !ComponentTest::find(m_program.window(), label); });
    }

    RunningProgram m_program;
};

QTEST_MAIN(tst_Exercises)
#include "tst_Exercises.moc"
