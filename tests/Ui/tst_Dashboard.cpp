#include <QSignalSpy>
#include <QTest>

#include "ApplicationFeatureContainer.h"
#include "Base/TestXml.h"
#include "Dashboard.h"
#include "Enum.h"
#include "ExamSimulationContainer.h"
#include "ExamSimulationStatistic.h"
#include "ExamStateItemRendererMR.h"
#include "FlashCard.h"
#include "LearningService.h"
#include "PopUpStack.h"
#include "QuestionState.h"
#include "RequestManager.h"
#include "SessionData.h"
#include "Skin.h"
#include "StatusManager.h"
#include "Student.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

namespace {

StatusManager &status()
{
    return StatusManager::instance();
}

/// A student who looks at the learning progress.
class Progress : public UiTest
{
public:
    explicit Progress(bool phone = false) : UiTest(phone)
    {
        showScreen(Enum::STATE_StartScreen);
        waitUntilUncovered();
    }
    ~Progress()
    {
        status().setShowDashboard(false);
        status().setOfflineMode(false);
    }

    void open(const QString &accountType = Enum::APPLICATIONTYPE_Ascent)
    {
        SessionData::applicationFeatures().set(u"ApplicationType"_s, accountType);
        status().setShowDashboard(true);
        frame();
        frame();
        picture(); // has everything in its place
    }

    void waitForState(const QString &state)
    {
        const auto now = [this] {
            // Pictures that do not come keep no exam waiting.
            while (!images().queue.isEmpty())
                images().finishNext(false);
            frame();
            return status().currentState();
        };
        QTRY_COMPARE_WITH_TIMEOUT(now(), state, 10000);
    }

    /// The classes of the blocks in sight.
    QStringList blocks() { return blocks(*window().contentItem()); }

    /// The first one in sight.
    template <typename T>
    T *component()
    {
        return component<T>(*window().contentItem());
    }

private:
    static QStringList blocks(const QQuickItem &item)
    {
        QStringList names;
        if (!item.isVisible())
            return names;
        if (qobject_cast<const DashboardBlock *>(&item) && !qobject_cast<const Dashboard *>(&item))
            names += QString::fromLatin1(item.metaObject()->className());
        const auto children = item.childItems();
        for (const QQuickItem *child : children)
            names += blocks(*child);
        names.sort();
        return names;
    }
    template <typename T>
    static T *component(const QQuickItem &item)
    {
        const auto children = item.childItems();
        for (QQuickItem *child : children) {
            if (!child->isVisible())
                continue;
            if (auto *found = qobject_cast<T *>(child))
                return found;
            if (T *found = component<T>(*child))
                return found;
        }
        return nullptr;
    }
};

} // namespace

class TestDashboard : public QObject
{
    Q_OBJECT

private slots:
    void theAccountDecidesWhatIsShown_data()
    {
        QTest::addColumn<QString>("type");
        QTest::addColumn<QString>("onTablet");
        QTest::addColumn<QString>("onPhone");
        using namespace Enum;
        const auto row = [](const QString &type, const char *onTablet, const char *onPhone) {
            QTest::newRow(type.toUtf8())
                << type << QString::fromLatin1(onTablet) << QString::fromLatin1(onPhone);
        };
        const char *all = "ExamState PracticeTimeState QuestionState";
        row(APPLICATIONTYPE_Summit, all, "PracticeTimeState");
        row(APPLICATIONTYPE_Ascent, all, "QuestionState");
        row(APPLICATIONTYPE_Slate, all, "QuestionState");
        row(APPLICATIONTYPE_Midway, "ExamState", "ExamState");
        row(u"None"_s, "", "");
    }
    void theAccountDecidesWhatIsShown()
    {
        QFETCH(QString, type);
        for (const bool phone : {false, true}) {
            Progress t(phone);
            t.open(type);

            QTEST(t.blocks().join(u' '), phone ? "onPhone" : "onTablet");
        }
    }

    void phonesShowOneTabAtATime()
    {
        Progress t(true);
        t.open();
        t.tap(t.part<TouchButton>("btnExam"));
        t.frame();
        QCOMPARE(t.blocks(), QStringList{u"ExamState"_s});
        t.tap(t.part<TouchButton>("btnPracticeTime"));
        t.frame();
        QCOMPARE(t.blocks(), QStringList{u"PracticeTimeState"_s});
        // It begins anew each time.
        status().back();
        t.open();
        QCOMPARE(t.blocks(), QStringList{u"QuestionState"_s});
    }

    void liesOverTheScreenUntilItIsClosed()
    {
        Progress t;
        QVERIFY(!t.component<Dashboard>());
        t.tap(t.part<PushButton>("profileButton"));
        t.frame();
        QTRY_VERIFY(
            (t.frame(), t.component<Dashboard>() && t.component<Dashboard>()->mapToScene({}).y() == 0));
        const QPointer<Dashboard> sheet = t.component<Dashboard>();
        // What lies below is out of reach.
        t.tap(t.part<QQuickItem>("lblTitle"));
        QCOMPARE(status().currentState(), Enum::STATE_StartScreen);
        QVERIFY(status().showDashboard());

        t.press(t.part<PushButton>("btnClose"));
        QVERIFY(!status().showDashboard());
        QTRY_VERIFY((t.frame(), !sheet->isVisible()));
        t.open();
        QCOMPARE(t.component<Dashboard>(), sheet);
        QVERIFY(status().back());
        QVERIFY(!status().showDashboard());
    }

    void showsThePracticeTime_data()
    {
        QTest::addColumn<int>("seconds");
        QTest::addColumn<QString>("shown");
        QTest::newRow("none") << 0 << u"0"_s;
        QTest::newRow("no whole hour") << 3599 << u"59"_s;
        QTest::newRow("a day") << 86400 << u"1 0 0"_s;
        QTest::newRow("more") << 8643660 << u"100 1 1"_s;
    }
    void showsThePracticeTime()
    {
        QFETCH(int, seconds);
        QFETCH(QString, shown);
        Progress t;
        t.open();
        SessionData::student().loadFromXML(
            TestXml("<S AccountId='7'><PracticeTimeSummary><D Date='01.02.2020' Time='" +
                    QByteArray::number(seconds) + "'/></PracticeTimeSummary></S>"));
        const auto written = [&] {
            t.frame();
            QStringList texts;
            for (const char *name : {"lblDays", "lblHours", "lblMinutes"}) {
                if (const auto *label = t.part<QQuickItem>(name))
                    texts += label->property("text").toString();
            }
            return texts.join(u' ');
        };
        QTRY_COMPARE(written(), shown);
        // Nothing of it was today.
        t.tap(t.part<TouchButton>("btnToday"));
        QCOMPARE(written(), u"0"_s);
        QVERIFY(t.part<TouchButton>("btnToday")->selected() && !t.part<TouchButton>("btnTotal")->selected());
    }

    void sharesOfNothingAreZero()
    {
        Progress t;
        t.open();
        FlashCard &cards = SessionData::getFlashCardByProductId(status().currentProductId());
        const auto shares = [&] {
            t.frame();
            const auto *state = t.component<QuestionState>();
            return QList{state->correctPercentage(), state->wrongPercentage(), state->unansweredPercentage()};
        };
        const QList<int> learnt = shares();
        QCOMPARE(learnt[0] + learnt[1] + learnt[2], 100);
        QVERIFY(learnt[0] > 0);
        cards.cleanup();
        QTRY_COMPARE(shares(), (QList{0, 0, 0}));
    }

    void rowsTellOfTheExam_data()
    {
        QTest::addColumn<QByteArray>("exam");
        QTest::addColumn<QString>("points");
        QTest::addColumn<QString>("lines");
        const auto row = [](const char *name, const char *exam, const char *points, const char *lines) {
            QTest::newRow(name) << QByteArray(exam) << QString::fromLatin1(points)
                                << QString::fromLatin1(lines);
        };
        const char *b =
            "<C WrongCount='1' LicenseClassKey='B' WrongValueSum='6' TotalWrongValueSum='30' Result='1'/>";
        const char *a =
            "<C WrongCount='1' LicenseClassKey='A' WrongValueSum='12' TotalWrongValueSum='40' Result='0'/>";
        row("one class", b, "24/30", "B 6 correct");
        row("two classes", (QByteArray(a) + b).constData(), "28/40", "A 12 wrong, B 6 correct");
        row("no class", "", "", "");
    }
    void rowsTellOfTheExam()
    {
        QFETCH(QByteArray, exam);
        QFETCH(QString, points);
        QFETCH(QString, lines);
        Progress t;
        t.open(Enum::APPLICATIONTYPE_Midway);
        SessionData::examSimulationStatistic().loadFromXML(
            TestXml("<L><E Date='21.05.2024 16:42'>" + exam + "</E></L>"));
        const ExamStateItemRendererMR *row = nullptr;
        QTRY_VERIFY(
            (t.frame(), row = t.component<ExamStateItemRendererMR>(), row && row->time() == "16:42"_L1));
        QCOMPARE(row->date() + u' ' + row->time(), u"21.05.2024 16:42"_s);
        QCOMPARE(row->points(), points);
        QStringList written;
        const QVariantList found = row->lines();
        for (const QVariant &line : found) {
            const QVariantMap values = line.toMap();
            written += values[u"name"_s].toString() + u' ' + values[u"errorPoints"_s].toString() + u' ' +
                       values[u"result"_s].toString();
        }
        QCOMPARE(written.join(u", "_s), lines);
    }

    void opensAPastExam()
    {
        Progress t;
        t.open();
        // Two quick taps load it once.
        const auto *review = t.part<PushButton>("btnReview");
        t.tap(review);
        t.tap(review);
        t.waitForState(Enum::STATE_ExamSimulation);
        QVERIFY(!status().showDashboard());
        QCOMPARE(SessionData::examSimulation().reviewMode(), double(Enum::REVIEW_All));
        QCOMPARE(SessionData::examSimulation().examSimulationId(),
                 SessionData::examSimulationStatistic().resultList().first().examSimulationId);
        QVERIFY(!RequestManager::instance().hasWaitingRequests());

        status().back();
        t.waitForState(Enum::STATE_ExamSimulationResult);
        status().back();
        QCOMPARE(status().currentState(), Enum::STATE_StartScreen);
    }

    void aLoadThatIsGivenUpOpensNothing()
    {
        Progress t;
        t.open();
        t.service().setFailure(LearningService::Failure::Unavailable, 1);
        t.tap(t.part<PushButton>("btnReview"));
        QTRY_VERIFY((t.frame(), t.popUps().isPopUpVisible()));
        t.tap(t.part<PushButton>("btnNo"));
        t.waitUntilUncovered();
        // Another exam that arrives later is not for the list.
        const Request *other = RequestManager::instance().loadExamSimulation(
            SessionData::examSimulationStatistic().resultList().first().examSimulationId);
        QSignalSpy done(other, &Request::done);
        QTRY_COMPARE((t.frame(), done.size()), 1);
        t.waitUntilUncovered();
        QCOMPARE(status().currentState(), Enum::STATE_StartScreen);
        QVERIFY(status().showDashboard());

        // The list is as good as before; offline it has nothing to offer.
        status().setOfflineMode(true);
        t.frame();
        QVERIFY(!t.part<PushButton>("btnReview"));
        status().setOfflineMode(false);
        t.frame();
        t.tap(t.part<PushButton>("btnReview"));
        t.waitForState(Enum::STATE_ExamSimulation);
    }

    void keepsWhatIsBeingPractised()
    {
        Progress t;
        t.showScreen(Enum::STATE_Question);
        t.waitForState(Enum::STATE_Question);
        t.waitUntilUncovered();
        t.open();
        t.tap(t.part<PushButton>("btnReview"));
        t.frame();
        QVERIFY(t.popUps().isPopUpVisible());
        QVERIFY(!RequestManager::instance().hasWaitingRequests());
        QCOMPARE(status().currentState(), Enum::STATE_Question);
    }
};

QTEST_MAIN(TestDashboard)
#include "tst_Dashboard.moc"
