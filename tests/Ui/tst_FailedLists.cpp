#include <QTest>

#include "BaseEdition.h"
#include "Enum.h"
#include "LearningService.h"
#include "StringTableContainer.h"
#include "TouchButton.h"

using namespace Enum;
using namespace Qt::StringLiterals;

/// Screens whose list comes from the service each time, when it does not come.
class TestFailedLists : public QObject
{
    Q_OBJECT

private slots:
    void sayThatTheyCouldNotBeLoaded_data()
    {
        QTest::addColumn<QString>("login");
        QTest::addColumn<QString>("start");
        QTest::addColumn<QString>("entry");
        const auto row = [](const QString &state, const char *login, const QString &start,
                            const char *entry) {
            QTest::newRow(qPrintable(state))
                << QString::fromLatin1(login) << start << QString::fromLatin1(entry);
        };
        row(STATE_FurtherTraining, "courses", STATE_ProductSelection, "Driving and rest times");
        row(STATE_AudioBook, "listener", STATE_StartScreen, "Lesson 1 - Right of way");
        row(STATE_VideoList, "listener", STATE_StartScreen, "Right of way");
        row(STATE_PerceptionQuestions, "demo", STATE_StartScreen, "It is night. What did you see?");
    }
    void sayThatTheyCouldNotBeLoaded()
    {
        QFETCH(QString, login);
        QFETCH(QString, start);
        QFETCH(QString, entry);
        const QString state = QString::fromLatin1(QTest::currentDataTag());
        UiTest t(false, login);
        wearBaseEdition(t, false);
        t.showScreen(start);
        t.service().setFailure(LearningService::Failure::Unavailable, 1);
        t.showScreen(state);
        const QString notice = SessionData::stringTable().getText(u"InfoPage.NotLoaded"_s);
        QTRY_VERIFY((t.frame(), t.part<TouchButton>("btnNo")));
        t.part<TouchButton>("btnNo")->click();
        QTRY_VERIFY((t.frame(), t.spoken().contains(notice)));

        t.showScreen(start);
        t.showScreen(state);
        QTRY_VERIFY((t.frame(), t.find(entry)));
        QVERIFY(!t.spoken().contains(notice));
    }
};

QTEST_MAIN(TestFailedLists)
#include "tst_FailedLists.moc"
