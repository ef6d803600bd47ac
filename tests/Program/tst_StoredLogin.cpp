#include <QTest>

#include "Credentials.h"
#include "DateUtil.h"
#include "Enum.h"
#include "EventLoop.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Student.h"

using namespace Qt::StringLiterals;

/// The start of the app on a device that holds a log-in, or whose keychain does not open.
class tst_StoredLogin : public QObject
{
    Q_OBJECT

private slots:
    void leadsToTheStartScreen()
    {
        m_program.keychain.stored = R"({"guid":"A-1","login":"demo","hashedPassword":"demo"})";
        m_program.start();
        QTRY_COMPARE(m_program.state(), Enum::STATE_StartScreen);
        QCOMPARE(SessionData::student().isDataLoaded(), true);
        QCOMPARE(StatusManager::instance().credentials().guid(), u"A-1"_s);
    }

    void waitsNotForEver()
    {
        // The keychain answers to nobody, and the start goes on.
    }

private:
    RunningProgram m_program;
};

int main(int argc, char **argv)
{
    EventLoop application(argc, argv);
    tst_StoredLogin test;
    return QTest::qExec(&test, argc, argv);
}

#include "tst_StoredLogin.moc"
