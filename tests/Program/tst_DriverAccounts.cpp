#include <QTest>

#include "ConfigContainer.h"
#include "Enum.h"
#include "PopUpStack.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"

using namespace Qt::StringLiterals;

/// Accounts that own a single product for professional drivers, in the edition that has them all.
class tst_DriverAccounts : public QObject
{
    Q_OBJECT

    static constexpr int Long = RunningProgram::Long;

private slots:
    void initTestCase()
    {
        SessionData::config().set(u"applicationKey"_s, QString());
        // On devices the films come before the products.
        SessionData::config().set(u"mobile"_s, u"false"_s);
        m_program.start();
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
    }

    void theProductLeadsToItsStart_data()
    {
        QTest::addColumn<QString>("product");
        QTest::addColumn<QString>("start");
        QTest::newRow("beginner") << u"ProductSelection.BGQ"_s << QString(Enum::STATE_bGQ_StartScreen);
        QTest::newRow("courses") << u"Command.FurtherTraining"_s << QString(Enum::STATE_FurtherTraining);
        // Its questions are not in the app yet, and a message says so.
        QTest::newRow("refresher") << u"ProductSelection.BKF"_s << QString(Enum::STATE_ProductSelection);
    }
    void theProductLeadsToItsStart()
    {
        QFETCH(QString, product);
        QFETCH(QString, start);
        const QString login = QString::fromUtf8(QTest::currentDataTag());
        m_program.logIn(login, login);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_ProductSelection, Long);
        QVERIFY(m_program.tap(product));
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), start, Long);
        if (start == Enum::STATE_ProductSelection)
            QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
        QTRY_VERIFY_WITH_TIMEOUT(!m_program.isCovered() && !PopUpStack::instance().isPopUpVisible(), Long);
        StatusManager::instance().returnToLogin();
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
    }

private:
    RunningProgram m_program;
};

QTEST_MAIN(tst_DriverAccounts)
#include "tst_DriverAccounts.moc"
