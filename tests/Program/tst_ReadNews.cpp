/*
 * Opens a news article in one process and checks in another that it no longer counts as new. The
 * test starts its own executable with --read, hands it the storage directory and the address of
 * its service, and waits for it to end. Then it starts its own program on the same storage and
 * looks at the same list.
 */
#include <QProcess>
#include <QTest>

#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "DataGroup.h"
#include "Enum.h"
#include "EventLoop.h"
#include "FileUtil.h"
#include "NewsItemRenderer.h"
#include "PopUpStack.h"
#include "RunningProgram.h"
#include "SessionData.h"

using namespace Qt::StringLiterals;

namespace {

// Null while the list is not on the screen or the row is no news item, so it can serve as a
// condition to wait for.
NewsItemRenderer *article(const RunningProgram &program, int index)
{
    auto *list = ComponentTest::part<DataGroup>(program.window(), "menuGroup");
    return list ? qobject_cast<NewsItemRenderer *>(list->rowAt(index)) : nullptr;
}

/// Goes to the news as a professional driver does.
bool openNews(RunningProgram &program)
{
    const auto waitFor = [](const std::function<bool()> &happened) {
        return QTest::qWaitFor(happened, RunningProgram::Long);
    };
    program.start();
    if (!waitFor([] { return RunningProgram::state() == Enum::STATE_Login; }))
        return false;
    program.logIn(u"courses"_s, u"courses"_s);
    return waitFor([] { return RunningProgram::state() == Enum::STATE_ProductSelection; }) &&
           program.tap(u"Command.ProfessionalDriverNews"_s) && waitFor([&] {
               // Waiting for the second article makes sure that the two rows the test reads are
               // there.
               return RunningProgram::state() == Enum::STATE_ProfessionalDriverNews && article(program, 1) &&
                      !program.isCovered();
           });
}

/// Opens the first article.
int read(const QString &storage, const QString &service)
{
    RunningProgram program;
    // Storage and service have to be set before openNews() starts the program.
    FileUtil::setApplicationStorageDirectory(storage);
    SessionData::config().set(u"httpServiceUrl"_s, service);
    if (!openNews(program))
        return 1;
    if (!article(program, 0)->isNew())
        return 2;
    article(program, 0)->click();
    return PopUpStack::instance().isPopUpVisible() ? 0 : 3;
}

} // namespace

/// An article that the student has opened is not new any more.
class tst_ReadNews : public QObject
{
    Q_OBJECT

private slots:
    void staysReadAfterARestart()
    {
        RunningProgram program;
        program.service().setVaries(true);
        QProcess before;
        before.setProcessChannelMode(QProcess::ForwardedChannels);
        before.start(
            QCoreApplication::applicationFilePath(),
            {u"--read"_s, FileUtil::applicationStorageDirectory(), program.service().descriptionAddress()});
        // qWaitFor keeps events going here while the other process uses the service of this one;
        // waitForFinished would block them.
        QVERIFY(QTest::qWaitFor([&] { return before.state() == QProcess::NotRunning; }, 90000));
        QCOMPARE(before.exitCode(), 0);

        QVERIFY(openNews(program));
        QVERIFY(!article(program, 0)->isNew());
        // The second article was not opened, so the mark has to belong to the single article.
        QVERIFY(article(program, 1)->isNew());
    }
};

int main(int argc, char **argv)
{
    EventLoop application(argc, argv);
    const QStringList arguments = QCoreApplication::arguments();
    // Has to come before qExec, which does not know this option.
    if (arguments.value(1) == "--read"_L1)
        return read(arguments.value(2), arguments.value(3));
    tst_ReadNews test;
    return QTest::qExec(&test, argc, argv);
}

#include "tst_ReadNews.moc"
