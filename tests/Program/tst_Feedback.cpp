#include <QProcess>
#include <QTest>

#include "ComponentTest.h"
#include "ConfigContainer.h"
#include "Enum.h"
#include "EventLoop.h"
#include "FeedbackTextArea.h"
#include "IScreenServices.h"
#include "PopUpStack.h"
#include "RunningProgram.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "StatusManager.h"
#include "TouchButton.h"

using namespace Qt::StringLiterals;

/// A student of the base edition tells the driving school what the training was like. Each row takes a
/// process of its own.
class tst_Feedback : public QObject
{
    Q_OBJECT

    static constexpr int Long = RunningProgram::Long;

private slots:
    void theSchoolGetsWhatWasEntered_data()
    {
        QTest::addColumn<MobileApplication::Form>("form");
        QTest::newRow("tablet") << MobileApplication::Form::Tablet;
        QTest::newRow("phone") << MobileApplication::Form::Phone;
    }
    void theSchoolGetsWhatWasEntered()
    {
        QFETCH(MobileApplication::Form, form);
        SessionData::config().set(u"applicationKey"_s, QString());
        // On devices the media come before the first screen.
        SessionData::config().set(u"mobile"_s, u"false"_s);
        m_program.start(form);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_Login, Long);
        logIn();

        // The first time the student thinks better of it.
        open(u"Start, Theory training"_s);
        answer({u"On the internet"_s});
        // Logging off would lose the answers as well.
        IScreenServices::instance().exit(true);
        tap({u"Discard"_s, u"No"_s});
        QCOMPARE(m_program.state(), Enum::STATE_EvalQuestion);
        QTRY_VERIFY_WITH_TIMEOUT(!PopUpStack::instance().isPopUpVisible() && !m_program.isCovered(), Long);
        m_program.press(Qt::Key_Back);
        tap({u"Discard"_s});
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);

        open(u"Start, Theory training"_s);
        QVERIFY(!part<TouchButton>("btnBack")->isEnabled());
        answer({u"On the internet"_s, u"I live nearby"_s});
        answer({});
        answer({u"The lessons in the classroom, Good"_s, u"The pictures and videos, Very bad"_s,
                u"The pictures and videos, Bad"_s});
        answer({u"Road signs"_s, u"Right of way"_s, u"Road signs"_s});
        answer({u"Clear explanations"_s, u"Time for questions"_s, u"A good mood"_s});
        type(u"Who goes first"_s);
        answer({});
        answer({u"The quizzes in class"_s});

        // On the way back all is as it was.
        QVERIFY(m_program.tapPart("btnBack"));
        QVERIFY(m_program.tapPart("btnBack"));
        QTRY_COMPARE_WITH_TIMEOUT(part<FeedbackTextArea>("taComment")->text(), u"Who goes first"_s, Long);
        answer({});
        // The device's key for the way back leaves the focus where it is.
        type(u"More"_s);
        m_program.press(Qt::Key_Back);
        tap({u"Send"_s});
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_EvalAward, Long);
        QCOMPARE(
            m_program.service().questionnaires().opinions(),
            (QList<QStringList>{
                {u"Theory"_s, u"How did you find our driving school? I live nearby"_s,
                 u"How did you like these parts of your theory training? The lessons in the classroom = 2"_s,
                 u"How did you like these parts of your theory training? The pictures and videos = 5"_s,
                 u"Which topics were hard for you? Right of way"_s,
                 u"Name the two things that matter most to you in a lesson. Time for questions"_s,
                 u"Name the two things that matter most to you in a lesson. A good mood"_s,
                 u"What should we explain better? \"Who goes first\""_s,
                 u"What helped you most in your theory lessons? The quizzes in class"_s,
                 u"What helped you most in your theory lessons? \"More\""_s}}));

        // Also after the next log-in that part is done.
        QTRY_VERIFY_WITH_TIMEOUT(SessionData::settings().pendingSettings().text.isNull(), Long);
        StatusManager::instance().returnToLogin();
        logIn();
        open(u"Start, Practical training"_s);
        m_program.press(Qt::Key_Back);
        tap({u"Discard"_s});
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);
        openStatus();
        QTRY_VERIFY_WITH_TIMEOUT(part<TouchButton>("btnStartEval1"), Long);
        QCOMPARE(part<TouchButton>("btnStartEval1")->label(), u"Done"_s);
        QVERIFY(!part<TouchButton>("btnStartEval1")->isEnabled());

        // The app may end while answers are on their way.
        tap({u"Start, Practical training"_s, u"On the internet"_s});
        m_program.service().setFailure(LearningService::Failure::NoReply);
        m_program.press(Qt::Key_Back);
        tap({u"Send"_s});
    }

private:
    template <typename T>
    T *part(const char *name) const
    {
        return ComponentTest::part<T>(m_program.window(), name);
    }

    void tap(const QStringList &names)
    {
        for (const QString &name : names)
            QVERIFY2(m_program.tapNamed(name), qPrintable(name));
    }
    void answer(const QStringList &answers) { tap(answers + QStringList(u"Next"_s)); }
    void type(const QString &text)
    {
        QVERIFY(m_program.tapPart("taComment"));
        for (const QChar letter : text)
            QTest::keyClick(&m_program.window(), letter.toLatin1());
    }

    void openStatus()
    {
        QTRY_VERIFY_WITH_TIMEOUT(!PopUpStack::instance().isPopUpVisible(), Long);
        tap({u"Give feedback and win"_s});
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_EvalStatus, Long);
    }
    void open(const QString &questionnaire)
    {
        openStatus();
        tap({questionnaire});
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_EvalQuestion, Long);
        // No key works below the loading cover.
        QTRY_VERIFY_WITH_TIMEOUT(!m_program.isCovered(), Long);
    }
    void logIn()
    {
        m_program.logIn(u"critic"_s, u"critic"_s);
        QTRY_COMPARE_WITH_TIMEOUT(m_program.state(), Enum::STATE_StartScreen, Long);
    }

    RunningProgram m_program;
};

int main(int argc, char **argv)
{
    EventLoop application(argc, argv);
    if (argc > 1) {
        tst_Feedback test;
        return QTest::qExec(&test, argc, argv);
    }
    int failures = 0;
    for (const char *row : {"tablet", "phone"})
        failures += QProcess::execute(application.applicationFilePath(),
                                      {u"theSchoolGetsWhatWasEntered:"_s + QString::fromLatin1(row)}) != 0;
    return failures;
}

#include "tst_Feedback.moc"
