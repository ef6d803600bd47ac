#include <QTest>

#include "BaseEdition.h"
#include "Enum.h"
#include "LearningService.h"
#include "StringTableContainer.h"
#include "TouchButton.h"

using namespace Enum;
using namespace Qt::StringLiterals;

/// The online courses of professional drivers.
class TestCourses : public QObject
{
    Q_OBJECT

private slots:
    void saysThatTheListCouldNotBeLoaded()
    {
        UiTest t(false, u"courses"_s);
        wearBaseEdition(t, false);
        t.showScreen(STATE_ProductSelection);
        const auto open = [&t] {
            t.showScreen(STATE_FurtherTraining);
            return SessionData::stringTable().getText(u"InfoPage.NotLoaded"_s);
        };
        t.service().setFailure(LearningService::Failure::Unavailable, 1);
        const QString notice = open();
        QTRY_VERIFY((t.frame(), t.part<TouchButton>("btnNo")));
        t.part<TouchButton>("btnNo")->click();
        QTRY_VERIFY((t.frame(), t.spoken().contains(notice)));

        t.showScreen(STATE_ProductSelection);
        open();
        QTRY_VERIFY((t.frame(), t.find(u"Driving and rest times"_s)));
        QVERIFY(!t.spoken().contains(notice));
    }
};

QTEST_MAIN(TestCourses)
#include "tst_Courses.moc"
