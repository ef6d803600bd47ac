#include <QDesktopServices>
#include <QTest>

#include <algorithm>

#include "ApplicationFeatureContainer.h"
#include "Enum.h"
#include "LearningService.h"
#include "SessionData.h"
#include "StatusManager.h"
#include "StringTableContainer.h"
#include "TouchButton.h"
#include "UiTest.h"

using namespace Qt::StringLiterals;

/// The tabs of the practical training.
class TestInteractiveMenuView : public QObject
{
    Q_OBJECT

private:
    static const QStringList &trainers()
    {
        static const QStringList names{u"PracticalPackages"_s, u"PerceptionQuestions"_s,
                                       u"BreakingDistance"_s,  u"RightOfWaySituation"_s,
                                       u"PracticalModules"_s,  u"360Videos"_s};
        return names;
    }

    /// The tabs in their order, the chosen one in brackets, and "|" for each divider.
    static QString row(UiTest &t)
    {
        QString result;
        for (qsizetype i = 0; i < trainers().size(); ++i) {
            const auto *tab = t.part<TouchButton>(qPrintable(u"btn"_s + trainers()[i]));
            if (tab)
                result += tab->selected() ? u"[%1]"_s.arg(i + 1) : QString::number(i + 1);
            if (t.part<QQuickItem>(qPrintable(u"dr"_s + trainers()[i])))
                result += u'|';
        }
        return result;
    }

    static bool isInSight(const QQuickItem *item, const QString &text)
    {
        return item->isVisible() && (item->property("text") == text ||
                                     std::ranges::any_of(item->childItems(), [&](const QQuickItem *child) {
                                         return isInSight(child, text);
                                     }));
    }

    QUrl m_address;

public slots:
    /// What a browser would open
    void open(const QUrl &address) { m_address = address; }

private slots:
    void showsTheTabsOfTheAccount_data()
    {
        QTest::addColumn<QList<int>>("features");
        QTest::addColumn<QString>("state");
        QTest::addColumn<QString>("tabs");
        const QString braking = Enum::STATE_BreakingDistance;
        QTest::newRow("all") << QList{0, 1, 2, 3, 4, 5} << braking << u"1|2|[3]|4|5"_s;
        QTest::newRow("the outer ones") << QList{0, 4} << braking << u"1|5"_s;
        QTest::newRow("one") << QList{3} << QString(Enum::STATE_RightOfWaySituation) << u"[4]"_s;
        QTest::newRow("none is chosen") << QList{2, 3} << QString(Enum::STATE_Roadlens) << u"3|4"_s;
    }
    void showsTheTabsOfTheAccount()
    {
        QFETCH(QList<int>, features);
        UiTest t;
        t.showScreen(Enum::STATE_TheoryTraining);
        for (int i = 0; i < trainers().size(); ++i)
            SessionData::applicationFeatures().set(u"Interactive."_s + trainers()[i],
                                                   features.contains(i) ? u"true"_s : u"false"_s);
        QFETCH(QString, state);
        t.showScreen(state);
        QTEST(row(t), "tabs");
    }

    void leadsToTheDrivingVideos()
    {
        QDesktopServices::setUrlHandler(u"http"_s, this, "open");
        const auto unset = qScopeGuard([] { QDesktopServices::unsetUrlHandler(u"http"_s); });
        UiTest t;
        t.showScreen(Enum::STATE_Roadlens);
        QVERIFY(!t.find(u"Start Roadlens"_s));
        UiTest::loadAccount(u"Roles=RoadlensStudent"_s);
        t.showScreen(Enum::STATE_TheoryTraining);
        t.showScreen(Enum::STATE_Roadlens);
        t.waitUntilUncovered();
        t.picture();
        t.tap(t.find(u"Start Roadlens"_s));
        QTRY_VERIFY((t.frame(), m_address.path().contains("Roadlens"_L1)));
    }

    void saysWhereThereIsNothing_data()
    {
        QTest::addColumn<QString>("state");
        QTest::addColumn<QString>("notice");
        const QString nothing = u"There is nothing here yet."_s;
        QTest::newRow("modules") << QString(Enum::STATE_PracticalModules) << nothing;
        QTest::newRow("360 videos") << QString(Enum::STATE_360Videos) << nothing;
        QTest::newRow("perception questions")
            << QString(Enum::STATE_PerceptionQuestions) << u"No questions"_s;
        QTest::newRow("learning videos") << QString(Enum::STATE_VideoList) << nothing;
        QTest::newRow("audio book") << QString(Enum::STATE_AudioBook) << nothing;
        QTest::newRow("question sheets") << QString(Enum::STATE_PracticeByQuestionnaire) << u"No questions"_s;
    }
    void saysWhereThereIsNothing()
    {
        QFETCH(QString, state);
        QFETCH(QString, notice);
        UiTest t;
        t.showScreen(Enum::STATE_StartScreen);
        t.service().setFailure(LearningService::Failure::NoEntries);
        t.showScreen(state);
        const auto isShown = [&] { return t.frame(), isInSight(t.window().contentItem(), notice); };
        QTRY_VERIFY(isShown());

        t.service().setFailure(LearningService::Failure::None);
        t.showScreen(Enum::STATE_StartScreen);
        t.showScreen(state);
        t.waitUntilUncovered();
        // The demo school has neither of these.
        QCOMPARE(isShown(), state == Enum::STATE_360Videos || state == Enum::STATE_PracticeByQuestionnaire);
    }

    void theQuestionsFollowTheLanguage()
    {
        UiTest t;
        t.showScreen(Enum::STATE_PerceptionQuestions);
        QTRY_VERIFY((t.frame(), t.find(u"It is night. What did you see?"_s)));
        SessionData::stringTable().setActiveLanguageKey(u"AR"_s);
        QTRY_VERIFY((t.frame(), t.find(u"الوقت ليل. ماذا رأيت؟"_s)));
    }

    void aTabTakesThePlaceOfTheLast()
    {
        UiTest t(true);
        StatusManager &status = StatusManager::instance();
        t.showScreen(Enum::STATE_BreakingDistance);
        QVERIFY(t.find(u"Yes"_s));
        t.waitUntilUncovered();
        t.picture();
        t.tap(t.find(u"Right of way"_s));
        t.frame();
        QVERIFY(t.part<QQuickItem>("pnlVehicles"));
        QCOMPARE(status.stateList(), (QStringList{Enum::STATE_StartScreen, Enum::STATE_RightOfWaySituation}));
    }
};

QTEST_MAIN(TestInteractiveMenuView)
#include "tst_InteractiveMenuView.moc"
