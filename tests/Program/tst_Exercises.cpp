#include <QProcess>
#include <QTest>

#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "EventLoop.h"
#include "FailsafeImage.h"
#include "FileUtil.h"
#include "PopUpStack.h"
#include "PracticalModuleSummaryContainer.h"
#include "PracticalPackageContainer.h"
#include "RequestManager.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "Share.h"
#include "StatusManager.h"
#include "Student.h"
#include "TestDataProvider.h"
#include "UnsentChanges.h"

using namespace Qt::StringLiterals;

namespace {

constexpr int Long = RunningProgram::Long;

/// Who has the practical exercises.
class Learner
{
public:
    explicit Learner(RunningProgram &program) : m_program(program) {}

    bool logIn()
    {
        m_program.logIn(u"exercises"_s, u"exercises"_s);
        return isAt(Enum::STATE_StartScreen);
    }

    bool isAt(const QString &state)
    {
        return QTest::qWaitFor([&] { return m_program.state() == state && !m_program.isCovered(); }, Long);
    }

    /// Until the film asks what comes next.
    bool startFilm()
    {
        StatusManager::instance().goToState(Enum::STATE_PracticalPackages);
        return m_program.tapNamed(u"A ball on the road"_s) &&
               QTest::qWaitFor([&] { return shows(u"Brake at once"_s); }, Long);
    }

    /// Waits for the menu of the film, and taps the place with that label.
    bool choose(const QString &label)
    {
        return m_program.tapNamed(label) && QTest::qWaitFor([&] { return !shows(label); });
    }

    /// Finds some of the hazards, and has the others shown.
    bool solveModule(int count)
    {
        StatusManager::instance().goToState(Enum::STATE_PracticalModules);
        if (!m_program.tapNamed(u"A street with houses"_s) || !isAt(Enum::STATE_PracticalModule))
            return false;
        m_program.window().grabWindow();
        const auto *picture = ComponentTest::part<FailsafeImage>(m_program.window(), "imgPicture");
        for (const auto &[x, y] :
             QList<std::pair<int, int>>{{88, 69}, {71, 57}, {48, 79}, {9, 58}}.first(count)) {
            const QPointF place(x * picture->width() / 100, y * picture->height() / 100);
            QTest::mouseClick(&m_program.window(), Qt::LeftButton, {}, picture->mapToScene(place).toPoint());
        }
        return m_program.tap(u"PracticalModule.Reveal"_s);
    }

private:
    bool shows(const QString &name) { return ComponentTest::find(m_program.window(), name); }

    RunningProgram &m_program;
};

/// Does an exercise, tells the account, and goes on until it is killed.
int beKilled(const QString &exercise, const QString &storage, const QString &service)
{
    RunningProgram program;
    FileUtil::setApplicationStorageDirectory(storage);
    SessionData::config().set(u"httpServiceUrl"_s, service);
    program.start();
    Learner learner(program);
    if (!learner.isAt(Enum::STATE_Login))
        return 1;
    if (!learner.logIn())
        return 2;
    const bool isFilm = exercise == "film"_L1;
    if (!(isFilm ? learner.startFilm() : learner.solveModule(1)))
        return 3;
    // No answer comes from now on: else the service could have the result before the app is killed.
    RequestManager::instance().setDataProvider(new TestDataProvider);
    if (isFilm && !learner.choose(u"Brake at once"_s))
        return 4;
    QTextStream(stdout) << SessionData::account().accountKey() << Qt::endl;
    return QCoreApplication::exec();
}

} // namespace

/// The practical exercises with a real film and a service that counts the results. Each result is there after
/// the next log-in, however the student has left.
class tst_Exercises : public QObject
{
    Q_OBJECT

private slots:
    void aKilledAppLosesNothing_data()
    {
        QTest::addColumn<QString>("exercise");
        QTest::addColumn<QString>("kind");
        QTest::newRow("module") << u"module"_s << QString(UnsentChanges::MODULES);
        QTest::newRow("film") << u"film"_s << QString(UnsentChanges::PACKAGES);
    }
    void aKilledAppLosesNothing()
    {
        QFETCH(QString, exercise);
        QFETCH(QString, kind);
        QProcess app;
        app.setProcessChannelMode(QProcess::ForwardedErrorChannel);
        app.start(QCoreApplication::applicationFilePath(),
                  {u"--killed"_s, exercise, FileUtil::applicationStorageDirectory(),
                   m_program.service().descriptionAddress()});
        QTRY_VERIFY_WITH_TIMEOUT(app.canReadLine() || app.state() == QProcess::NotRunning, 4 * Long);
        const QString account = QString::fromUtf8(app.readLine().trimmed());
        app.kill();
        QVERIFY(app.waitForFinished());
        QCOMPARE(app.exitStatus(), QProcess::CrashExit);
        QCOMPARE(UnsentChanges::instance().list(account, kind).size(), 1);
    }

    void theNextLogInBringsWhatTheyLeft()
    {
        m_program.start();
        QVERIFY(m_learner.isAt(Enum::STATE_Login));
        QVERIFY(m_learner.logIn());
        expectAtTheService(100, 1);
    }

    void theFilmGoesOnAsTheStudentChooses()
    {
        QVERIFY(m_learner.startFilm());
        QVERIFY(m_learner.choose(u"Drive around it"_s));
        QVERIFY(m_learner.choose(u"Once more"_s));
        QVERIFY(m_learner.choose(u"Brake at once"_s));
        QVERIFY(m_learner.isAt(Enum::STATE_PracticalPackages));
        QTRY_VERIFY_WITH_TIMEOUT(!PopUpStack::instance().isPopUpVisible(), Long);
    }

    void leavingBringsTheResults()
    {
        // By the way back, then by the side menu while the result may be on its way.
        QVERIFY(m_learner.solveModule(3));
        QVERIFY(m_program.tap(u"Command.Complete"_s));
        QVERIFY(m_learner.isAt(Enum::STATE_PracticalModules));
        QVERIFY(m_program.tap(u"Access.Menu"_s));
        QVERIFY(m_program.tap(u"TopMenu.LogOff"_s));
        QVERIFY(m_program.tap(u"MessageBox.Yes"_s));
        QVERIFY(m_learner.isAt(Enum::STATE_Login));
        QVERIFY(m_learner.logIn());
        expectAtTheService(100, 3);
    }

private:
    /// Nothing waits, and the service has counted each result once.
    void expectAtTheService(double packagePercentage, int hazardCount)
    {
        QTRY_COMPARE_WITH_TIMEOUT(SessionData::practicalPackage().results().list().size(), 0, Long);
        QTRY_COMPARE_WITH_TIMEOUT(SessionData::practicalModuleSummary().results().list().size(), 0, Long);
        QTRY_COMPARE_WITH_TIMEOUT(SessionData::student().practicalPackageCorrectPercentage(),
                                  packagePercentage, Long);
        QTRY_COMPARE_WITH_TIMEOUT(SessionData::student().practicalModuleCorrectPercentage(),
                                  percentOf(hazardCount, 6), Long);
    }

    RunningProgram m_program;
    Learner m_learner{m_program};
};

int main(int argc, char **argv)
{
    EventLoop application(argc, argv);
    const QStringList arguments = QCoreApplication::arguments();
    if (arguments.value(1) == "--killed"_L1)
        return beKilled(arguments.value(2), arguments.value(3), arguments.value(4));
    tst_Exercises test;
    return QTest::qExec(&test, argc, argv);
}

#include "tst_Exercises.moc"
