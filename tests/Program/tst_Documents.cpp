/*
 * Takes a student's papers through the real program, against a learning service that lives in the
 * test's own process. main() has three modes: the phone run, the tablet run that the phone run
 * starts at its end, and --tick, a helper that ticks a document, leaves an upload without reply
 * and waits to be killed. initTestCase() runs that helper first, so the tests find what it left in
 * the shared storage directory. The service keeps its accounts from test to test, so the order of
 * the slots counts. Tests reach the documents by open(), which logs in anew.
 */
#include <QDesktopServices>
#include <QProcess>
#include <QTemporaryDir>
#include <QTest>

#include <algorithm>

#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "DateUtil.h"
#include "DocumentStatusContainer.h"
#include "DocumentUploads.h"
#include "DrivingSchool.h"
#include "Enum.h"
#include "Errand.h"
#include "FileUtil.h"
#include "IconButton.h"
#include "LoadingSplashScreen.h"
#include "MessageBox.h"
#include "MultitouchImage.h"
#include "PopUpStack.h"
#include "RequestManager.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "Student.h"
#include "UnsentChanges.h"
#include "UploadDocumentView.h"

using namespace Qt::StringLiterals;

namespace {

/// The student picks these files, whatever the dialog shows.
class Picker : public IFileChooser
{
public:
    // Ignores the first two arguments and has FileChooser read the preset files with the caller's
    // length limit and callbacks, so the caller hears of results and errors in the usual way.
    bool choose(const QString &, const QString &, qint64 mostLength, Result result, Error error) override
    {
        m_reader.read(files, mostLength, result, error);
        return true;
    }

    QList<QUrl> files;

private:
    FileChooser m_reader;
};

DocumentStatusContainer &documents()
{
    return SessionData::documentStatus();
}

// Counts from 0, so document(2) is the one that the service keeps as Upload3.
Document &document(int index)
{
    return *documents().documentList().at(index);
}

qsizetype ticked()
{
    return std::ranges::count_if(documents().documentList(),
                                 [](const auto &document) { return document->date().isValid(); });
}

bool hasUnsentFiles()
{
    return !UnsentChanges::instance()
                .list(SessionData::account().accountKey(), UnsentChanges::UPLOADS)
                .isEmpty();
}

/// Sends a copy of the third document; true once it is safe.
bool upload(const QByteArray &file)
{
    // Any unsent file of the account ends the wait, an older one too. The list has to be empty
    // before, or true says nothing about this file.
    DocumentUploads::instance().add(document(2), u"png"_s, {}, {file.toBase64()});
    return QTest::qWaitFor(&hasUnsentFiles, 30'000);
}

/// Ticks a document and, when the service is away, sends another. Goes on until
/// it is killed.
int tickAndWait(const QString &storage, const QString &service)
{
    // Storage and service address must be set before start(), so that this process works on the
    // parent's files and talks to the parent's service. The values 1 to 4 tell which step did not
    // come about in time.
    RunningProgram program;
    FileUtil::setApplicationStorageDirectory(storage);
    SessionData::config().set(u"httpServiceUrl"_s, service);
    program.start();
    const auto isIn = [](const QString &state) {
        return QTest::qWaitFor([&] { return RunningProgram::state() == state; }, 30'000);
    };
    if (!isIn(Enum::STATE_Login))
        return 1;
    program.logIn(u"self"_s, u"self"_s);
    if (!isIn(Enum::STATE_StartScreen))
        return 2;
    RequestManager::instance().loadDocumentsData();
    if (!QTest::qWaitFor([] { return documents().documentCount() > 0; }, 30'000))
        return 3;
    document(0).setPresent(true);
    QTextStream(stdout) << "ticked" << Qt::endl;
    // Reading blocks the event loop until the parent writes a line. Before that it stops the
    // service's replies, so the upload below stays unanswered. Qt::endl flushes the word above, or
    // the parent would wait in vain.
    QTextStream(stdin).readLine();
    if (!upload("killed"))
        return 4;
    QTextStream(stdout) << "sent" << Qt::endl;
    return QCoreApplication::exec();
}

} // namespace

/// A student's papers in the real program with a driving school, from the first
/// tick to the exam task.
class tst_Documents : public QObject
{
    Q_OBJECT

public:
    explicit tst_Documents(MobileApplication::Form form) : m_form(form) {}

    // QDesktopServices calls this by its name, so it must stay invokable and take one QUrl.
    Q_INVOKABLE void visit(const QUrl &page) { m_visited = page; }

private slots:
    void initTestCase()
    {
        QProcess killed;
        killed.setProcessChannelMode(QProcess::ForwardedErrorChannel);
        killed.start(
            QCoreApplication::applicationFilePath(),
            {u"--tick"_s, FileUtil::applicationStorageDirectory(), m_program.service().descriptionAddress()});
        // The service needs the event loop of this process to answer the helper. qWaitFor() keeps
        // the loop going, where a blocking wait on the helper would hold up both.
        QVERIFY(QTest::qWaitFor([&] { return killed.canReadLine(); }, 60'000));
        QCOMPARE(killed.readLine().trimmed(), "ticked");
        m_program.service().setFailure(LearningService::Failure::NoReply);
        killed.write("go on\n");
        QVERIFY(QTest::qWaitFor([&] { return killed.canReadLine(); }, 60'000));
        QCOMPARE(killed.readLine().trimmed(), "sent");
        killed.kill();
        QVERIFY(killed.waitForFinished());
        // Has to come before the failure is lifted: what the helper sent may arrive only now and
        // must still meet a service that does not reply.
        letTimePass();
        m_program.service().setFailure(LearningService::Failure::None);

        m_program.service().setVaries(true);
        m_program.start(m_form);
        QTRY_COMPARE(m_program.state(), Enum::STATE_Login);
        Application::instance().schoolDocuments().setFileChooser(m_picker);
    }
    // QTest calls this after a failed test, too, so the next one starts without pop-ups and with a
    // service that answers.
    void cleanup()
    {
        PopUpStack::instance().closeAll();
        m_program.service().setFailure(LearningService::Failure::None);
    }

    /// The student closes the app with the documents open. What is not sent yet waits for the next log-in.
    void cleanupTestCase()
    {
        open(u"self"_s);
        document(0).setPresent(!document(0).present());
        QVERIFY(!documents().isSubmitted());
        // The clock from letTimePass() reads a member of this object and must not outlive it.
        DateUtil::setClock({});
    }

    /// The app was killed after the first one; then the service is away and the
    /// student logs off.
    void keepsTicksAndFilesForTheirStudent()
    {
        open(u"school"_s);
        QVERIFY(documents().isSubmitted());
        QVERIFY(uploaded(u"school"_s).isEmpty());
        open(u"self"_s);
        // Nothing is sent by hand here: after the log-in the file goes out that the killed process
        // left behind.
        QTRY_COMPARE_WITH_TIMEOUT(uploaded(u"self"_s), "killed", Patience);
        QTRY_VERIFY_WITH_TIMEOUT(!hasUnsentFiles(), Patience);
        QVERIFY(documents().isDocumentUploaded(document(2)));
        QCOMPARE(ticked(), 1);
        QTRY_VERIFY_WITH_TIMEOUT(documents().isSubmitted(), Patience);

        m_program.service().setFailure(LearningService::Failure::NoReply);
        // The last one in sight
        part<IconButton>("feedbackButton")->click();
        QCOMPARE(ticked(), 2);
        QVERIFY(!documents().isSubmitted());
        QVERIFY(upload("logged off"));
        StatusManager::instance().returnToLogin();
        // Without the later clock the file would still count as under way at the next log-in of
        // its student, and would not be sent again.
        letTimePass();
        m_program.service().setFailure(LearningService::Failure::None);
        open(u"school"_s);
        QVERIFY(documents().isSubmitted());
        QVERIFY(uploaded(u"school"_s).isEmpty());
        open(u"self"_s);
        QTRY_COMPARE_WITH_TIMEOUT(uploaded(u"self"_s), "logged off", Patience);
        QTRY_VERIFY_WITH_TIMEOUT(!hasUnsentFiles(), Patience);
        QCOMPARE(ticked(), 2);
        QTRY_VERIFY_WITH_TIMEOUT(documents().isSubmitted(), Patience);
    }

    void uploadsACopy()
    {
        open(u"self"_s);
        document(3).setPresent(false);
        // Else the student may hear of this as well when the service is away.
        documents().save();
        QTRY_VERIFY_WITH_TIMEOUT(documents().isSubmitted(), Patience);
        Application::instance().schoolDocuments().onDocumentClick(documents().documentList().at(3));
        QTRY_VERIFY(part<TouchButton>("btnSendRequest"));
        QVERIFY(!part<TouchButton>("btnSendRequest")->isEnabled());
        // Three outcomes in one go: a.png is accepted, b.pdf is of the wrong kind, and c.png is
        // one byte longer than 7,500,000, the 7,50 MB that its message names.
        pick({{u"a.png"_s, 3'000'000}, {u"b.pdf"_s, 10}, {u"c.png"_s, 7'500'001}});
        // One message for the file that is too long, one for the other kind.
        QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
        QTRY_VERIFY(part<QQuickItem>("lblMessage")->property("text").toString().contains("7,50 MB"_L1));
        QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
        QTRY_VERIFY(part<TouchButton>("btnSendRequest")->isEnabled());
        QTRY_VERIFY(ComponentTest::find(m_program.window(), u"a.png  (3,00 MB)"_s));
        // Nothing is wrong with a date of which one digit is typed.
        part<TextField>("txtIssueDay")->setText(u"3"_s);
        QVERIFY(!part<QQuickItem>("errorLabel"));
        // Not older than two years, and a day that there is.
        const QDate today = DateUtil::now().date();
        // All three must raise the error: no date, a 31st of April, and 25 months ago. On
        // 15.6.2025 the last would be 15.5.2023, a month beyond the limit.
        for (const QString &date : {u""_s, u"31.4."_s + QString::number(today.year()),
                                    today.addMonths(-25).toString(u"d.M.yyyy"_s)}) {
            enterDate(date);
            part<TouchButton>("btnSendRequest")->click();
            QVERIFY(part<QQuickItem>("errorLabel"));
        }
        // Exactly 24 months still passes, and the error goes when the fields change, without
        // another click.
        enterDate(today.addMonths(-24).toString(u"d.M.yyyy"_s));
        QVERIFY(!part<QQuickItem>("errorLabel"));
        m_program.service().setFailure(LearningService::Failure::Unavailable);
        part<TouchButton>("btnSendRequest")->click();
        QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
        // What waits can be seen again, and sent.
        if (m_form == MobileApplication::Form::Tablet)
            PopUpStack::instance().closeTopMostPopUp();
        else
            StatusManager::instance().back();
        // The old view must be gone, or the checks below could find its parts instead of those of
        // the new one.
        QTRY_VERIFY(!part<TouchButton>("btnSendRequest"));
        Application::instance().schoolDocuments().onDocumentClick(documents().documentList().at(3));
        // The waiting copy comes back under a number, a.png as 1.png; size and year show that it
        // is the same one.
        QTRY_VERIFY(ComponentTest::find(m_program.window(), u"1.png  (3,00 MB)"_s));
        QCOMPARE(part<TextField>("txtIssueYear")->text(), QString::number(today.addMonths(-24).year()));
        m_program.service().setFailure(LearningService::Failure::None);
        part<TouchButton>("btnSendRequest")->click();
        part<TouchButton>("btnSendRequest")->click();
        QTRY_VERIFY_WITH_TIMEOUT(!part<TouchButton>("btnSendRequest"), Patience);
        QVERIFY(documents().isDocumentUploaded(document(3)));
        QVERIFY(part<DataGroup>("menuGroup"));

        open(u"self"_s);
        QVERIFY(document(3).canDownload());
        Application::instance().schoolDocuments().onDocumentClick(documents().documentList().at(3));
        QTRY_VERIFY_WITH_TIMEOUT(part<MultitouchImage>("imgDocument"), Patience);
    }

    void leadsToTheExamTask()
    {
        open(u"self"_s);
        // Needs at least one document without a tick at this point, since btnMark appears once all
        // are present.
        QVERIFY(!part<TouchButton>("btnMark"));
        for (int i = 0; i < documents().documentCount(); ++i) {
            if (!document(i).present())
                document(i).setPresent(true);
        }
        QTRY_VERIFY(part<TouchButton>("btnMark"));
        part<TouchButton>("btnMark")->click();
        QTRY_VERIFY(part<PushButton>("btnSent"));
        part<PushButton>("btnSent")->click();
        QTRY_COMPARE(documents().examTaskRequestDate().date(), DateUtil::now().date());

        // It is valid for a year, also when the student looks at the date once
        // more.
        QTRY_VERIFY(!part<PushButton>("btnSent") && part<TouchButton>("btnMark"));
        part<TouchButton>("btnMark")->click();
        QTRY_VERIFY(part<PushButton>("btnSent"));
        part<PushButton>("btnSent")->click();
        const QDate expiry = documents().examTaskExpiry().date();
        // Counts from the first of the month, as 29 February may be missing a year later:
        // 29.2.2024 gives 1.2.2025 plus 27 days, 28.2.2025. 15.3.2025 gives 1.3.2026 plus 13 days,
        // 14.3.2026. On the first of a month one day is taken off, which ends in the month before.
        const QDate today = DateUtil::now().date();
        // On 29 February, too, it is the day before the same one a year later.
        QCOMPARE(expiry, QDate(today.year() + 1, today.month(), 1).addDays(today.day() - 2));
        QTRY_VERIFY(!part<PushButton>("btnSent") && part<TouchButton>("btnChange"));
        part<TouchButton>("btnChange")->click();
        QTRY_VERIFY(part<TouchButton>("btnNo"));
        part<TouchButton>("btnNo")->click();
        QTRY_VERIFY(part<PushButton>("btnSent"));
        part<PushButton>("btnSent")->click();
        QCOMPARE(documents().examTaskExpiry().date(), expiry);
        QTRY_VERIFY_WITH_TIMEOUT(documents().isSubmitted(), Patience);

        open(u"self"_s);
        QCOMPARE(documents().examTaskExpiry().date(), expiry);
        QVERIFY(documents().examTaskRequested());
        QVERIFY(documents().allDocumentsPresent());
    }

    void showsWhatTheSchoolDelivers()
    {
        open(u"school"_s);
        QVERIFY(!part<IconButton>("feedbackButton")->isEnabled());
        part<TouchButton>("btnInvoices")->click();
        QTRY_VERIFY(part<DataGroup>("menuGroupInvoices"));
        QVERIFY(!part<DataGroup>("menuGroup"));
        const QString invoice = documents().invoiceList().first()->title();
        QTRY_VERIFY(ComponentTest::find(m_program.window(), invoice));
        // A system without a program for such files.
        qobject_cast<PushButton *>(ComponentTest::find(m_program.window(), invoice))->click();
        QTRY_VERIFY_WITH_TIMEOUT(PopUpStack::instance().findChild<MessageBox *>(), Patience);
        QCOMPARE(PopUpStack::instance().findChild<MessageBox *>()->request().message,
                 SessionData::stringTable().getText(u"ShowPdf.NoIstalledApperror"_s));
        QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
        // From here on visit() gets the addresses of files in place of the system and leaves them
        // in m_visited.
        QDesktopServices::setUrlHandler(u"file"_s, this, "visit");
        qobject_cast<PushButton *>(ComponentTest::find(m_program.window(), invoice))->click();
        QTRY_VERIFY_WITH_TIMEOUT(m_visited.isLocalFile(), Patience);
        QVERIFY(FileUtil::read(m_visited.toLocalFile()).startsWith("%PDF"));
        QDesktopServices::unsetUrlHandler(u"file"_s);

        part<TouchButton>("btnDocuments")->click();
        QVERIFY(!document(0).isSigned());
        QDesktopServices::setUrlHandler(u"http"_s, this, "visit");
        QTRY_VERIFY(ComponentTest::find(m_program.window(), document(0).title()));
        qobject_cast<PushButton *>(ComponentTest::find(m_program.window(), document(0).title()))->click();
        // m_visited still holds the invoice, so the wait looks for a piece of the new path and not
        // for just any address.
        QTRY_VERIFY_WITH_TIMEOUT(m_visited.path().contains("SIGN_AND"_L1), Patience);
        QDesktopServices::unsetUrlHandler(u"http"_s);
        open(u"school"_s);
        QVERIFY(document(0).isSigned());
    }

    void doesTheSameOnTablets()
    {
        // The tablet process runs this slot as well and must stop here, or it would start others
        // of its kind without end.
        if (m_form == MobileApplication::Form::Tablet)
            return;
        QProcess tablet;
        tablet.setProcessChannelMode(QProcess::ForwardedChannels);
        tablet.start(QCoreApplication::applicationFilePath(), {u"tablet"_s});
        // A blocking wait will do, unlike in initTestCase(): the tablet process has a service of
        // its own.
        QVERIFY(tablet.waitForFinished(200'000));
        QCOMPARE(tablet.exitCode(), 0);
    }

private:
    static constexpr int Patience = 30'000;

    // Searches anew on each call and gives null when there is no such part, so it also serves to
    // check that something is absent.
    template <typename T>
    T *part(const char *name)
    {
        return ComponentTest::part<T>(m_program.window(), name);
    }

    /// What the service has of the third document.
    QByteArray uploaded(const QString &login)
    {
        // The document has to stay in a variable, because child_value() points into it. If nothing
        // is kept, pugixml gives an empty text and so the result is empty. What upload() sends as
        // a2lsbGVk comes back as killed.
        const pugi::xml_document upload = m_program.service().account(login)->kept(u"Upload3"_s);
        return QByteArray::fromBase64(upload.document_element().child_value("Data"));
    }

    /// The service may still be at work on what got no answer, and nothing goes twice.
    void letTimePass()
    {
        // What has been sent comes to the service only now.
        QTest::qWait(100);
        // Adds up over the calls, so a later call never turns the clock back. Real time runs on
        // underneath. The program's date may thus be ahead of the system's, and tests have to take
        // today from DateUtil::now().
        m_passed += Errand::UNDER_WAY;
        DateUtil::setClock([this] {
            return QDateTime::currentDateTime().addMSecs(std::chrono::milliseconds(m_passed).count());
        });
    }

    /// Logs in and opens the documents.
    void open(const QString &login)
    {
        if (m_program.state() != Enum::STATE_Login)
            StatusManager::instance().returnToLogin();
        QTRY_COMPARE(m_program.state(), Enum::STATE_Login);
        m_program.logIn(login, login);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Patience);
        QTRY_VERIFY_WITH_TIMEOUT(!Application::instance().preloader() && !LoadingSplashScreen::isVisible(),
                                 Patience);
        DrivingSchool::instance().showDocumentView();
        // Asked until it is answered
        QTRY_VERIFY_WITH_TIMEOUT(part<DataGroup>("menuGroup") || PopUpStack::instance().isPopUpVisible(),
                                 Patience);
        if (!part<DataGroup>("menuGroup")) {
            // Whoever is accompanied may need other documents.
            int loadCount = 0;
            // Goes before loadCount at the end of the block and takes the subscription along, so
            // no later event writes to a dead variable. Following must begin before the tap, or
            // the event could be missed.
            QObject context;
            RequestManager::instance().follow(RequestEvent::LOADED_DOCUMENTSTATUS_DATA, &context,
                                              [&](const RequestEvent &) { ++loadCount; });
            QVERIFY(m_program.tap(u"MessageBox.Yes"_s));
            QTRY_VERIFY_WITH_TIMEOUT(loadCount > 0, Patience);
            QCOMPARE(documents().isBF17(), u"true"_s);
        }
        QTRY_VERIFY_WITH_TIMEOUT(part<DataGroup>("menuGroup"), Patience);
        QTRY_VERIFY(part<IconButton>("feedbackButton"));
    }

    void enterDate(const QString &date)
    {
        // 31.4.2025 becomes 31, 4 and 2025; an empty date empties the three fields.
        part<CustomTextInput>("txtIssueDay")->setText(date.section(u'.', 0, 0));
        part<CustomTextInput>("txtIssueMonth")->setText(date.section(u'.', 1, 1));
        part<CustomTextInput>("txtIssueYear")->setText(date.section(u'.', 2, 2));
    }

    void pick(const QList<std::pair<QString, int>> &files)
    {
        m_picker.files.clear();
        for (const auto &[name, size] : files) {
            QFile file(m_folder.filePath(name));
            QVERIFY(file.open(QFile::WriteOnly));
            // The content is no picture, just as many x as the size says. The file closes at the
            // end of each round, so its bytes are written before btnUpload is clicked.
            file.write(QByteArray(size, 'x'));
            m_picker.files.append(QUrl::fromLocalFile(file.fileName()));
        }
        part<TouchButton>("btnUpload")->click();
    }

    MobileApplication::Form m_form;
    QTemporaryDir m_folder;
    RunningProgram m_program;
    Picker m_picker;
    QUrl m_visited;
    std::chrono::minutes m_passed{0};
};

int main(int argc, char **argv)
{
    QGuiApplication application(argc, argv);
    const QStringList arguments = application.arguments();
    // value() gives an empty string when there is no such argument, so a start without any gets
    // past this to the phone run.
    if (arguments.value(1) == "--tick"_L1)
        return tickAndWait(arguments.value(2), arguments.value(3));
    const bool isTablet = arguments.contains("tablet"_L1);
    tst_Documents test(isTablet ? MobileApplication::Form::Tablet : MobileApplication::Form::Phone);
    // QTest would take the word tablet for the name of a test, so it is left out. A phone run
    // passes its arguments on and can be limited to single tests.
    return QTest::qExec(&test, isTablet ? QStringList{arguments.first()} : arguments);
}
#include "tst_Documents.moc"
