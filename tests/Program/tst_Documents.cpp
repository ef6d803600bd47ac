#include <QProcess>
#include <QTemporaryDir>
#include <QTest>

#include <algorithm>

#include "ComponentTest.h"
#include "DateUtil.h"
#include "DocumentStatusContainer.h"
#include "DrivingSchool.h"
#include "Enum.h"
#include "IconButton.h"
#include "LoadingSplashScreen.h"
#include "MultitouchImage.h"
#include "PopUpStack.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "Student.h"
#include "UploadDocumentView.h"

using namespace Qt::StringLiterals;

namespace {

/// The student picks these files, whatever the dialog shows.
class Picker : public IFileChooser
{
public:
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

Document &document(int index)
{
    return *documents().documentList().at(index);
}

} // namespace

/// A student's papers in the real program with a driving school, from the first tick to the exam task.
class tst_Documents : public QObject
{
    Q_OBJECT

public:
    explicit tst_Documents(MobileApplication::Form form) : m_form(form) {}

private slots:
    void initTestCase()
    {
        m_program.start(m_form);
        QTRY_COMPARE(m_program.state(), Enum::STATE_Login);
        Application::instance().setFileChooser(m_picker);
    }
    void cleanup()
    {
        PopUpStack::instance().closeAll();
        m_program.service().setFailure(LearningService::Failure::None);
    }

    /// The service is away, and the student logs off before anything was sent.
    void keepsTicksForTheirStudent()
    {
        open(u"self"_s);
        m_program.service().setFailure(LearningService::Failure::NoReply);
        // The last one in sight.
        part<IconButton>("feedbackButton")->click();
        const auto ticked = [] {
            return std::ranges::count_if(documents().documentList(), &Document::present);
        };
        QCOMPARE(ticked(), 1);
        QVERIFY(!documents().isSubmitted());
        StatusManager::instance().returnToLogin();
        m_program.service().setFailure(LearningService::Failure::None);

        open(u"school"_s);
        QVERIFY(documents().isSubmitted());
        open(u"self"_s);
        QCOMPARE(ticked(), 1);
        QTRY_VERIFY_WITH_TIMEOUT(documents().isSubmitted(), Patience);
    }

    void uploadsACopy()
    {
        open(u"self"_s);
        document(3).setPresent(false);
        Application::instance().onDocumentClick(documents().documentList().at(3));
        QTRY_VERIFY(part<TouchButton>("btnSendRequest"));
        QVERIFY(!part<TouchButton>("btnSendRequest")->isEnabled());
        pick({{u"a.png"_s, 3'000'000}, {u"b.pdf"_s, 10}, {u"c.png"_s, 7'500'001}});
        // One message for the file that is too long, one for the other kind.
        QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
        QVERIFY(m_program.tap(u"MessageBox.Ok"_s));
        QTRY_VERIFY(part<TouchButton>("btnSendRequest")->isEnabled());
        // Not older than two years, and a day that there is.
        const QDate today = DateUtil::now().date();
        for (const QString &date : {u""_s, u"31.4."_s + QString::number(today.year()),
                                    today.addMonths(-25).toString(u"d.M.yyyy"_s)}) {
            enterDate(date);
            part<TouchButton>("btnSendRequest")->click();
            QVERIFY(part<QQuickItem>("errorLabel"));
        }
        enterDate(today.addMonths(-24).toString(u"d.M.yyyy"_s));
        QVERIFY(!part<QQuickItem>("errorLabel"));
        part<TouchButton>("btnSendRequest")->click();
        part<TouchButton>("btnSendRequest")->click();
        QTRY_VERIFY_WITH_TIMEOUT(!part<TouchButton>("btnSendRequest"), Patience);
        QVERIFY(documents().isDocumentUploaded(document(3)));
        QVERIFY(part<DataGroup>("menuGroup"));

        open(u"self"_s);
        QVERIFY(document(3).canDowload());
        Application::instance().onDocumentClick(documents().documentList().at(3));
        QTRY_VERIFY_WITH_TIMEOUT(part<MultitouchImage>("imgDucument"), Patience);
    }

    void leadsToTheExamTask()
    {
        open(u"self"_s);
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
        QTRY_VERIFY_WITH_TIMEOUT(documents().isSubmitted(), Patience);
        open(u"self"_s);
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
    }

    void doesTheSameOnTablets()
    {
        if (m_form == MobileApplication::Form::Tablet)
            return;
        QProcess tablet;
        tablet.setProcessChannelMode(QProcess::ForwardedChannels);
        tablet.start(QCoreApplication::applicationFilePath(), {u"tablet"_s});
        QVERIFY(tablet.waitForFinished(200'000));
        QCOMPARE(tablet.exitCode(), 0);
    }

private:
    static constexpr int Patience = 30'000;

    template <typename T>
    T *part(const char *name)
    {
        return ComponentTest::part<T>(m_program.window(), name);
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
        if (!part<DataGroup>("menuGroup"))
            QVERIFY(m_program.tap(u"MessageBox.No"_s));
        QTRY_VERIFY_WITH_TIMEOUT(part<DataGroup>("menuGroup"), Patience);
        QTRY_VERIFY(part<IconButton>("feedbackButton"));
    }

    void enterDate(const QString &date)
    {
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
            file.write(QByteArray(size, 'x'));
            m_picker.files.append(QUrl::fromLocalFile(file.fileName()));
        }
        part<TouchButton>("btnUpload")->click();
    }

    MobileApplication::Form m_form;
    QTemporaryDir m_folder;
    RunningProgram m_program;
    Picker m_picker;
};

int main(int argc, char **argv)
{
    QGuiApplication application(argc, argv);
    const bool isTablet = application.arguments().contains("tablet"_L1);
    tst_Documents test(isTablet ? MobileApplication::Form::Tablet : MobileApplication::Form::Phone);
    return QTest::qExec(&test,
                        isTablet ? QStringList{application.arguments().first()} : application.arguments());
}
#include "tst_Documents.moc"
