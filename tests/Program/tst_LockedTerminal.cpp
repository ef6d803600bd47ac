/*
 * Starts an exam terminal whose keychain has no password while an exam of an earlier candidate is
 * still unsent. The program has to tell of the locked keyring once and let the next exam run to
 * its result and end as usual, with the older exam still in place.
 */
#include <QTest>

#include "Base/TestXml.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "GetText.h"
#include "MessageBox.h"
#include "PopUpStack.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Student.h"
#include "UnsentChanges.h"

using namespace Qt::StringLiterals;

/// Whoever has started the exam terminal did not unlock the keyring.
class tst_LockedTerminal : public QObject
{
    Q_OBJECT

private slots:
    void asksNoCandidate()
    {
        RunningProgram program;
        SessionData::config().set(u"applicationKey"_s, Enum::ApplicationKey_EXAM);
        program.keychain.hasNoPassword = true;
        UnsentChanges &exams = UnsentChanges::instance();
        // Saved before the start, so that the program finds one waiting exam; that is the 1 in the
        // message.
        QVERIFY(exams.save(u"yesterday"_s, UnsentChanges::PRACTICE, 1, TestXml("<Questions/>")));
        program.start();
        QTRY_VERIFY(PopUpStack::instance().isPopUpVisible());
        const auto *message = PopUpStack::instance().findChild<MessageBox *>();
        QVERIFY(message &&
                message->request().message.startsWith(getText(u"ExamTerminal.KeyringLocked"_s, u"1"_s)));
        QVERIFY(program.tap(u"MessageBox.Ok"_s));

        program.beginExam(u"English"_s);
        RunningProgram::finishExam();
        QTRY_COMPARE(program.state(), Enum::STATE_ExamSimulationResult);
        QVERIFY(StatusManager::instance().back());
        QTRY_VERIFY(!SessionData::student().isDataLoaded());
        // The older exam is still kept, and the new one has left nothing beside it.
        QCOMPARE(exams.accounts(UnsentChanges::PRACTICE), QStringList{u"yesterday"_s});
        // The whole run, with an exam in it, asked the keychain a single time.
        QCOMPARE(program.keychain.questions, 1);
    }
};

QTEST_MAIN(tst_LockedTerminal)
#include "tst_LockedTerminal.moc"
